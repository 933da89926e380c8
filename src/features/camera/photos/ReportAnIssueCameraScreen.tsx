import { useRouter } from 'expo-router';
import { useState } from 'react';

import { CATEGORIES } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { cleanupImagePath } from '@/platform/imageEditor/cleanupImagePath';
import { resizeImage } from '@/platform/imageEditor/resizeImage';
import type { Picture } from '@/platform/imageEditor/types';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { describeError } from '@/utils/describeError';

import { useSelectGalleryPhoto } from '../frame/useSelectGalleryPhoto';
import { PhotoCamera } from './PhotoCamera';
import { usePhotoCamera } from './usePhotoCamera';

/** Closes the camera and passes the photos to the report. */
function useAttach() {
  const router = useRouter();
  const openRoute = useOpenRoute();
  const readRoute = useReadRoute();
  const goBack = useGoBack();
  const runWhenFocused = useRunWhenFocused();
  const { sendDefaultErrorMessage } = useSnackbar();
  const [isPreparing, setIsPreparing] = useState(false);

  const passToReport = (attachmentUris: string) => {
    const isReportOpen = readRoute().pathName === `/${ROUTES.REPORT_SUBSHEET}`;
    // Keeps the other params, which contain what is reported.
    if (isReportOpen) router.setParams({ attachmentUris });
    else openRoute(ROUTES.REPORT_SUBSHEET, { attachmentUris });
  };

  const attach = async (photos: Picture[]) => {
    setIsPreparing(true);
    try {
      const resized = await Promise.all(
        photos.map((photo) => resizeImage({ asset: { ...photo, uri: cleanupImagePath(photo.uri) } })),
      );
      runWhenFocused(() => {
        goBack();
        // Deferred: reads the route below the camera.
        setTimeout(() => passToReport(resized.map(({ uri }) => uri).join()));
      });
    } catch (error) {
      console.warn('Photos not attached', describeError(error));
      runWhenFocused(sendDefaultErrorMessage);
      setIsPreparing(false);
    }
  };
  return { attach, isPreparing };
}

export const ReportAnIssueCameraScreen = withConfirmationModal(function ReportAnIssueCameraScreen() {
  const state = usePhotoCamera();
  const { photo, setPhoto } = state;
  const { attach, isPreparing } = useAttach();
  const { onPressGallery } = useSelectGalleryPhoto({
    onSelectMultiple: (photos) => void attach(photos),
    meta: { category: CATEGORIES.REPORT, label: 'Add Attachment' },
  });
  return (
    <PhotoCamera
      isLoading={isPreparing}
      onPressConfirmPhoto={() => photo && void attach([photo])}
      onPressGallery={() => void onPressGallery()}
      onPressRetakePhoto={() => setPhoto(undefined)}
      onPressTakePicture={() => void state.takePicture()}
      onPressToggleFlash={state.toggleFlash}
      state={state}
    />
  );
});
