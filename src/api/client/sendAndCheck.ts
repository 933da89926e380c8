import { isOffline, watchConnection } from '@/platform/network';

import { createSessionGuard } from './apiClient';
import type { RequestError } from './handleResponse';
import { isClientError } from './errorResponses';

/**
 * Sends a change that isn't idempotent; for others use `retryOnce`. If the response is lost, the service may have made
 * the change anyway: `check` reads its records, and returns the result if they contain it. If that fails too, the error
 * is marked `isUnclear`. Without a connection nothing is checked, and the error is marked `isUnsent`.
 */
export async function sendAndCheck<Result>(
  send: () => Promise<Result>,
  check: () => Promise<Result | false | undefined>,
  isFinal: (error: RequestError) => boolean = isClientError,
): Promise<Result> {
  const checkSession = createSessionGuard();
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
    // Offline all the time: a moment of reception is enough to send the request, and to lose its response.
    if (!error.status && (await wasOffline) && !hadConnection && (await isOffline())) error.isUnsent = true;
    checkSession();
    if (error.isUnsent || isFinal(error)) throw error;
    const result = await check().catch(() => {
      checkSession();
      throw Object.assign(error, { isUnclear: true });
    });
    checkSession();
    if (result) return result;
    throw Object.assign(error, { isUnclear: false });
  }
}
