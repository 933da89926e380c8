import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import type { Picture } from '@/platform/imageEditor/types';
import { photoLibrary } from '@/platform/photoLibrary';
import { snackbarMessages } from '@/store/messages/useSnackbar';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

import { useOfferSettings } from './useOfferSettings';

const messages = defineMessages({
  accessNeeded: { defaultMessage: 'Gallery Access Needed', id: '5kkiZzeB' },
  goToSettings: {
    defaultMessage: "Go to your device's settings to allow access to your device's photo gallery.",
    id: 'WG/6Nz23',
  },
  ok: { defaultMessage: 'OK', id: 'kAEQyVFW' },
});

type Choice = {
  isMultiple?: boolean;
  /** Error message if no photo could be picked. */
  failure?: string;
};

/** Opens the photos of the device. Screens that use it need `withConfirmationModal`. */
export function usePickPhotos() {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const offerSettings = useOfferSettings();
  const [hasGalleryPermission, setHasGalleryPermission] = useState(false);

  /** Resolves to an empty array if the member closes the picker, or has been told why it can't open. */
  const pickPhotos = async ({ isMultiple, failure }: Choice = {}): Promise<Picture[]> => {
    try {
      if (!hasGalleryPermission && !(await withoutForegroundRefresh(photoLibrary.requestPermission))) {
        offerSettings(formatMessage(messages.accessNeeded), formatMessage(messages.goToSettings));
        return [];
      }
      const photos = await withoutForegroundRefresh(() => photoLibrary.pickPictures({ isMultiple }));
      // Not earlier: the button would get a new handler, and accept the second press of a double tap.
      setHasGalleryPermission(true);
      return photos;
    } catch (error) {
      console.warn('No photo could be chosen', describeError(error));
      openModal({
        title: failure ?? formatMessage(snackbarMessages.generalError),
        confirmLabel: formatMessage(messages.ok),
        onConfirm: closeModal,
      });
      return [];
    }
  };
  return { pickPhotos, hasGalleryPermission };
}
