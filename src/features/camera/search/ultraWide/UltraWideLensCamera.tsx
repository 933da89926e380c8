import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { CameraPreview } from '@/platform/camera';
import type { CameraHandle, ScannedCode } from '@/platform/camera/types';
import { configuration } from '@/platform/configuration';

import { DebugCaption } from '../../frame/DebugCaption';
import type { FlashMode } from '../../frame/StandardCamera';
import { QVSupportedCodes } from '../codes/codeTypes';
import { getFrameScale, type FramedCode } from '../codes/deviceCameras';
import { RippleButton } from './RippleButton';
import { useIsForeground } from './useIsForeground';

type UltraWideLensCameraProps = {
  /** Controls the torch. */
  flashMode: FlashMode;
  onBarcodeScanned?: (codes: FramedCode[]) => void;
  children?: ReactNode;
};

/** Scans codes at close range, on phones whose main lens can't focus there. A tap focuses again. */
export function UltraWideLensCamera({ flashMode, onBarcodeScanned, children }: UltraWideLensCameraProps) {
  const styles = getStyles(useCustomTheme());
  const camera = useRef<CameraHandle>(null);
  const [focusPoint, setFocusPoint] = useState({ x: 0, y: 0 });
  const isForeground = useIsForeground();
  const isActive = useIsScreenFocused() && isForeground;

  const reportCodes = (codes: ScannedCode[]) =>
    onBarcodeScanned?.(
      codes.map(({ text, type, bounds }) => ({ text, type, frame: { x: bounds.origin.x * getFrameScale() } })),
    );

  const focus = ({ nativeEvent }: GestureResponderEvent) => {
    if (!camera.current) return;
    setFocusPoint({ x: nativeEvent.locationX, y: nativeEvent.locationY });
    camera.current.focus();
  };

  return (
    <View style={styles.area}>
      {isActive && (
        <CameraPreview
          codeTypes={QVSupportedCodes}
          isTorchOn={flashMode === 'on'}
          isUltraWide
          onCodesScanned={reportCodes}
          ref={camera}
        />
      )}
      {children}
      <RippleButton {...focusPoint} />
      <View onResponderRelease={focus} onStartShouldSetResponder={() => true} style={StyleSheet.absoluteFill} />
      {configuration.features.enableCameraDebug && <DebugCaption text="device camera" />}
    </View>
  );
}

const getStyles = themed(({ colors }) => ({
  area: { backgroundColor: colors.black, flex: 1, overflow: 'hidden' },
}));
