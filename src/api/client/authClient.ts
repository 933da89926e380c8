import { create, type ApisauceInstance } from 'apisauce';

import { configuration } from '@/platform/configuration';
import { requestHeaders } from '@/platform/requestHeaders';

import { addMonitors } from './addMonitors';
import { REQUEST_TIMEOUT_MS } from './apiClient';
import { getDeviceHeader } from './deviceHeader';

async function createAuthClient() {
  const client = create({
    baseURL: configuration.qv.apiBaseURI,
    timeout: REQUEST_TIMEOUT_MS,
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/x-www-form-urlencoded',
      ...requestHeaders,
      ...(await getDeviceHeader()),
    },
  });
  addMonitors(client);
  return client;
}

let created: Promise<ApisauceInstance> | undefined;

/** For token requests: form-encoded, without a bearer token, and never delayed by a renewal. */
export const authClient = {
  async post<Body>(path: string, form: Record<string, string>) {
    created ??= createAuthClient();
    return (await created).post<Body, unknown>(path, form);
  },
};
