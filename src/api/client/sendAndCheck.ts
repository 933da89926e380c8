import { isOffline, watchConnection } from '@/platform/network';

import { createSessionGuard } from './apiClient';
import type { RequestError } from './handleResponse';
import { isClientError } from './errorResponses';

/**
 * Sends a change that isn't idempotent; for others use `retryOnce`. If the response is lost, the service may have made
 * the change anyway: `check` reads its records, and returns the result if they contain it. If that fails too, the outcome
 * in the error is "unclear".
 */
export async function sendAndCheck<Result>(
  send: () => Promise<Result>,
  check: () => Promise<Result | false | undefined>,
  isFinal: (error: RequestError) => boolean = isClientError,
): Promise<Result> {
  const checkSession = createSessionGuard('unclear');
  const wasOffline = isOffline();
  let hadConnection = false;
  const stopWatching = watchConnection((isConnected) => {
    hadConnection ||= isConnected;
  });
  try {
    const result = await send().finally(stopWatching);
    checkSession();
    return result;
  } catch (reason) {
    const error = reason as RequestError;
    // By the client, because the session ended before the request was sent, or with its rejection.
    const isCanceled = error.name === 'CanceledError' && !error.outcome;
    // Offline all the time: a moment of reception is enough to send the request, and to lose its response.
    const wasNeverOnline = !error.status && (await wasOffline) && !hadConnection && (await isOffline());
    if (isCanceled || wasNeverOnline) throw error;
    checkSession();
    const found = isFinal(error)
      ? undefined
      : await check().catch(() => {
          checkSession();
          throw Object.assign(error, { outcome: 'unclear' });
        });
    checkSession();
    if (found) return found;
    throw Object.assign(error, { outcome: 'failed' });
  }
}
