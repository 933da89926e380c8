import { CanceledError, type AxiosError, type AxiosInstance } from 'axios';
import { createAuthRefresh } from 'axios-auth-refresh';

import type { RequestSession, SignedRequest } from './apiClient';

/** Resolves to whether there is a new token. Never rejects. */
type RenewSession = () => Promise<boolean>;

let renewSession: RenewSession | undefined;
let renewedAt = 0;

/** Avoids an import cycle with the store, which renews sessions. Without a renewal, callers get the 401 responses. */
export function provideRenewal(renewal: RenewSession | undefined) {
  renewSession = renewal;
  renewedAt = 0;
}

const createCancellation = () => new CanceledError('Request call failed');

/** A new token triggers requests: if the service rejects those too, renewing immediately would loop. */
const RENEWAL_INTERVAL_MS = 60_000;

/** Renews the session once for any number of 401 responses, and retries each of their requests once. */
export function renewOnRejection(transport: AxiosInstance, readSession: () => RequestSession) {
  let pendingRenewal: Promise<void> | undefined;

  const renew = async () => {
    if (!(await renewSession?.())) throw createCancellation();
    renewedAt = Date.now();
  };

  const onRejection = async (error: AxiosError) => {
    const rejectedSession = (error.config as SignedRequest).session;
    const current = readSession();
    if (rejectedSession && rejectedSession.id !== current.id) throw createCancellation();
    // A late response: the rejected token has already been renewed.
    if (rejectedSession && rejectedSession.accessToken !== current.accessToken) return;

    // `Math.abs`, since the device's clock may have been set back.
    if (Math.abs(Date.now() - renewedAt) < RENEWAL_INTERVAL_MS) throw error;
    pendingRenewal ??= renew().finally(() => {
      pendingRenewal = undefined;
    });
    await pendingRenewal;
  };

  createAuthRefresh(transport, onRejection, {
    shouldRefresh: ({ response }) => response?.status === 401 && renewSession !== undefined,
    // The library's own deduplication would pass all but the first rejection on to their callers.
    deduplicateRefresh: false,
  });
}
