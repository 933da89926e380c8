import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { useIsScreenInFront } from '@/navigation/currentRoute/useIsScreenInFront';
import { watchBackKey } from '@/platform/backKey';
import { watchPageEnd } from '@/platform/browser/pageEnd';
import { defineMessages } from '@/utils/defineMessages';

import { useConfirmationModal } from './ConfirmationModalProvider';

const messages = defineMessages({
  stay: { defaultMessage: 'Return to Finish', id: 'U7peHuFM' },
  leave: { defaultMessage: 'Leave', id: 'fnihsYMJ' },
});

type LeavingQuestion<Way> = {
  texts: Record<'title' | 'description', MessageDescriptor> & { stay?: MessageDescriptor };
  /** Whether something would be lost now. */
  hasDraft: () => boolean;
  /** Gets what the way out was called with, and nothing after the back key. */
  leave: (way?: Way) => void;
};

/** Gives the way out of a screen on which the member writes. They are asked first, also after the back key. */
export function useAskBeforeLeaving<Way>({ texts, hasDraft, leave }: LeavingQuestion<Way>) {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const isInFront = useIsScreenInFront();
  const isLeaving = useRef(false);

  const ask = (way?: Way) =>
    openModal({
      title: formatMessage(texts.title),
      description: formatMessage(texts.description),
      confirmLabel: formatMessage(texts.stay ?? messages.stay),
      cancelLabel: formatMessage(messages.leave),
      onConfirm: closeModal,
      onCancel: () => {
        closeModal();
        // In browsers, leaving is a step back too.
        isLeaving.current = true;
        leave(way);
      },
    });

  const holdBack = useEffectEvent(() => {
    const isHeld = !isLeaving.current && hasDraft();
    if (isHeld) ask();
    return isHeld;
  });
  useEffect(() => (isInFront ? watchBackKey(() => holdBack()) : undefined), [isInFront]);

  // Also from under another screen: the whole page goes.
  const wouldLose = useEffectEvent(() => !isLeaving.current && hasDraft());
  useEffect(() => watchPageEnd(() => wouldLose()), []);

  const latestWayOut = useRef<(way?: Way) => void>(leave);
  useEffect(() => {
    latestWayOut.current = (way) => (hasDraft() ? ask(way) : leave(way));
  });
  // The same function throughout: a header that holds it need not be drawn again at each letter.
  return useCallback((way?: Way) => latestWayOut.current(way), []);
}
