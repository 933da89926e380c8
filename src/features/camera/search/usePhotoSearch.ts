import { useRef, useState, type RefObject } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import type { CameraHandle } from '@/platform/camera/types';
import { cleanupImagePath } from '@/platform/imageEditor/cleanupImagePath';
import type { Picture } from '@/platform/imageEditor/types';
import { photoLibrary } from '@/platform/photoLibrary';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { selectSaveToLibrary } from '@/store/preferences/preferencesSlice';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';
import { useAppSelector } from '@/store/store';
import { describeError } from '@/utils/describeError';

import { useSelectGalleryPhoto } from '../frame/useSelectGalleryPhoto';
import { toSearchForm } from './toSearchForm';

export type PhotoSource = 'camera' | 'gallery';

type PhotoSearch = {
  camera: RefObject<CameraHandle | null>;
  /** Rejects if the search has failed and can be retried. */
  search: (form: FormData, source: PhotoSource) => Promise<void>;
};

/** Takes or selects the photo of a label, and searches with it. */
export function usePhotoSearch({ camera, search }: PhotoSearch) {
  const { track } = useMixpanel();
  const meta = { category: CATEGORIES.SEARCH, entity: ENTITY.IMAGE_SEARCH, screen_name: useAppPathName() };
  const { sendDefaultErrorMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const shouldSave = useAppSelector(selectSaveToLibrary);
  const [taken, setTaken] = useState<{ photo: Picture; source: PhotoSource }>();
  const [isSearching, setIsSearching] = useState(false);
  const saved = useRef<Picture>(undefined);

  const reportFailure = (error: unknown) => {
    console.warn('The label could not be searched for', describeError(error));
    runWhenFocused(sendDefaultErrorMessage);
  };

  const { onPressGallery } = useSelectGalleryPhoto({
    onSelect: (photo) => setTaken({ photo, source: 'gallery' }),
    meta: { ...meta, label: undefined },
  });

  const onPressTakePicture = async () => {
    track(EVENTS.PRESS_TAKE_PHOTO, { ...meta, action: ACTIONS.CAPTURE_IMAGE });
    try {
      const photo = await camera.current?.takePicture();
      if (photo) setTaken({ photo, source: 'camera' });
    } catch (error) {
      reportFailure(error);
    }
  };

  const onPressRetakePhoto = () => {
    setTaken(undefined);
    track(EVENTS.PRESS_BACK, { ...meta, action: ACTIONS.RETAKE_IMAGE });
  };

  /** Saves each photo only once, even if its search is retried. The search doesn't wait for it. */
  const saveToLibrary = (photo: Picture) => {
    if (!shouldSave || saved.current === photo) return;
    saved.current = photo;
    // May show a permission dialog, which sends the app to the background on Android.
    withoutForegroundRefresh(() => photoLibrary.savePicture(cleanupImagePath(photo.uri))).catch((error) =>
      console.warn('The photo could not be saved', describeError(error)),
    );
  };

  const onPressConfirmPhoto = async () => {
    if (!taken) return;
    setIsSearching(true);
    try {
      saveToLibrary(taken.photo);
      await search(await toSearchForm(taken.photo), taken.source);
    } catch (error) {
      reportFailure(error);
    } finally {
      setIsSearching(false);
    }
  };

  return {
    photo: taken?.photo,
    isSearching,
    controls: { onPressConfirmPhoto, onPressGallery, onPressRetakePhoto, onPressTakePicture },
  };
}
