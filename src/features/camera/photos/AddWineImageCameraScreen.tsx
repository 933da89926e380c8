import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { optional, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { cleanupImagePath } from '@/platform/imageEditor/cleanupImagePath';
import { resizeImage } from '@/platform/imageEditor/resizeImage';
import type { Picture } from '@/platform/imageEditor/types';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { addLabelImage } from '@/store/wines/addLabelImage';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';
import { useWine } from '@/widgets/wine/useWine';

import { useSelectGalleryPhoto } from '../frame/useSelectGalleryPhoto';
import { PhotoCamera } from './PhotoCamera';
import { usePhotoCamera } from './usePhotoCamera';

const messages = defineMessages({
  added: { defaultMessage: 'Your label has been added.', id: '5jUe/Zzg' },
  notAdded: { defaultMessage: 'There was an error adding your label.', id: 'Clo2OPbM' },
});

const SUCCESS_MS = 7000;

type WineToPhotograph = { iWine: number; vintage?: number };

/** Publishes a photo, which is kept for a retry if that fails. */
function useUploadLabel(iWine: number, onAdded: (labelId: number) => void) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sendSaveError, sendMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const [isUploading, setIsUploading] = useState(false);

  const upload = async (photo: Picture) => {
    if (!iWine) return;
    setIsUploading(true);
    try {
      const asset = { ...photo, uri: cleanupImagePath(photo.uri) };
      const labelId = await dispatch(addLabelImage(iWine, await resizeImage({ asset })));
      runWhenFocused(() => {
        onAdded(labelId);
        sendMessage({ position: 'top', message: formatMessage(messages.added), timeout: SUCCESS_MS });
      });
    } catch (error) {
      console.warn('Label not added', describeError(error));
      sendSaveError(messages.notAdded);
      // Not after a success: until the camera has closed, another press would publish the photo again.
      setIsUploading(false);
    }
  };
  return { isUploading, upload };
}

function LabelCamera({ iWine, vintage }: WineToPhotograph) {
  const { track } = useMixpanel();
  const screen_name = useAppPathName();
  const openRoute = useOpenRoute();
  const readRoute = useReadRoute();
  const goBack = useGoBack();
  const { wine } = useWine({ iWine });
  const state = usePhotoCamera();
  const { flashMode, photo, setPhoto } = state;

  /** To be called after the camera has closed. Deferred: reads the route below it. */
  const openGallery = (initialLabelId?: number) =>
    setTimeout(() => {
      // An open gallery stays at its photo, unless there is a new one.
      if (!initialLabelId && readRoute().pathName === `/${ROUTES.WINE_PHOTO_GALLERY}`) return;
      openRoute(ROUTES.WINE_PHOTO_GALLERY, {
        iWine: String(iWine),
        ...(vintage && { vintage: String(vintage) }),
        ...(initialLabelId && { initialLabelId: String(initialLabelId) }),
      });
    });
  const { isUploading, upload } = useUploadLabel(iWine, (labelId) => {
    goBack();
    openGallery(labelId);
  });

  const imageSearch = { category: CATEGORIES.SEARCH, entity: ENTITY.IMAGE_SEARCH, screen_name };
  const { onPressGallery } = useSelectGalleryPhoto({
    onSelect: setPhoto,
    meta: { category: CATEGORIES.WINE_DETAILS, label: 'Add Image' },
  });

  return (
    <PhotoCamera
      isLoading={isUploading}
      onPressBackMore={() => {
        track(EVENTS.PRESS_BACK, { ...imageSearch, category: CATEGORIES.NAVIGATION, action: ACTIONS.PRESS });
        if (wine) openGallery();
      }}
      onPressConfirmPhoto={() => photo && void upload(photo)}
      onPressGallery={() => void onPressGallery()}
      onPressRetakePhoto={() => {
        setPhoto(undefined);
        track(EVENTS.PRESS_BACK, { ...imageSearch, action: ACTIONS.RETAKE_IMAGE });
      }}
      onPressTakePicture={() => {
        track(EVENTS.PRESS_TAKE_PHOTO, { ...imageSearch, action: ACTIONS.CAPTURE_IMAGE });
        void state.takePicture();
      }}
      onPressToggleFlash={() => {
        track(EVENTS.PRESS_FLASH, {
          category: CATEGORIES.WINE_DETAILS,
          entity: ENTITY.ADD_WINE_LABEL_IMAGE,
          action: ACTIONS.PRESS,
          label: `camera flash ${flashMode}`,
          screen_name,
        });
        state.toggleFlash();
      }}
      state={state}
    />
  );
}

/** Adds a photo of a wine's label to the gallery that all members see. */
export const AddWineImageCameraScreen = withConfirmationModal(
  withRouteParams({ iWine: withDefault(integer, 0), vintage: optional(integer) }, (params) => (
    <LabelCamera key={params.iWine} {...params} />
  )),
);
