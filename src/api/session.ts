import { configuration } from '@/platform/configuration';

import { authClient } from './client/authClient';
import { handleResponse, readResponse, toRequestError, type RequestError } from './client/handleResponse';
import { INVALID_PASSWORD, INVALID_USERNAME } from './client/errorResponses';
import { tokenResponse } from './records/session';

const SCOPE = 'user:read_write';
const client_id = configuration.qv.clientID;

/** Error message by which the sign-in form recognizes an unknown username or a wrong password, or `undefined`. */
export function getSignInError(errorBody: { error?: string; error_data?: Record<string, unknown> } | undefined) {
  if (errorBody?.error_data?.username) return INVALID_USERNAME;
  if (errorBody?.error === 'invalid_grant') return INVALID_PASSWORD;
}

function throwSignInError(failure: unknown): never {
  const error = toRequestError(failure);
  const message = getSignInError(error.data);
  throw message ? new Error(message) : error;
}

export const requestToken = (username: string, password: string) =>
  authClient
    .post('/auth/token', { username, password, grant_type: 'password', scope: SCOPE, client_id })
    .then((response) => tokenResponse(handleResponse(response)))
    .catch(throwSignInError);

export async function renewToken(refresh_token: string) {
  const request = authClient.post('/auth/token', { refresh_token, grant_type: 'refresh_token', client_id });
  const response = await readResponse(request, tokenResponse);
  // The service may omit the refresh token if the old one remains valid.
  return 'access_token' in response
    ? { ...response, refresh_token: response.refresh_token || refresh_token }
    : response;
}

const TRANSIENT_STATUSES = [408, 429];

/** Whether the service has rejected this session for good. Overload and captive portals don't count. */
export function isSessionRejected({ status = 0, data, isWebPage }: Partial<RequestError>): boolean {
  if (isWebPage || status >= 500 || TRANSIENT_STATUSES.includes(status)) return false;
  return status === 400 || status === 401 || Boolean(data?.error || data?.error_description);
}

export const requestFederatedToken = (id_token: string) =>
  readResponse(authClient.post('/auth/federated', { id_token, scope: SCOPE, client_id }), tokenResponse);
