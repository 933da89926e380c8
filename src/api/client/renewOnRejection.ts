import { CanceledError, type AxiosError, type AxiosInstance } from 'axios';
import { createAuthRefresh } from 'axios-auth-refresh';

import type { RequestSession, SignedRequest } from './apiClient';

/** Resolves with whether there is a new token; without one the session is over. Never rejects. */
type RenewSession = () => Promise<boolean>;

let renewSession: RenewSession | undefined;
let renewedAt = 0;

/** The session is kept in the store; how to renew it there is handed in at start. */
export function provideRenewal(renewal: RenewSession | undefined) {
  renewSession = renewal;
  renewedAt = 0;
}

const createCancellation = () => new CanceledError('Request call failed');

/** A new token triggers requests: where the service refuses them too, renewing right away would loop. */
const RENEWAL_INTERVAL_MS = 60_000;

/** One renewal for any number of requests answered with 401; each of them is then sent once more. */
export function renewOnRejection(transport: AxiosInstance, readSession: () => RequestSession) {
  let pendingRenewal: Promise<void> | undefined;

  const renew = async () => {
    if (!(await renewSession?.())) throw createCancellation();
    renewedAt = Date.now();
  };

  const onRejection = async (failure: AxiosError) => {
    const refused = (failure.config as SignedRequest).session;
    const current = readSession();
    if (refused && refused.id !== current.id) throw createCancellation();
    // A late response: the refused token has already been renewed.
    if (refused && refused.accessToken !== current.accessToken) return;

    // The device's clock may have been set back since.
    if (Math.abs(Date.now() - renewedAt) < RENEWAL_INTERVAL_MS) throw failure;
    pendingRenewal ??= renew().finally(() => {
      pendingRenewal = undefined;
    });
    await pendingRenewal;
  };

  createAuthRefresh(transport, onRejection, {
    shouldRefresh: ({ response }) => response?.status === 401 && renewSession !== undefined,
    // Its own rule would let all but the first refusal through to their callers.
    deduplicateRefresh: false,
  });
}
