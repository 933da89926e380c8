import { Camera, CameraView, type BarcodeScanningResult } from 'expo-camera';
import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { photoLibrary } from '../photoLibrary';
import { toRequestedType, toReaderTypes } from './codeTypes';
import { toBounds } from './toBounds';
import type { CameraPermission, CameraPreviewProps } from './types';

const FOCUS_TIME = 1000;

export const cameraPermission: CameraPermission = {
  read: async () => (await Camera.getCameraPermissionsAsync()).granted,
  request: async () => (await Camera.requestCameraPermissionsAsync()).granted,
};

function createStart() {
  let report = () => {};
  const started = new Promise<void>((resolve) => (report = resolve));
  return { started, report };
}

/** Fills its parent. The camera runs while this is mounted. */
export function CameraPreview(props: CameraPreviewProps) {
  const { ref, facing = 'back', isFlashOn, isTorchOn, isUltraWide, codeTypes = [], onCodesScanned } = props;
  const camera = useRef<CameraView>(null);
  const height = useRef(0);
  const [lenses, setLenses] = useState<string[]>([]);
  const [isFocusing, setIsFocusing] = useState(false);
  const [start] = useState(createStart);
  const barcodeTypes = toReaderTypes('phone', codeTypes);

  const toCode = ({ data, type, bounds }: BarcodeScanningResult, isPicture = false) => ({
    text: data,
    type: toRequestedType('phone', type, codeTypes),
    bounds: toBounds(isPicture ? undefined : bounds && { ...bounds.origin, ...bounds.size }, height.current),
  });

  useImperativeHandle(ref, () => ({
    async takePicture() {
      // Before, Android ignores the press, and iPhones report an error.
      await start.started;
      return camera.current?.takePictureAsync({ quality: 1 });
    },
    async scanPicture() {
      const [picture] = await photoLibrary.pickPictures();
      if (!picture) return undefined;
      const found = await Camera.scanFromURLAsync(picture.uri, barcodeTypes);
      return found.map((code) => toCode(code, true));
    },
    focus() {
      // Focuses once. Afterwards the camera focuses automatically again.
      setIsFocusing(true);
      setTimeout(() => setIsFocusing(false), FOCUS_TIME);
    },
  }));

  return (
    <CameraView
      ref={camera}
      style={StyleSheet.absoluteFill}
      facing={facing}
      flash={isFlashOn ? 'on' : 'off'}
      enableTorch={isTorchOn}
      autofocus={isFocusing ? 'on' : 'off'}
      // Lens names are localized, but most languages use this word.
      selectedLens={isUltraWide ? lenses.find((lens) => /ultra/i.test(lens)) : undefined}
      barcodeScannerSettings={{ barcodeTypes }}
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
      }}
      onAvailableLensesChanged={(event) => setLenses(event.lenses)}
      onBarcodeScanned={onCodesScanned && ((code) => onCodesScanned([toCode(code)]))}
      onCameraReady={start.report}
      onMountError={({ message }) => props.onStartFailed?.(message)}
    />
  );
}
