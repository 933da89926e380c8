import type { ApisauceInstance } from 'apisauce';

import { configuration } from '@/platform/configuration';
import { IS_DEV_API } from '@/platform/isDevApi';

import type { ApiResponse } from './handleResponse';

type Notice = { message: string; type?: 'error'; timeout?: number };

let notify: (notice: Notice) => void = () => {};

/** Messages are shown through the store, which injects `send` at start. */
export function provideNotices(send: (notice: Notice) => void) {
  notify = send;
}

export function describeFailedResponse({ status, data, config }: ApiResponse): Notice | undefined {
  const code = status || 200;
  if (code < 300) return undefined;
  const request = `${config?.method ?? 'unknown'} ${config?.url ?? 'unknown'}`;
  const description = (data as { error_description?: string } | null | undefined)?.error_description;
  return description
    ? { type: 'error', timeout: 10_000, message: `${code} ${description} on ${request}` }
    : { message: `Error ${code} on ${request}` };
}

export function addMonitors(client: Pick<ApisauceInstance, 'addMonitor'>) {
  if (!IS_DEV_API || configuration.isUiTest) return;
  client.addMonitor((response) => {
    const notice = describeFailedResponse(response);
    if (notice) notify(notice);
  });
}
