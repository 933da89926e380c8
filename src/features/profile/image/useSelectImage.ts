import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { photoLibrary } from '@/platform/photoLibrary';
import { openSystemSettings } from '@/platform/systemSettings';
import { defineMessages } from '@/utils/defineMessages';
import { describeFailure } from '@/utils/describeFailure';

const messages = defineMessages({
  accessNeeded: { defaultMessage: 'Gallery Access Needed', id: '5kkiZzeB' },
  goToSettings: {
    defaultMessage: "Go to your device's settings to allow access to your device's photo gallery.",
    id: 'WG/6Nz23',
  },
  openSettings: { defaultMessage: 'Open Settings', id: '9GvlpZSQ' },
  cancel: { defaultMessage: 'Cancel', id: '47FYwba+' },
  failed: { defaultMessage: 'Sorry, something went wrong', id: 'E2YPKR25' },
  ok: { defaultMessage: 'OK', id: 'kAEQyVFW' },
});

/** Lets the member choose a photo that exists already, which is then framed like one just taken. */
export function useSelectImage() {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const { openModal, closeModal } = useConfirmationModal();

  const askForAccess = () =>
    openModal({
      title: formatMessage(messages.accessNeeded),
      description: formatMessage(messages.goToSettings),
      confirmLabel: formatMessage(messages.openSettings),
      cancelLabel: formatMessage(messages.cancel),
      onConfirm: () => {
        closeModal();
        openSystemSettings();
      },
      onCancel: closeModal,
    });

  return async () => {
    track(EVENTS.PRESS_SECONDARY_ACTION, {
      action: ACTIONS.PRESS,
      entity: ENTITY.SECONDARY_ACTION,
      category: CATEGORIES.MY_PROFILE,
      label: 'Select Image from Gallery',
    });
    try {
      if (!(await photoLibrary.requestPermission())) return askForAccess();
      const [image] = await photoLibrary.pickPictures();
      if (image) openRoute(ROUTES.PROFILE_IMAGE_CAMERA, { image: JSON.stringify(image), previewMode: 'true' });
    } catch (failure) {
      console.warn('No photo could be chosen', describeFailure(failure));
      openModal({
        title: formatMessage(messages.failed),
        confirmLabel: formatMessage(messages.ok),
        onConfirm: closeModal,
      });
    }
  };
}
