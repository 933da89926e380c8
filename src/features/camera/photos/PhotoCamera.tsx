import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { Image } from '@/design-system/avatars/Image';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { cleanupImagePath } from '@/platform/imageEditor/cleanupImagePath';
import { defineMessages } from '@/utils/defineMessages';

import { CameraPermissionsContent } from '../frame/CameraPermissionsContent';
import { StandardCamera } from '../frame/StandardCamera';
import { useWineCameraStyles } from '../frame/useWineCameraStyles';
import { WineCameraBackdrop } from '../frame/WineCameraBackdrop';
import { WineImageCameraContainer } from '../frame/WineImageCameraContainer';
import type { usePhotoCamera } from './usePhotoCamera';

const messages = defineMessages({ yourPhoto: { defaultMessage: 'Your photo', id: 'ojy0Awqd' } });

type PhotoCameraProps = {
  state: ReturnType<typeof usePhotoCamera>;
  /** The photo is on its way. */
  isLoading?: boolean;
  onPressConfirmPhoto: () => void;
  onPressGallery: () => void;
  onPressRetakePhoto: () => void;
  onPressTakePicture: () => void;
  onPressToggleFlash: () => void;
  /** Runs after the screen has closed. */
  onPressBackMore?: () => void;
};

/** The camera in its frame, and then the photo. */
export function PhotoCamera({ state, isLoading = false, ...handlers }: PhotoCameraProps) {
  const { formatMessage } = useIntl();
  const { theme, styles, rectangularGuide, headerHeight, footerHeight, captureHeightAndWidthOfView } =
    useWineCameraStyles();
  const { camera, isGranted, requestPermission, facing, flashMode, photo } = state;

  const renderContent = () => {
    if (isLoading) return <ActivityIndicator color={theme.colors.white} size="large" style={styles.flex1} />;
    if (photo) {
      return (
        <Image
          accessibilityLabel={formatMessage(messages.yourPhoto)}
          accessibilityRole="image"
          source={{ uri: cleanupImagePath(photo.uri) }}
          style={styles.previewImageBackground}
        />
      );
    }
    // The system hasn't answered yet.
    if (isGranted === undefined) return <View style={styles.flex1} />;
    if (!isGranted) return <CameraPermissionsContent requestCameraPermissions={requestPermission} />;
    return (
      <StandardCamera facing={facing} flashMode={flashMode} ref={camera}>
        <View style={styles.backdrop}>
          <WineCameraBackdrop rectangle={rectangularGuide} />
        </View>
      </StandardCamera>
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
