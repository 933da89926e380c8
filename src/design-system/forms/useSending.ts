import { useEffect, useEffectEvent, useState } from 'react';

import { getSessionId } from '@/api/client/apiClient';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { confirmPageUnload } from '@/platform/browser/pageUnload';
import { useSnackbar } from '@/store/messages/useSnackbar';

type SendingForm<Result> = {
  /** The stored draft: `discard` deletes it once it is sent. */
  draft?: { key: string; discard: () => void };
  /** Closes the form. Runs after success, unless the member has already left it. */
  leave: (result: Result) => void;
};

type Sending<Result> = {
  request: () => Promise<Result>;
  /** Both notify the member, on whatever screen they are by then. */
  onSent: (result: Result) => void;
  onFailed?: (error: unknown) => void;
};

const inFlight = new Map<string, Promise<unknown>>();

/**
 * Submits a form. The member needn't wait for it: only closing or reloading the browser's page would abort the request.
 * A form that is reopened while its draft is in flight has the status "sending".
 */
export function useSending<Result = unknown>({ draft, leave }: SendingForm<Result>) {
  const { sendSaveError } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const [session] = useState(getSessionId);
  const key = draft && `${session} ${draft.key}`;
  const [status, setStatus] = useState<'idle' | 'sending' | 'sent'>(key && inFlight.has(key) ? 'sending' : 'idle');

  const follow = (sending: Promise<unknown>) =>
    sending.then(
      (result) => {
        setStatus('sent');
        runWhenFocused(() => leave(result as Result));
      },
      () => setStatus('idle'),
    );
  const followEarlier = useEffectEvent(() => {
    const earlier = key && inFlight.get(key);
    if (earlier) void follow(earlier);
  });
  useEffect(() => followEarlier(), []);

  const send = ({ request, onSent, onFailed = () => sendSaveError() }: Sending<Result>) => {
    const deliver = async () => {
      const release = confirmPageUnload(() => true);
      try {
        const result = await request();
        draft?.discard();
        onSent(result);
        return result;
      } catch (error) {
        onFailed(error);
        throw error;
      } finally {
        release();
        if (key) inFlight.delete(key);
      }
    };
    setStatus('sending');
    const sending = deliver();
    if (key) inFlight.set(key, sending);
    return follow(sending);
  };

  return { status, send };
}
