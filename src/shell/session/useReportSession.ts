import { isAnyOf } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { sendMessage } from '@/store/messages/sendMessage';
import { sessionEnded, type SessionEnd } from '@/store/session/sessionLifecycle';
import { checkTransitionTokenThunk } from '@/store/session/sessionThunks';
import { listeners } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  loginAgain: { id: 'QxOhZHrA', defaultMessage: 'Please try logging in again.' },
  clockIsWrong: {
    defaultMessage: "Your device's date and time seem to be wrong. Please correct them, then log in again.",
    id: 'WeqEkLe6',
  },
});

/** Members who have to sign in repeatedly need to read the message only once. */
const MESSAGE_INTERVAL_MS = 20_000;

/** Shows and tracks the end of a session, depending on its trigger. Also tracks the session transition at start. */
export function useReportSession() {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const lastMessageAt = useRef(-Infinity);

  const reportEnd = useEffectEvent(({ trigger, isClockWrong }: SessionEnd) => {
    if (trigger === 'request') {
      // `Math.abs`, since the member may have set the clock back, as the message asks.
      if (Math.abs(Date.now() - lastMessageAt.current) < MESSAGE_INTERVAL_MS) return;
      lastMessageAt.current = Date.now();
    }
    if (isClockWrong) sendMessage({ type: 'error', timeout: 10_000, message: formatMessage(messages.clockIsWrong) });
    else if (trigger === 'request') sendMessage({ type: 'error', message: formatMessage(messages.loginAgain) });
    if (trigger === 'signIn') return;
    track(EVENTS.REFRESH_TOKEN_FAILED, {
      category: CATEGORIES.NETWORK,
      action: ACTIONS.GET_ACCESS_TOKEN,
      entity: ENTITY.HTTP_CLIENT,
      type: trigger === 'start' ? 'refresh on app start' : 'instance refresh',
    });
  });

  const reportTransition = useEffectEvent(() =>
    track(EVENTS.COMPLETE_SESSION_TRANSITION, { action: ACTIONS.COMPLETE, entity: ENTITY.SESSION_TRANSITION }),
  );

  useEffect(() => {
    const stopEnds = listeners.startListening({
      actionCreator: sessionEnded,
      effect: ({ payload }) => reportEnd(payload),
    });
    const stopTransitions = listeners.startListening({
      matcher: isAnyOf(checkTransitionTokenThunk.fulfilled, checkTransitionTokenThunk.rejected),
      effect: () => reportTransition(),
    });
    return () => {
      stopEnds();
      stopTransitions();
    };
  }, []);
}
