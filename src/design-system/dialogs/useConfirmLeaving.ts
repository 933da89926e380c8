import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { watchBackKey } from '@/platform/backKey';
import { useBackSwipe } from '@/platform/backSwipe';
import { confirmPageUnload } from '@/platform/browser/pageUnload';
import { defineMessages } from '@/utils/defineMessages';

import type { SendingStatus } from '../forms/useSending';
import { useConfirmationModal } from './ConfirmationModalProvider';

const messages = defineMessages({
  stay: { defaultMessage: 'Return to Finish', id: 'U7peHuFM' },
  leave: { defaultMessage: 'Leave', id: 'fnihsYMJ' },
  mayBeSaved: {
    defaultMessage:
      'This may have been saved already. If not, it will be lost. Please check before you enter it again.',
    id: 'a8fCvW2g',
  },
});

type LeavingQuestion<Target> = {
  texts: Record<'title' | 'description', MessageDescriptor> & { stay?: MessageDescriptor };
  /** Whether leaving now would lose something. */
  hasDraft: () => boolean;
  /** Of the form's request. While it is in flight, leaving loses nothing. */
  status?: SendingStatus;
  /** Runs when the member discards the draft. */
  discard?: () => void;
  /** Receives the argument of the returned function, and nothing after the back key or a swipe. */
  leave: (target?: Target) => void;
};

/**
 * Returns the function that leaves a screen with a form. If there is a draft, the member has to confirm first, also
 * after the back key or a swipe.
 */
export function useConfirmLeaving<Target>({
  texts,
  hasDraft,
  status = 'idle',
  discard,
  leave,
}: LeavingQuestion<Target>) {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const runWhileFocused = useRunWhileFocused();
  const isLeaving = useRef(false);
  const isUnclear = status === 'unclear' || status === 'correctable';

  const go = (target?: Target) => {
    // Don't ask again: in browsers leaving triggers the back handler too, and a sheet takes a while to close.
    isLeaving.current = true;
    leave(target);
  };

  const confirm = (target?: Target) =>
    openModal({
      title: formatMessage(texts.title),
      description: formatMessage(isUnclear ? messages.mayBeSaved : texts.description),
      confirmLabel: formatMessage(texts.stay ?? messages.stay),
      cancelLabel: formatMessage(messages.leave),
      onConfirm: closeModal,
      onCancel: () => {
        closeModal();
        discard?.();
        go(target);
      },
    });

  const mustConfirm = () => isUnclear || (status === 'idle' && hasDraft());
  const interceptBack = () => {
    const isBlocked = !isLeaving.current && mustConfirm();
    if (isBlocked) confirm();
    return isBlocked;
  };
  useBackSwipe(interceptBack);
  const interceptBackKey = useEffectEvent(interceptBack);
  useEffect(() => runWhileFocused(() => watchBackKey(() => interceptBackKey())), [runWhileFocused]);

  // Even while another screen covers this one: closing or reloading the page loses this draft too.
  const hasUnsavedChanges = useEffectEvent(() => !isLeaving.current && mustConfirm());
  useEffect(() => confirmPageUnload(() => hasUnsavedChanges()), []);

  const latestLeave = useRef<(target?: Target) => void>(leave);
  useEffect(() => {
    latestLeave.current = (target) => (mustConfirm() ? confirm(target) : go(target));
  });
  // Stable, so that a header with it doesn't re-render at each keystroke.
  return useCallback((target?: Target) => latestLeave.current(target), []);
}
