import { CanceledError, type AxiosError, type AxiosInstance } from 'axios';
import { createAuthRefresh } from 'axios-auth-refresh';

import type { RequestSession, SignedRequest } from './apiClient';

type Renewal = {
  /** Resolves with whether there is a new token. Never rejects. */
  renew: () => Promise<boolean>;
  /** The member has to sign in again. */
  endSession: () => void;
};

let provided: Renewal | undefined;

/** The session is kept in the store; how to renew it there is handed in at start. */
export function provideRenewal(renewal: Renewal | undefined) {
  provided = renewal;
}

const drop = () => new CanceledError('Request call failed');

/** One renewal for any number of requests answered with 401; each of them is then sent once more. */
export function renewOnRejection(transport: AxiosInstance, readSession: () => RequestSession) {
  let underWay: Promise<void> | undefined;

  const renew = async ({ renew, endSession }: Renewal) => {
    const { id } = readSession();
    if (await renew()) return;
    // After a sign-out in the meantime nothing is left to end.
    if (readSession().id === id) endSession();
    throw drop();
  };

  const onRejection = async ({ config }: AxiosError) => {
    const refused = (config as SignedRequest).session;
    const current = readSession();
    if (refused && refused.id !== current.id) throw drop();
    // Answered late: a renewal that was over by then has replaced the refused token.
    if (refused && refused.accessToken !== current.accessToken) return;

    underWay ??= renew(provided!).finally(() => {
      underWay = undefined;
    });
    await underWay;
  };

  createAuthRefresh(transport, onRejection, {
    shouldRefresh: ({ response }) => response?.status === 401 && provided !== undefined,
    // Its own rule would let all but the first refusal through to their callers.
    deduplicateRefresh: false,
  });
}
