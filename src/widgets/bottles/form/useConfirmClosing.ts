import type { MessageDescriptor } from 'react-intl';

import { useConfirmLeaving } from '@/design-system/dialogs/useConfirmLeaving';
import type { SendingStatus } from '@/design-system/forms/useSending';
import { useSetNavigationHeaderOptions } from '@/design-system/forms/useSetNavigationHeaderOptions';

type ClosingQuestion = {
  isChanged: boolean;
  status?: SendingStatus;
  title: MessageDescriptor;
  description: MessageDescriptor;
  discard?: () => void;
  leave: () => void;
};

/** Sets a header whose close button asks before losing changes, like the back key. The screen provides the dialog. */
export function useConfirmClosing({ isChanged, title, description, ...question }: ClosingQuestion) {
  const close = useConfirmLeaving<void>({ texts: { title, description }, hasDraft: () => isChanged, ...question });
  useSetNavigationHeaderOptions({ headerProps: { onPressClose: close } });
}
