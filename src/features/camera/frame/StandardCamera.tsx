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
  /** Codes are told only in this mode. */
  isBarcodeMode?: boolean;
  onStandardBarcodeScanned?: (code: ScannedCode) => void;
  /** Gets the codes of a photo that the member has chosen for want of a camera. Tells whether one of them is of use. */
  onPhotoScanned?: (codes: ScannedCode[]) => boolean;
  /** Drawn over the preview. */
  children?: ReactNode;
};

const NO_TYPES: CodeType[] = [];

/** The camera of all camera screens, which takes photos and can look for codes. */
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
  // The camera on the other side of the device may work.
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
