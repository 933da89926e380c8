import { useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { resizeImage } from '@/platform/imageEditor/resizeImage';
import type { Area, Picture } from '@/platform/imageEditor/types';
import { fetchMyProfileThunk, updateProfilePhotoThunk } from '@/store/members/profileThunks';
import { selectProfileImage } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch } from '@/store/store';
import { describeError } from '@/utils/describeError';

import { photoMessages } from './photoMessages';

const QUALITY = 0.7;

/**
 * Crops and uploads the member's profile photo, then returns to the screen that shows it. Aborts the upload if the
 * member closes the photo before that.
 */
export function useUploadProfilePhoto() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const runWhenFocused = useRunWhenFocused();
  const { sendMessage, sendOutcome } = useSnackbar();
  const [isUploading, setIsUploading] = useState(false);
  const currentUpload = useRef<AbortController>(undefined);
  useEffect(() => () => currentUpload.current?.abort(), []);

  /** The upload may have succeeded before it was aborted: the member should know which photo others see. */
  const reportIfSaved = async (former: ReturnType<typeof selectProfileImage>) => {
    const profile = await dispatch(fetchMyProfileThunk()).unwrap();
    if (profile.ProfilePhotoUrl === former) return;
    sendOutcome({ position: 'top', message: formatMessage(photoMessages.takenAlready) });
  };

  const upload = async (photo: Picture, crop: Area) => {
    const former = selectProfileImage(store.getState());
    const { signal } = (currentUpload.current = new AbortController());
    setIsUploading(true);
    try {
      const square = await resizeImage({ asset: photo, crop });
      const image = await resizeImage({ asset: square, compress: QUALITY });
      await dispatch(updateProfilePhotoThunk({ uri: image.uri, signal })).unwrap();
      void dispatch(fetchMyProfileThunk());
      runWhenFocused(() => openRoute(ROUTES.CHANGE_PROFILE_IMAGE, { image: JSON.stringify(image) }));
    } catch (error) {
      if (signal.aborted) {
        await reportIfSaved(former).catch(() => undefined);
        return;
      }
      console.warn('Profile photo not saved', describeError(error));
      runWhenFocused(() => {
        sendMessage({ type: 'error', position: 'top', message: (error as Error).message });
        sendMessage({ type: 'error', position: 'top', message: formatMessage(photoMessages.failed) });
      });
    }
    setIsUploading(false);
  };
  return { isUploading, upload };
}
