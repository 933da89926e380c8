import type { MessageDescriptor } from 'react-intl';

import { useAskBeforeLeaving } from '@/design-system/dialogs/useAskBeforeLeaving';
import { useSetNavigationHeaderOptions } from '@/design-system/forms/useSetNavigationHeaderOptions';

type ClosingQuestion = {
  /** Whether the member would lose something. */
  isChanged: boolean;
  /** It is on its way to the service. */
  isSending?: boolean;
  title: MessageDescriptor;
  description: MessageDescriptor;
  /** The member gives up what they have entered. */
  discard?: () => void;
  leave: () => void;
};

/** Gives a form's screen the header whose close button asks first, as the back key does. The screen holds the dialog. */
export function useAskBeforeClosing({ isChanged, isSending, title, description, discard, leave }: ClosingQuestion) {
  const close = useAskBeforeLeaving<void>({
    texts: { title, description },
    hasDraft: () => isChanged,
    isSending,
    discard,
    leave,
  });
  useSetNavigationHeaderOptions({ headerProps: { onPressClose: close } });
}
