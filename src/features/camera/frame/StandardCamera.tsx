import { useRef, useState, type ReactNode, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { CameraPreview } from '@/platform/camera';
import type { CodeType } from '@/platform/camera/codeTypes';
import type { CameraHandle, ScannedCode } from '@/platform/camera/types';
import { configuration } from '@/platform/configuration';
import { crashReporter } from '@/platform/reports/crashReporter';

import { CameraFailure } from './CameraFailure';
import { DebugCaption } from './DebugCaption';
import { NoCamera } from './NoCamera';

export type Facing = 'back' | 'front';
export type FlashMode = 'on' | 'off';

type StandardCameraProps = {
  ref?: RefObject<CameraHandle | null>;
  facing: Facing;
  flashMode: FlashMode;
  barcodeTypes?: readonly CodeType[];
  /** Codes are only reported in this mode. */
  isBarcodeMode?: boolean;
  onStandardBarcodeScanned?: (code: ScannedCode) => void;
  /** Receives the codes on a photo that the member chose because the camera failed. Returns whether one is usable. */
  onPhotoScanned?: (codes: ScannedCode[]) => boolean;
  children?: ReactNode;
};

const NO_TYPES: CodeType[] = [];

/** Camera preview that takes photos and can scan codes. */
export function StandardCamera({
  ref,
  facing,
  flashMode,
  barcodeTypes = NO_TYPES,
  isBarcodeMode = false,
  onStandardBarcodeScanned,
  onPhotoScanned,
  children,
}: StandardCameraProps) {
  const ownRef = useRef<CameraHandle>(null);
  const camera = ref ?? ownRef;
  // Per side, because the other camera may work.
  const [failed, setFailed] = useState<Facing>();
  const hasFailed = failed === facing;

  const reportFailure = (message: string) => {
    setFailed(facing);
    crashReporter.report('Standard camera failed to mount', message);
  };

  const scanPhoto = async () => {
    const codes = await camera.current?.scanPicture();
    return codes && onPhotoScanned?.(codes);
  };

  return (
    <View style={styles.fill}>
      <CameraPreview
        codeTypes={barcodeTypes}
        facing={facing}
        isFlashOn={flashMode === 'on'}
        onCodesScanned={
          isBarcodeMode ? (codes) => codes.forEach((code) => onStandardBarcodeScanned?.(code)) : undefined
        }
        onStartFailed={reportFailure}
        ref={camera}
      />
      <CameraFailure value={hasFailed}>{children}</CameraFailure>
      {hasFailed && <NoCamera onScanPhoto={isBarcodeMode ? scanPhoto : undefined} />}
      {configuration.features.enableCameraDebug && <DebugCaption text="standard camera" />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
