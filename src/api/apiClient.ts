import { create } from 'apisauce';
import type { InternalAxiosRequestConfig } from 'axios';
import type { AxiosAuthRefreshRequestConfig } from 'axios-auth-refresh';

import { configuration } from '@/platform/configuration';
import { requestHeaders } from '@/platform/requestHeaders';

import { addMonitors } from './addMonitors';

export const REQUEST_TIMEOUT_MS = 30_000;

/** Options of one request; with `skipAuthRefresh` a 401 answer reaches the caller as it is. */
export type RequestOptions = AxiosAuthRefreshRequestConfig;

/** Set on a request whose `Authorization` this client wrote, so that a resend takes the token of its own moment. */
type SignedRequest = InternalAxiosRequestConfig & { isSigned?: boolean };

let readAccessToken: () => string | undefined = () => undefined;

/** The session lies in a floor above, which hands in how to read it. */
export function provideAccessToken(read: () => string | undefined) {
  readAccessToken = read;
}

function sign(request: SignedRequest) {
  if (request.headers.has('Authorization') && !request.isSigned) return request;
  const token = readAccessToken();
  if (token) request.headers.set('Authorization', `Bearer ${token}`);
  else request.headers.delete('Authorization');
  request.isSigned = true;
  return request;
}

/** Carries every request but the token requests. It never throws: see `handleResponse`. */
export const apiClient = create({
  baseURL: configuration.qv.apiBaseURI,
  timeout: REQUEST_TIMEOUT_MS,
  headers: { Accept: 'application/json', 'Content-Type': 'application/json', ...requestHeaders },
});

apiClient.axiosInstance.interceptors.request.use(sign);
addMonitors(apiClient);
