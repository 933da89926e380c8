import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { deleteProfilePhotoThunk, fetchMyProfileThunk } from '@/store/members/profileThunks';
import { manuallyUpdateMyProfile } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

const messages = defineMessages({
  title: { defaultMessage: 'Remove Image', id: 'AYIR/J/Q' },
  description: {
    defaultMessage:
      'Choosing this option will delete the current selection. This action cannot be undone. Would you like to continue?',
    id: 'ZFD8ufu1',
  },
  confirm: { defaultMessage: 'Continue', id: 'acrOozm0' },
  cancel: { defaultMessage: 'Cancel', id: '47FYwba+' },
  failed: { defaultMessage: 'Error when deleting profile photo', id: 'Mv9VWzZo' },
});

const myProfile = { action: ACTIONS.PRESS, category: CATEGORIES.MY_PROFILE };

export function useConfirmDeletePhoto({ onDelete }: { onDelete: () => void }) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { sendOutcome } = useSnackbar();
  const { openModal, closeModal } = useConfirmationModal();
  const dispatch = useAppDispatch();

  const deletePhoto = async () => {
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      ...myProfile,
      entity: ENTITY.PRIMARY_ACTION,
      label: 'CONFIRM - Delete Profile Image',
    });
    try {
      await dispatch(deleteProfilePhotoThunk()).unwrap();
    } catch (error) {
      console.warn('The photo was not deleted', describeError(error));
      return sendOutcome({ type: 'error', message: formatMessage(messages.failed) });
    }
    // The photo is deleted, even if the profile fails to reload.
    dispatch(manuallyUpdateMyProfile({ ProfilePhotoUrl: null, ProfilePhotoThumbnailUrl: null }));
    void dispatch(fetchMyProfileThunk());
    onDelete();
    closeModal();
  };

  const keepPhoto = () => {
    track(EVENTS.PRESS_SECONDARY_ACTION, {
      ...myProfile,
      entity: ENTITY.SECONDARY_ACTION,
      label: 'CANCEL - (Do Not) Delete Profile Image',
    });
    closeModal();
  };

  return {
    showDeleteModal: () => {
      track(EVENTS.PRESS_EDIT_PROFILE_IMAGE, {
        ...myProfile,
        entity: ENTITY.BUTTON,
        screen_name: ROUTES.CHANGE_PROFILE_IMAGE,
        label: 'VIEW - Delete Image Modal',
      });
      openModal({
        title: formatMessage(messages.title),
        description: formatMessage(messages.description),
        confirmLabel: formatMessage(messages.confirm),
        cancelLabel: formatMessage(messages.cancel),
        onConfirm: deletePhoto,
        onCancel: keepPhoto,
      });
    },
  };
}
