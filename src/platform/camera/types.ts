import type { Ref } from 'react';

import type { Picture } from '../imageEditor/types';
import type { CodeType } from './codeTypes';

export type CameraPermission = {
  /** Whether the member has allowed the camera, without asking. */
  read: () => Promise<boolean>;
  /** Like `read`, but first prompts the member if the system still allows it. */
  request: () => Promise<boolean>;
};

export type ScannedCode = {
  text: string;
  /** As named in `codeTypes`. */
  type: string;
  /**
   * In points of the view, but with swapped axes, because phone cameras deliver rotated images: `x` is the vertical
   * position. It is the middle of the view if the position is unknown, or in a picked picture, where the member can't
   * move the code.
   */
  bounds: { origin: { x: number; y: number }; size: { width: number; height: number } };
};

export type CameraHandle = {
  /** If no camera starts in a browser, the member picks a picture instead; undefined when they close the picker. */
  takePicture: () => Promise<Picture | undefined>;
  /** Fallback when no camera starts: returns the codes of a picture that the member picks; undefined without one. */
  scanPicture: () => Promise<ScannedCode[] | undefined>;
  /** Refocuses once, on the middle of the view. No-op in browsers. */
  focus: () => void;
};

export type CameraPreviewProps = {
  ref?: Ref<CameraHandle>;
  facing?: 'back' | 'front';
  isFlashOn?: boolean;
  isTorchOn?: boolean;
  /** For close-ups. Phones without that lens use their usual one. */
  isUltraWide?: boolean;
  codeTypes?: readonly CodeType[];
  /** Scans for codes only while this is given. */
  onCodesScanned?: (codes: ScannedCode[]) => void;
  /** Also when the device has no camera, or loses it. */
  onStartFailed?: (message: string) => void;
};
