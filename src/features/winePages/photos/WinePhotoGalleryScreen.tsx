import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { useIntl } from 'react-intl';

import type { LabelImage } from '@/api/records/labelImage';
import { ROUTES } from '@/constants/routes';
import { useConfirmationModal, withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useOnPressReport } from '@/navigation/opening/useOnPressReport';
import { optional, text, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useLightStatusBar } from '@/navigation/useLightStatusBar';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { removeLabelImage } from '@/store/wines/removeLabelImage';
import { defineMessages } from '@/utils/defineMessages';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { GalleryFrame } from './GalleryFrame';
import { PhotoGallery } from './PhotoGallery';

const messages = defineMessages({
  title: { defaultMessage: 'Label Gallery', id: 'pM2+tbJB' },
  cancel: { defaultMessage: 'Cancel', id: '47FYwba+' },
  addTitle: { defaultMessage: 'Add your label?', id: 'uCjlVwlP' },
  addDescription: { defaultMessage: 'Publish your label image to the community gallery.', id: 'u7wwpxk6' },
  add: { defaultMessage: 'Add Label', id: 'sKEGIMbp' },
  removeTitle: { defaultMessage: 'Remove your label?', id: 'VoZuRdPT' },
  removeDescription: { defaultMessage: 'Remove your label image from the community gallery.', id: 'INY6U9Kb' },
  remove: { defaultMessage: 'Remove Label', id: 'sHggQ2ZY' },
  removed: { defaultMessage: 'Your label has been removed.', id: 'D5wsF8Bw' },
  notRemoved: { defaultMessage: 'There was an error removing your label.', id: '+0Yce0BQ' },
});

const NO_IMAGES: LabelImage[] = [];

type GalleryOfWine = { iWine: number; vintage?: number; initialLabelId?: number };

function WinePhotoGallery({ iWine, vintage, initialLabelId }: GalleryOfWine) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const runWhenFocused = useRunWhenFocused();
  const { sendSaveError, sendMessage } = useSnackbar();
  const { openModal, closeModal } = useConfirmationModal();
  const { onPressReport } = useOnPressReport();
  const { wine, ...fetch } = useWine({ iWine });
  const [isLoading, setIsLoading] = useState(false);
  useLightStatusBar();

  const images = wine?.LabelImages ?? NO_IMAGES;
  const hasNone = wine !== undefined && !images.length;

  const addImage = useCallback(
    () => openRoute(ROUTES.ADD_WINE_IMAGE, { iWine: String(iWine), ...(vintage && { vintage: String(vintage) }) }),
    [iWine, openRoute, vintage],
  );

  useFocusEffect(
    useCallback(() => {
      if (!hasNone) return;
      openModal({
        title: formatMessage(messages.addTitle),
        description: formatMessage(messages.addDescription),
        confirmLabel: formatMessage(messages.add),
        cancelLabel: formatMessage(messages.cancel),
        onConfirm: () => {
          addImage();
          closeModal();
        },
        onCancel: closeModal,
      });
    }, [addImage, closeModal, formatMessage, hasNone, openModal]),
  );

  const removeImage = async ({ LabelId }: LabelImage) => {
    closeModal();
    setIsLoading(true);
    try {
      await dispatch(removeLabelImage(iWine, LabelId));
      const message = formatMessage(messages.removed);
      runWhenFocused(() => sendMessage({ type: 'info', position: 'top', timeout: 7000, message }));
    } catch {
      sendSaveError(messages.notRemoved);
    }
    setIsLoading(false);
  };

  const confirmRemove = (image: LabelImage) =>
    openModal({
      title: formatMessage(messages.removeTitle),
      description: formatMessage(messages.removeDescription),
      confirmLabel: formatMessage(messages.remove),
      cancelLabel: formatMessage(messages.cancel),
      onConfirm: () => void removeImage(image),
      onCancel: closeModal,
    });

  const report = ({ LabelId, ImageUrl, iUploadUser, ImageType }: LabelImage) =>
    onPressReport({
      reportInformation: {
        type: 'labelImage',
        iWine,
        labelId: LabelId,
        imageUrl: ImageUrl,
        iUploadUser,
        imageType: ImageType,
      },
    });

  const title = formatMessage(messages.title);
  if (!wine && iWine) {
    return (
      <GalleryFrame title={title}>
        <WinePlaceholder {...fetch} isOnBlack />
      </GalleryFrame>
    );
  }
  return (
    <PhotoGallery
      images={images}
      initialScrollIndex={images.findIndex(({ LabelId }) => LabelId === initialLabelId)}
      isLoading={isLoading}
      onPressAddImage={addImage}
      onPressRemoveImage={confirmRemove}
      onPressReportImage={report}
      title={title}
      vintage={vintage}
    />
  );
}

const GalleryWithDialogs = withConfirmationModal(WinePhotoGallery);

export const WinePhotoGalleryScreen = withRouteParams(
  { iWine: withDefault(integer, 0), vintage: optional(integer), initialLabelId: optional(text) },
  ({ initialLabelId = '', ...params }) => (
    // Resets the gallery for another photo.
    <GalleryWithDialogs
      key={`${params.iWine} ${initialLabelId}`}
      {...params}
      // A link can contain any text: `NaN` opens the first photo.
      initialLabelId={parseInt(initialLabelId, 10)}
    />
  ),
);
