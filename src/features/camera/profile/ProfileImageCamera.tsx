import { LinearGradient } from 'expo-linear-gradient';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { flag, json, optional } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { cleanupImagePath } from '@/platform/imageEditor/cleanupImagePath';
import type { Picture } from '@/platform/imageEditor/types';
import { useSnackbar } from '@/store/messages/useSnackbar';

import { CameraControls } from '../frame/controls/CameraControls';
import { CameraHeader } from '../frame/controls/CameraHeader';
import { CameraHeaderButtons } from '../frame/controls/CameraHeaderButtons';
import { useWineCameraStyles } from '../frame/guide/useWineCameraStyles';
import { StandardCamera } from '../frame/StandardCamera';
import { useSelectGalleryPhoto } from '../frame/useSelectGalleryPhoto';
import { WhenCameraAllowed } from '../frame/WhenCameraAllowed';
import { usePhotoCamera } from '../photos/usePhotoCamera';
import { ImagePreview } from './ImagePreview';
import { photoMessages } from './photoMessages';

const isPicture = ({ uri, width, height }: Picture) => typeof uri === 'string' && width > 0 && height > 0;

type ProfileImageCameraProps = {
  /** Selected on the previous screen. */
  image?: Picture;
  previewMode: boolean;
};

function ProfileCamera({ image, previewMode }: ProfileImageCameraProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const meta = {
    category: CATEGORIES.MY_PROFILE,
    action: ACTIONS.PRESS,
    entity: ENTITY.BUTTON,
    screen_name: useAppPathName(),
  };
  const goBack = useGoBack();
  const { sendMessage } = useSnackbar();
  const { theme, styles, headerHeight, footerHeight, captureHeightAndWidthOfView } = useWineCameraStyles();
  const state = usePhotoCamera(previewMode ? image : undefined);
  const { camera, isGranted, facing, flashMode, photo, setPhoto } = state;
  const isInUse = !!isGranted || !!photo;

  const { onPressGallery } = useSelectGalleryPhoto({ onSelect: setPhoto, meta: { category: CATEGORIES.MY_PROFILE } });

  const leavePhoto = () => {
    if (image || !photo) goBack();
    else setPhoto(undefined);
  };
  const close = () => {
    const label =
      image || !photo
        ? 'Go back to previous screen'
        : 'Cancel currently-selected image so user can recapture/reselect photo';
    track(EVENTS.PRESS_BACK, { ...meta, label });
    leavePhoto();
  };
  const takePicture = () => {
    track(EVENTS.PRESS_TAKE_PHOTO, { ...meta, frontOrBackCamera: facing });
    void state.takePicture();
  };
  const toggleFlash = () => {
    track(EVENTS.PRESS_FLASH, { ...meta, label: `camera flash ${flashMode}` });
    state.toggleFlash();
  };

  return (
    <LinearGradient
      colors={[theme.colors.black, isInUse ? theme.colors.black : theme.colors.gray[800]]}
      style={styles.flex1}
    >
      <View onLayout={captureHeightAndWidthOfView} style={styles.content}>
        <CameraHeader height={headerHeight}>
          <CameraHeaderButtons
            isCameraInUse={!!isGranted && !photo}
            onClose={close}
            onRotate={state.rotate}
            styles={styles}
          />
        </CameraHeader>
        {photo ? (
          <ImagePreview
            image={{ ...photo, uri: cleanupImagePath(photo.uri) }}
            key={photo.uri}
            onUnreadable={() => {
              sendMessage({ type: 'error', position: 'top', message: formatMessage(photoMessages.failed) });
              leavePhoto();
            }}
          />
        ) : (
          <>
            <WhenCameraAllowed {...state}>
              <StandardCamera facing={facing} flashMode={flashMode} ref={camera} />
            </WhenCameraAllowed>
            <CameraControls
              containerStyle={{ backgroundColor: isInUse ? theme.colors.black : 'transparent', height: footerHeight }}
              disableCamera={!isGranted}
              disableFlash={!isGranted}
              isFlashOn={flashMode === 'on'}
              onPressTakePicture={takePicture}
              onPressToggleFlash={toggleFlash}
              onSelectPictureFromGallery={() => void onPressGallery()}
            />
          </>
        )}
      </View>
    </LinearGradient>
  );
}

export const ProfileImageCamera = withConfirmationModal(
  withRouteParams({ image: optional(json(isPicture)), previewMode: flag }, (params) => (
    <ProfileCamera key={params.image?.uri} {...params} />
  )),
);
