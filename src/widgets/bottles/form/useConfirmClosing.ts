import type { MessageDescriptor } from 'react-intl';

import { useConfirmLeaving } from '@/design-system/dialogs/useConfirmLeaving';
import { useSetNavigationHeaderOptions } from '@/design-system/forms/useSetNavigationHeaderOptions';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { useAppDispatch } from '@/store/store';

type ClosingQuestion = {
  isChanged: boolean;
  isSending?: boolean;
  title: MessageDescriptor;
  description: MessageDescriptor;
  /** Replaces the description if the form may have been saved already, because its request got no response. */
  mayBeSaved?: MessageDescriptor | false;
  discard?: () => void;
  leave: () => void;
};

/** Sets a header whose close button asks before losing changes, like the back key. The screen provides the dialog. */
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
      // The description tells the member to check their bottles.
      if (mayBeSaved) void dispatch(fetchBottlesThunk());
    },
    leave,
  });
  useSetNavigationHeaderOptions({ headerProps: { onPressClose: close } });
}
