import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, EVENTS } from '@/constants/analytics';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import type { Picture } from '@/platform/imageEditor/types';
import { usePickPhotos } from '@/widgets/photos/usePickPhotos';

type GalleryPhotoSelection = {
  onSelect?: (photo: Picture) => void;
  onSelectMultiple?: (photos: Picture[]) => void;
  meta?: AnalyticsMeta;
};

/** Handles the "Select" button of the cameras. */
export function useSelectGalleryPhoto({ onSelect, onSelectMultiple, meta }: GalleryPhotoSelection) {
  const { track } = useMixpanel();
  const path = useAppPathName();
  const { pickPhotos, hasGalleryPermission } = usePickPhotos();

  const onPressGallery = async () => {
    track(EVENTS.PRESS_SELECT_PHOTO_FROM_GALLERY, {
      screen_name: path,
      action: ACTIONS.PRESS,
      label: 'Select Image',
      ...meta,
    });
    const photos = await pickPhotos({ isMultiple: !!onSelectMultiple });
    const [first] = photos;
    if (!first) return;
    onSelect?.(first);
    onSelectMultiple?.(photos);
  };
  return { onPressGallery, hasGalleryPermission };
}
