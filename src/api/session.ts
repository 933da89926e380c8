import { configuration } from '@/platform/configuration';

import { authClient } from './client/authClient';
import { handleResponse, readBody, toRequestError } from './client/handleResponse';
import type { AuthToken } from './records/session';
import type { ErrorResponseBody } from './records/error';
import { INVALID_PASSWORD, INVALID_USERNAME } from './client/refusals';

const SCOPE = 'user:read_write';
const client_id = configuration.qv.clientID;

/** The message by which the sign-in form tells what was refused; nothing for any other refusal. */
export function readSignInRefusal(refusal: Partial<ErrorResponseBody> | null | undefined) {
  if (refusal?.error_data?.username) return INVALID_USERNAME;
  if (refusal?.error === 'invalid_grant') return INVALID_PASSWORD;
}

function failSignIn(failure: unknown): never {
  const error = toRequestError(failure);
  const message = readSignInRefusal(error.data);
  throw message ? new Error(message) : error;
}

export const requestToken = (username: string, password: string) =>
  authClient
    .post<AuthToken>('/auth/token', { username, password, grant_type: 'password', scope: SCOPE, client_id })
    .then(handleResponse)
    .catch(failSignIn);

export const renewToken = (refresh_token: string) =>
  readBody(authClient.post<AuthToken>('/auth/token', { refresh_token, grant_type: 'refresh_token', client_id }));

export const requestFederatedToken = (id_token: string) =>
  readBody(authClient.post<AuthToken>('/auth/federated', { id_token, scope: SCOPE, client_id }));
