import { useEffect, useEffectEvent, useId, useState } from 'react';

import { mayBeSaved, trackOutcome } from '@/api/client/trackOutcome';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { confirmPageUnload } from '@/platform/browser/pageUnload';
import type { DraftToSend } from '@/store/drafts/useSavedDraft';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';

type SendingForm<Result> = {
  /** The stored draft: `discard` deletes it once it is sent. */
  draft?: DraftToSend;
  /** Closes the form. Runs after success, unless the member has already left it. */
  leave: (result: Result) => void;
};

type Sending<Result> = {
  /** Must reject if it fails: unwrap thunks. */
  request: () => Promise<Result>;
  /** Both notify the member, on whatever screen they are by then. */
  onSent?: (result: Result) => void;
  /** Runs unless the form has to be sent again as it is. */
  onFailed?: (error: unknown) => void;
};

/** The last two: the request failed, but the form may have been saved. See `Outcome`. */
export type SendingStatus = 'idle' | 'sending' | 'sent' | 'unclear' | 'correctable';

export const isBusy = (status: SendingStatus) => status === 'sending' || status === 'sent';

const inFlight = new Map<string, Promise<unknown>>();

/**
 * Submits a form. The member needn't wait for it: only closing or reloading the browser's page would abort the request.
 * A form that is reopened while its draft is in flight has the status "sending".
 */
export function useSending<Result = unknown>({ draft, leave }: SendingForm<Result>) {
  const { sendSaveError } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const ownId = useId();
  const id = draft?.textId ?? ownId;
  const getSettled = () => mayBeSaved(id) || 'idle';
  // May end before the effect below runs: responses are also handled while React renders a form.
  const [earlier] = useState(() => inFlight.get(id));
  const [status, setStatus] = useState<SendingStatus>(() => (earlier ? 'sending' : getSettled()));

  const follow = (sending: Promise<unknown>) =>
    sending.then(
      (result) => {
        setStatus('sent');
        runWhenFocused(() => leave(result as Result));
      },
      () => setStatus(getSettled()),
    );
  const followEarlier = useEffectEvent(() => {
    if (earlier) void follow(earlier);
  });
  useEffect(() => followEarlier(), []);

  const send = ({ request, onSent, onFailed = () => sendSaveError() }: Sending<Result>) => {
    const deliver = async () => {
      const release = confirmPageUnload(() => true);
      try {
        const result = await trackOutcome([id], request);
        draft?.discard();
        onSent?.(result);
        return result;
      } catch (error) {
        if (mayBeSaved(id) === 'unclear') {
          runWhenFocused(
            () => sendSaveError(snackbarMessages.mayBeSaved),
            () => sendSaveError(snackbarMessages.checkFirst),
          );
        } else onFailed(error);
        throw error;
      } finally {
        release();
        inFlight.delete(id);
      }
    };
    setStatus('sending');
    const sending = deliver();
    inFlight.set(id, sending);
    return follow(sending);
  };

  return { status, send };
}
