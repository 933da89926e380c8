import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { watchBackKey } from '@/platform/backKey';
import { useBackSwipe } from '@/platform/backSwipe';
import { confirmPageUnload } from '@/platform/browser/pageUnload';
import { defineMessages } from '@/utils/defineMessages';

import { useConfirmationModal } from './ConfirmationModalProvider';

const messages = defineMessages({
  stay: { defaultMessage: 'Return to Finish', id: 'U7peHuFM' },
  leave: { defaultMessage: 'Leave', id: 'fnihsYMJ' },
  mayBePosted: {
    defaultMessage: 'This may have been posted already. If it was, you can still take it back after you leave.',
    id: '8yEPnpk3',
  },
});

type LeavingQuestion<Target> = {
  texts: Record<'title' | 'description', MessageDescriptor> & { stay?: MessageDescriptor };
  /** Whether leaving now would lose something. */
  hasDraft: () => boolean;
  /** The request is in flight: leaving loses nothing, unless the browser's page is closed or reloaded. */
  isSending?: boolean;
  /** Whether the draft may have been posted already, because its request got no response. */
  mayBePosted?: () => boolean;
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
  isSending = false,
  mayBePosted,
  discard,
  leave,
}: LeavingQuestion<Target>) {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const runWhileFocused = useRunWhileFocused();
  const isLeaving = useRef(false);

  const go = (target?: Target) => {
    // Don't ask again: in browsers leaving triggers the back handler too, and a sheet takes a while to close.
    isLeaving.current = true;
    leave(target);
  };

  const confirm = (target?: Target) =>
    openModal({
      title: formatMessage(texts.title),
      description: mayBePosted?.()
        ? `${formatMessage(texts.description)} ${formatMessage(messages.mayBePosted)}`
        : formatMessage(texts.description),
      confirmLabel: formatMessage(texts.stay ?? messages.stay),
      cancelLabel: formatMessage(messages.leave),
      onConfirm: closeModal,
      onCancel: () => {
        closeModal();
        discard?.();
        go(target);
      },
    });

  const interceptBack = () => {
    const mustConfirm = !isLeaving.current && !isSending && hasDraft();
    if (mustConfirm) confirm();
    return mustConfirm;
  };
  useBackSwipe(interceptBack);
  const interceptBackKey = useEffectEvent(interceptBack);
  useEffect(() => runWhileFocused(() => watchBackKey(() => interceptBackKey())), [runWhileFocused]);

  // Even while another screen covers this one: closing or reloading the page loses this draft too.
  const hasUnsavedChanges = useEffectEvent(() => !isLeaving.current && hasDraft());
  useEffect(() => confirmPageUnload(() => hasUnsavedChanges()), []);

  const latestLeave = useRef<(target?: Target) => void>(leave);
  useEffect(() => {
    latestLeave.current = (target) => (!isSending && hasDraft() ? confirm(target) : go(target));
  });
  // Stable, so that a header with it doesn't re-render at each keystroke.
  return useCallback((target?: Target) => latestLeave.current(target), []);
}
