import { useEffect, useEffectEvent, useState } from 'react';

import { getSessionId } from '@/api/client/apiClient';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { confirmPageUnload } from '@/platform/browser/pageUnload';
import { useSnackbar } from '@/store/messages/useSnackbar';

type SendingForm<Answer> = {
  /** The stored draft: `place` is its key, `drop` deletes it once it is sent. */
  draft?: { place: string; drop: () => void };
  /** Closes the form. Runs after success, unless the member has already left it. */
  leave: (answer: Answer) => void;
};

type Sending<Answer> = {
  request: () => Promise<Answer>;
  /** Both notify the member, on whatever screen they are by then. */
  onSent: (answer: Answer) => void;
  onFailed?: (failure: unknown) => void;
};

const inFlight = new Map<string, Promise<unknown>>();

/**
 * Submits a form. The member needn't wait for it: only closing or reloading the browser's page would abort the request.
 * A form that is reopened while its draft is in flight has the status "sending".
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
