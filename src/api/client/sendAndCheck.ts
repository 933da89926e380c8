import { isOffline } from '@/platform/network';

import { createSessionGuard } from './apiClient';
import type { RequestError } from './handleResponse';
import { isRefused } from './refusals';

/**
 * Sends a change that isn't idempotent; for others use `retryOnce`. If the response is lost, the service may have made
 * the change anyway: `check` reads its records, and returns the result if they contain it. If that fails too, the error
 * is marked `isUnclear`. Without a connection nothing is checked, and the error is marked `isUnsent`.
 */
export async function sendAndCheck<Result>(
  send: () => Promise<Result>,
  check: () => Promise<Result | false | undefined>,
  isFinal: (failure: RequestError) => boolean = isRefused,
): Promise<Result> {
  const checkSession = createSessionGuard();
  const wasOffline = isOffline();
  try {
    const result = await send();
    checkSession();
    return result;
  } catch (reason) {
    const failure = reason as RequestError;
    // Offline at the end too: devices report with a delay that the connection is back.
    if (!failure.status && (await wasOffline) && (await isOffline())) failure.isUnsent = true;
    checkSession();
    if (failure.isUnsent || isFinal(failure)) throw failure;
    const result = await check().catch(() => {
      checkSession();
      throw Object.assign(failure, { isUnclear: true });
    });
    checkSession();
    if (result) return result;
    throw Object.assign(failure, { isUnclear: false });
  }
}
