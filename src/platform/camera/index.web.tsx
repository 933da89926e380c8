import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import { drawPicture } from '../imageEditor/drawPicture';
import { photoLibrary } from '../photoLibrary';
import { toBounds } from './toBounds';
import type { CameraPermission, CameraPreviewProps, ScannedCode } from './types';

/** Between two scans, in milliseconds. */
const PAUSE = 200;

const listeners = new Set<(codes: ScannedCode[]) => void>();

/** Simulates codes in front of the camera, for tests. */
export const sendCodes = (codes: ScannedCode[]) => listeners.forEach((listener) => listener(codes));

Object.assign(globalThis, { sendCodes });

/** Missing in unit tests and outside secure contexts (https or localhost). */
const getDevices = (): MediaDevices | undefined => globalThis.navigator?.mediaDevices;

async function hasCamera() {
  const devices = (await getDevices()?.enumerateDevices()) ?? [];
  return devices.some(({ kind }) => kind === 'videoinput');
}

async function openStream(facing: CameraPreviewProps['facing']) {
  const devices = getDevices();
  if (!devices) throw new Error('This page has no access to cameras.');
  const facingMode = facing === 'front' ? 'user' : 'environment';
  return devices.getUserMedia({ video: { facingMode, width: { ideal: 1920 }, height: { ideal: 1080 } } });
}

const closeStream = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

/** Some browsers don't report permissions, or not those granted only once: then the last request counts. */
let wasAllowed = false;

/** Granted without a camera: the member picks pictures instead. */
export const cameraPermission: CameraPermission = {
  async read() {
    if (!(await hasCamera())) return true;
    const permission = await navigator.permissions?.query({ name: 'camera' }).catch(() => undefined);
    return permission?.state === 'granted' || (permission?.state !== 'denied' && wasAllowed);
  },
  async request() {
    if (!(await hasCamera())) return true;
    try {
      closeStream(await openStream('back'));
      wasAllowed = true;
    } catch (error) {
      wasAllowed = (error as DOMException).name !== 'NotAllowedError';
    }
    return wasAllowed;
  },
};

/** Converts a box in the camera's picture to view coordinates. The picture covers the view and is cropped. */
function toView({ left, right, top, width, height }: DOMRectReadOnly, video: HTMLVideoElement, isMirrored: boolean) {
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video;
  const scale = Math.max(clientWidth / videoWidth, clientHeight / videoHeight);
  const x = isMirrored ? videoWidth - right : left;
  return {
    x: x * scale - (videoWidth * scale - clientWidth) / 2,
    y: top * scale - (videoHeight * scale - clientHeight) / 2,
    width: width * scale,
    height: height * scale,
  };
}

/** Shows the camera's picture in `view`. `stream` is null after a failure. */
function useStream(facing: CameraPreviewProps['facing'], onStartFailed: CameraPreviewProps['onStartFailed']) {
  const view = useRef<HTMLVideoElement>(null);
  const stream = useRef<MediaStream | null>(undefined);
  const start = useRef<Promise<void>>(undefined);
  const failToStart = useEffectEvent((error: unknown) => onStartFailed?.(String(error)));

  useEffect(() => {
    let isStopped = false;
    const fail = (error: unknown) => {
      if (isStopped) return;
      stream.current = null;
      // Otherwise the last frame stays visible.
      if (view.current) view.current.srcObject = null;
      failToStart(error);
    };
    const open = async () => {
      const opened = await openStream(facing);
      // The member may have left while the browser asked for permission.
      if (isStopped) return closeStream(opened);
      stream.current = opened;
      view.current!.srcObject = opened;
      // The camera was unplugged, or the member no longer allows it.
      for (const track of opened.getTracks()) track.onended = () => fail('The camera has stopped.');
    };
    start.current = open().catch(fail);
    return () => {
      isStopped = true;
      if (stream.current) closeStream(stream.current);
      stream.current = undefined;
    };
  }, [facing]);
  return { view, stream, start };
}

/** Scans repeatedly while `onCodesScanned` is given, and passes on the codes of tests. */
function useScanner(scanFrame: () => Promise<ScannedCode[]>, onCodesScanned: CameraPreviewProps['onCodesScanned']) {
  const isScanning = !!onCodesScanned;
  const scanCurrentFrame = useEffectEvent(scanFrame);
  const report = useEffectEvent((codes: ScannedCode[]) => {
    if (codes.length) onCodesScanned?.(codes);
  });

  useEffect(() => {
    if (!isScanning) return;
    let timer: ReturnType<typeof setTimeout>;
    let isStopped = false;
    const listener = (codes: ScannedCode[]) => report(codes);
    const scan = async () => {
      // The reader loads on demand, which fails without a connection.
      const codes = await scanCurrentFrame().catch(() => []);
      if (isStopped) return;
      report(codes);
      timer = setTimeout(() => void scan(), PAUSE);
    };
    void scan();
    listeners.add(listener);
    return () => {
      isStopped = true;
      clearTimeout(timer);
      listeners.delete(listener);
    };
  }, [isScanning]);
}

/** Fills its parent. The camera runs while this is mounted. */
export function CameraPreview(props: CameraPreviewProps) {
  const { ref, facing = 'back', codeTypes = [], onCodesScanned, onStartFailed } = props;
  const { view, stream, start } = useStream(facing, onStartFailed);
  const isMirrored = facing === 'front';

  const findCodes = async (source: ImageBitmapSource, video?: HTMLVideoElement) => {
    const { readCodes } = await import('./readCodes');
    const picture = await createImageBitmap(source);
    const codes = await readCodes(picture, codeTypes).finally(() => picture.close());
    const height = view.current?.clientHeight ?? 0;
    return codes.map(({ box, ...code }) => ({
      ...code,
      bounds: toBounds(video && toView(box, video, isMirrored), height),
    }));
  };

  useScanner(async () => {
    const video = view.current;
    return video && video.readyState >= video.HAVE_CURRENT_DATA ? findCodes(video, video) : [];
  }, onCodesScanned);

  useImperativeHandle(ref, () => ({
    async takePicture() {
      // Pressed before the camera has started or failed.
      if (stream.current === undefined) await start.current;
      if (stream.current === null) return (await photoLibrary.pickPictures())[0];
      const video = view.current;
      if (!video?.videoWidth) return undefined;
      return drawPicture(await createImageBitmap(video), { compress: 1 });
    },
    async scanPicture() {
      const [picture] = await photoLibrary.pickPictures();
      if (!picture) return undefined;
      const file = await fetch(picture.uri);
      return findCodes(await file.blob());
    },
    focus() {},
  }));

  return <video ref={view} autoPlay muted playsInline style={isMirrored ? { ...FILL, scale: '-1 1' } : FILL} />;
}

const FILL = { position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' } as const;
