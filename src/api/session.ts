import { configuration } from '@/platform/configuration';

import { authClient } from './client/authClient';
import { handleResponse, readBody, toRequestError, type ApiResponse } from './client/handleResponse';
import type { AuthToken } from './records/session';
import type { ErrorResponseBody } from './records/error';
import { INVALID_PASSWORD, INVALID_USERNAME } from './client/refusals';

const SCOPE = 'user:read_write';
const client_id = configuration.qv.clientID;

function failSignIn(failure: unknown): never {
  const refusal = (failure as Partial<ApiResponse>).data as ErrorResponseBody | null | undefined;
  if (refusal?.error_data?.username) throw new Error(INVALID_USERNAME);
  if (refusal?.error === 'invalid_grant') throw new Error(INVALID_PASSWORD);
  throw toRequestError(failure);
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
