import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Keyboard, View, type LayoutChangeEvent } from 'react-native';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useGoBack } from '@/navigation/opening/useGoBack';

import { CameraControls, type CameraControlsProps } from './controls/CameraControls';
import { CameraHeader } from './controls/CameraHeader';
import { CameraHeaderButtons } from './controls/CameraHeaderButtons';
import type { WineCameraStyles } from './guide/createWineCameraStyles';

type WineImageCameraContainerProps = Pick<
  CameraControlsProps,
  | 'disableCamera'
  | 'disableConfirm'
  | 'disableFlash'
  | 'disableGallery'
  | 'disableRetake'
  | 'onPressConfirmPhoto'
  | 'onPressRetakePhoto'
  | 'onPressTakePicture'
  | 'onPressToggleFlash'
> & {
  captureHeightAndWidthOfView: (event: LayoutChangeEvent) => void;
  headerHeight: number;
  footerHeight: number;
  styles: Pick<WineCameraStyles, 'cameraRotate' | 'closeButton' | 'content' | 'flex1'>;
  testID?: string;
  children: ReactNode;
  isCameraPermissionGranted: boolean;
  isPhotoPreviewVisible: boolean;
  flashMode: 'on' | 'off';
  onCameraRotate: () => void;
  /** Runs after going back. */
  onPressBackMore?: () => void;
  onPressGallery: () => void;
};

export function WineImageCameraContainer({
  captureHeightAndWidthOfView,
  headerHeight,
  footerHeight,
  styles,
  testID,
  children,
  isCameraPermissionGranted,
  isPhotoPreviewVisible,
  flashMode,
  onCameraRotate,
  onPressBackMore,
  onPressGallery,
  disableFlash = false,
  ...controls
}: WineImageCameraContainerProps) {
  const { colors } = useCustomTheme();
  const goBack = useGoBack();
  const isInUse = isCameraPermissionGranted || isPhotoPreviewVisible;

  const close = () => {
    Keyboard.dismiss();
    goBack();
    onPressBackMore?.();
  };

  return (
    <LinearGradient colors={[colors.black, isInUse ? colors.black : colors.gray[800]]} style={styles.flex1}>
      <View onLayout={captureHeightAndWidthOfView} style={styles.content} testID={testID}>
        <CameraHeader height={headerHeight}>
          <CameraHeaderButtons
            isCameraInUse={isCameraPermissionGranted && !isPhotoPreviewVisible}
            onClose={close}
            onRotate={onCameraRotate}
            styles={styles}
          />
        </CameraHeader>
        {children}
        <CameraControls
          {...controls}
          containerStyle={{ backgroundColor: isInUse ? colors.black : 'transparent', height: footerHeight }}
          disableFlash={!isCameraPermissionGranted || disableFlash}
          isFlashOn={flashMode === 'on'}
          isPhotoPreviewVisible={isPhotoPreviewVisible}
          onSelectPictureFromGallery={onPressGallery}
        />
      </View>
    </LinearGradient>
  );
}
