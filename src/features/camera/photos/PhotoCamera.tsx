import { View } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';

import { useWineCameraStyles } from '../frame/guide/useWineCameraStyles';
import { WineCameraBackdrop } from '../frame/guide/WineCameraBackdrop';
import { StandardCamera } from '../frame/StandardCamera';
import { TakenPhoto } from '../frame/TakenPhoto';
import { WhenCameraAllowed } from '../frame/WhenCameraAllowed';
import { WineImageCameraContainer } from '../frame/WineImageCameraContainer';
import type { usePhotoCamera } from './usePhotoCamera';

type PhotoCameraProps = {
  state: ReturnType<typeof usePhotoCamera>;
  /** The photo is being uploaded or prepared. */
  isLoading?: boolean;
  onPressConfirmPhoto: () => void;
  onPressGallery: () => void;
  onPressRetakePhoto: () => void;
  onPressTakePicture: () => void;
  onPressToggleFlash: () => void;
  onPressBackMore?: () => void;
};

export function PhotoCamera({ state, isLoading = false, ...handlers }: PhotoCameraProps) {
  const { theme, styles, rectangularGuide, headerHeight, footerHeight, captureHeightAndWidthOfView } =
    useWineCameraStyles();
  const { camera, isGranted, facing, flashMode, photo } = state;

  const renderContent = () => {
    if (isLoading) return <ActivityIndicator color={theme.colors.white} size="large" style={styles.flex1} />;
    if (photo) return <TakenPhoto photo={photo} style={styles.previewImageBackground} />;
    return (
      <WhenCameraAllowed {...state}>
        <StandardCamera facing={facing} flashMode={flashMode} ref={camera}>
          <View style={styles.backdrop}>
            <WineCameraBackdrop rectangle={rectangularGuide} />
          </View>
        </StandardCamera>
      </WhenCameraAllowed>
    );
  };

  return (
    <WineImageCameraContainer
      {...handlers}
      captureHeightAndWidthOfView={captureHeightAndWidthOfView}
      disableCamera={isLoading || !isGranted}
      disableConfirm={isLoading}
      disableGallery={isLoading}
      disableRetake={isLoading}
      flashMode={flashMode}
      footerHeight={footerHeight}
      headerHeight={headerHeight}
      isCameraPermissionGranted={!!isGranted}
      isPhotoPreviewVisible={!!photo}
      onCameraRotate={state.rotate}
      styles={styles}
    >
      {renderContent()}
    </WineImageCameraContainer>
  );
}
