import { create } from 'apisauce';
import { CanceledError, type InternalAxiosRequestConfig } from 'axios';
import type { AxiosAuthRefreshRequestConfig } from 'axios-auth-refresh';

import { configuration } from '@/platform/configuration';
import { requestHeaders } from '@/platform/requestHeaders';

import { addMonitors } from './addMonitors';
import { renewOnRejection } from './renewOnRejection';

export const REQUEST_TIMEOUT_MS = 30_000;

/** Options of one request; with `skipAuthRefresh` a 401 answer reaches the caller as it is. */
export type RequestOptions = AxiosAuthRefreshRequestConfig;

/** For a body with files. */
export const asUpload: RequestOptions = { headers: { 'Content-Type': 'multipart/form-data' } };

export type RequestSession = {
  /** Another one after each sign-out and each change of the member, the same after a renewal. */
  id: string;
  accessToken: string | undefined;
};

/** What this client notes on a request: in which session it was made, and with which it was signed. */
export type SignedRequest = InternalAxiosRequestConfig & { madeIn?: string; session?: RequestSession };

let readSession = (): RequestSession => ({ id: '', accessToken: undefined });

/** The session is kept in the store, which imports this module: at start it hands in how to read the session. */
export function provideSession(read: typeof readSession) {
  readSession = read;
}

/** Tells whether two moments belong to the same member's session. */
export const getSessionId = () => readSession().id;

/** Gives a check that fails once the session of now has ended: the next step would be made in the next member's name. */
export function createSessionGuard() {
  const session = getSessionId();
  return () => {
    if (getSessionId() !== session) throw new CanceledError('The session has ended');
  };
}

/** Runs as a request leaves, so one that has waited for a renewal takes the new token. */
function sign(request: SignedRequest) {
  if (request.headers.has('Authorization') && !request.session) return request;
  const session = readSession();
  // By now somebody else may have signed in, in whose name it would go out.
  if (request.madeIn !== session.id) throw new CanceledError('The session has ended');
  if (session.accessToken) request.headers.set('Authorization', `Bearer ${session.accessToken}`);
  request.session = session;
  return request;
}

/** Carries every request but the token requests. It never throws: see `handleResponse`. */
export const apiClient = create({
  baseURL: configuration.qv.apiBaseURI,
  timeout: REQUEST_TIMEOUT_MS,
  headers: { Accept: 'application/json', 'Content-Type': 'application/json', ...requestHeaders },
  // By itself the client writes a blank as "+", which only forms mean by it.
  paramsSerializer: { encode: encodeURIComponent },
});

apiClient.addRequestTransform((request) => Object.assign(request, { madeIn: getSessionId() }));
apiClient.axiosInstance.interceptors.request.use(sign);
if (!configuration.qv.useFixtures) renewOnRejection(apiClient.axiosInstance, () => readSession());
addMonitors(apiClient);
