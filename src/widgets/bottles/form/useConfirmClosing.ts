import type { MessageDescriptor } from 'react-intl';

import { useConfirmLeaving } from '@/design-system/dialogs/useConfirmLeaving';
import { useSetNavigationHeaderOptions } from '@/design-system/forms/useSetNavigationHeaderOptions';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { useAppDispatch } from '@/store/store';

type ClosingQuestion = {
  /** Whether the member would lose something. */
  isChanged: boolean;
  /** It is on its way to the service. */
  isSending?: boolean;
  title: MessageDescriptor;
  description: MessageDescriptor;
  /** Replaces the description while the service may have saved the form although no response came. */
  mayBeSaved?: MessageDescriptor | false;
  /** The member gives up what they have entered. */
  discard?: () => void;
  leave: () => void;
};

/** Gives a form's screen the header whose close button asks first, as the back key does. The screen holds the dialog. */
export function useConfirmClosing({
  isChanged,
  isSending,
  title,
  description,
  mayBeSaved = false,
  discard,
  leave,
}: ClosingQuestion) {
  const dispatch = useAppDispatch();
  const close = useConfirmLeaving<void>({
    texts: { title, description: mayBeSaved || description },
    hasDraft: () => isChanged || !!mayBeSaved,
    isSending,
    discard() {
      discard?.();
      // The member is told to look there.
      if (mayBeSaved) void dispatch(fetchBottlesThunk());
    },
    leave,
  });
  useSetNavigationHeaderOptions({ headerProps: { onPressClose: close } });
}
