import { useEffect, useEffectEvent, useState } from 'react';

import { getSessionId } from '@/api/client/apiClient';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { confirmPageUnload } from '@/platform/browser/pageUnload';
import { useSnackbar } from '@/store/messages/useSnackbar';

type SendingForm<Answer> = {
  /** What the member has written, where it is kept until the service has it. */
  draft?: { place: string; drop: () => void };
  /** Closes the form. Runs once the service has all, unless the member has left before. */
  leave: (answer: Answer) => void;
};

type Sending<Answer> = {
  request: () => Promise<Answer>;
  /** Both tell the member, wherever they are by then. */
  onSent: (answer: Answer) => void;
  onFailed?: (failure: unknown) => void;
};

const inFlight = new Map<string, Promise<unknown>>();

/**
 * Sends what a form holds. The member needn't wait for it: only the end of the browser's page would cut it short. Whoever
 * opens the form again meanwhile finds it busy with the same text.
 */
export function useSending<Answer = unknown>({ draft, leave }: SendingForm<Answer>) {
  const { sendFailure } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const [session] = useState(getSessionId);
  const place = draft && `${session} ${draft.place}`;
  const [status, setStatus] = useState<'idle' | 'sending' | 'sent'>(place && inFlight.has(place) ? 'sending' : 'idle');

  const follow = (sending: Promise<unknown>) =>
    sending.then(
      (answer) => {
        setStatus('sent');
        runWhenFocused(() => leave(answer as Answer));
      },
      () => setStatus('idle'),
    );
  const followEarlier = useEffectEvent(() => {
    const earlier = place && inFlight.get(place);
    if (earlier) void follow(earlier);
  });
  useEffect(() => followEarlier(), []);

  const send = ({ request, onSent, onFailed = () => sendFailure() }: Sending<Answer>) => {
    const deliver = async () => {
      const release = confirmPageUnload(() => true);
      try {
        const answer = await request();
        draft?.drop();
        onSent(answer);
        return answer;
      } catch (failure) {
        onFailed(failure);
        throw failure;
      } finally {
        release();
        if (place) inFlight.delete(place);
      }
    };
    setStatus('sending');
    const sending = deliver();
    if (place) inFlight.set(place, sending);
    return follow(sending);
  };

  return { status, send };
}
