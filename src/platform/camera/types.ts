import type { Ref } from 'react';

import type { Picture } from '../imageEditor/types';
import type { CodeType } from './codeTypes';

export type CameraPermission = {
  /** Whether the member has allowed the camera, without asking. */
  read: () => Promise<boolean>;
  /** Asks the member if the system still lets the app ask, and tells the same. */
  request: () => Promise<boolean>;
};

export type ScannedCode = {
  text: string;
  /** As in the list that was looked for. */
  type: string;
  /**
   * In points of the view, as a phone's camera sees it, whose picture lies on its side: x runs down the screen. A code
   * whose place isn't known, or that can't be moved, is in the middle.
   */
  bounds: { origin: { x: number; y: number }; size: { width: number; height: number } };
};

export type CameraHandle = {
  /** Where a browser has no camera the member picks a picture instead: nothing when they close the picker. */
  takePicture: () => Promise<Picture | undefined>;
  /**
   * The way on when no camera starts: lets the member pick a picture, and gives its codes; nothing when they close the
   * picker.
   */
  scanPicture: () => Promise<ScannedCode[] | undefined>;
  /** Focuses once more, on what is in the middle. */
  focus: () => void;
};

export type CameraPreviewProps = {
  ref?: Ref<CameraHandle>;
  facing?: 'back' | 'front';
  /** Lights up for pictures. */
  isFlashOn?: boolean;
  /** Lights all the time. */
  isTorchOn?: boolean;
  /** Sees sharp from close by. Phones without that lens use their usual one. */
  isUltraWide?: boolean;
  codeTypes?: readonly CodeType[];
  /** Codes are looked for only while this is given. */
  onCodesScanned?: (codes: ScannedCode[]) => void;
  /** Also when the device has no camera, or loses it. */
  onStartFailed?: (message: string) => void;
};
