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

type LeavingQuestion<Way> = {
  texts: Record<'title' | 'description', MessageDescriptor> & { stay?: MessageDescriptor };
  /** Whether something would be lost now. */
  hasDraft: () => boolean;
  /** It is on its way to the service: whoever leaves loses nothing, unless the browser's page ends. */
  isSending?: boolean;
  /** Whether others may read already what the member gives up, although no answer came. */
  mayBePosted?: () => boolean;
  /** The member gives up what they have written. */
  discard?: () => void;
  /** Gets what the way out was called with, and nothing after the back key or a swipe. */
  leave: (way?: Way) => void;
};

/** Gives the way out of a screen on which the member writes. They are asked first, also after the back key or a swipe. */
export function useConfirmLeaving<Way>({
  texts,
  hasDraft,
  isSending = false,
  mayBePosted,
  discard,
  leave,
}: LeavingQuestion<Way>) {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const runWhileFocused = useRunWhileFocused();
  const isLeaving = useRef(false);

  const go = (way?: Way) => {
    // In browsers, leaving is a step back too, and a sheet takes its time to close.
    isLeaving.current = true;
    leave(way);
  };

  const ask = (way?: Way) =>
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
        go(way);
      },
    });

  const interceptBack = () => {
    const mustAsk = !isLeaving.current && !isSending && hasDraft();
    if (mustAsk) ask();
    return mustAsk;
  };
  useBackSwipe(interceptBack);
  const interceptBackKey = useEffectEvent(interceptBack);
  useEffect(() => runWhileFocused(() => watchBackKey(() => interceptBackKey())), [runWhileFocused]);

  // Also from under another screen: the whole page goes.
  const wouldLose = useEffectEvent(() => !isLeaving.current && hasDraft());
  useEffect(() => confirmPageUnload(() => wouldLose()), []);

  const latestWayOut = useRef<(way?: Way) => void>(leave);
  useEffect(() => {
    latestWayOut.current = (way) => (!isSending && hasDraft() ? ask(way) : go(way));
  });
  // The same function throughout: a header that holds it need not be drawn again at each letter.
  return useCallback((way?: Way) => latestWayOut.current(way), []);
}
