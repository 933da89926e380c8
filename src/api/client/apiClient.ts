import { create } from 'apisauce';
import { CanceledError, type InternalAxiosRequestConfig } from 'axios';
import type { AxiosAuthRefreshRequestConfig } from 'axios-auth-refresh';

import { configuration } from '@/platform/configuration';
import { requestHeaders } from '@/platform/requestHeaders';

import { addMonitors } from './addMonitors';
import type { Outcome } from './handleResponse';
import { renewOnRejection } from './renewOnRejection';

export const REQUEST_TIMEOUT_MS = 30_000;

/** With `skipAuthRefresh`, a 401 response reaches the caller without renewing the session. */
export type RequestOptions = AxiosAuthRefreshRequestConfig;

export const asUpload: RequestOptions = { headers: { 'Content-Type': 'multipart/form-data' } };

export type RequestSession = {
  /** Changes with each sign-out and each change of member, but not when the token is renewed. */
  id: string;
  accessToken: string | undefined;
};

/** `initialSessionId` is the id of the session in which the request was made, `session` the one that signed it. */
export type SignedRequest = InternalAxiosRequestConfig & { initialSessionId?: string; session?: RequestSession };

let readSession = (): RequestSession => ({ id: '', accessToken: undefined });

/** Avoids an import cycle: the store, which contains the session, imports this module. */
export function provideSession(read: typeof readSession) {
  readSession = read;
}

/** Compare with an earlier result to detect a change of session. */
export const getSessionId = () => readSession().id;

/**
 * Returns a check that throws once the current session has ended: what follows would run as the next member. `outcome`
 * is that of a change which has been sent by then.
 */
export function createSessionGuard(outcome?: Outcome) {
  const session = getSessionId();
  return () => {
    if (getSessionId() !== session) throw Object.assign(new CanceledError('The session has ended'), { outcome });
  };
}

/** Runs when the request is sent, so that one that waited for a renewal gets the new token. */
function sign(request: SignedRequest) {
  if (request.headers.has('Authorization') && !request.session) return request;
  const session = readSession();
  // Another member may have signed in since, and the request would be sent as theirs.
  if (request.initialSessionId !== session.id) throw new CanceledError('The session has ended');
  if (session.accessToken) request.headers.set('Authorization', `Bearer ${session.accessToken}`);
  request.session = session;
  return request;
}

/** For requests to the API, except token requests. Never throws: see `handleResponse`. */
export const apiClient = create({
  baseURL: configuration.qv.apiBaseURI,
  timeout: REQUEST_TIMEOUT_MS,
  headers: { Accept: 'application/json', 'Content-Type': 'application/json', ...requestHeaders },
  // By default spaces are encoded as "+", which means a space in form data only.
  paramsSerializer: { encode: encodeURIComponent },
});

apiClient.addRequestTransform((request) => Object.assign(request, { initialSessionId: getSessionId() }));
apiClient.axiosInstance.interceptors.request.use(sign);
if (!configuration.qv.useFixtures) renewOnRejection(apiClient.axiosInstance, () => readSession());
addMonitors(apiClient);
