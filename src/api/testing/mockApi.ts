import axios, { AxiosError, AxiosHeaders, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { apiClient } from '../client/apiClient';

export type SentRequest = {
  /** Method and path, as "get /my/profile". */
  request: string;
  query: unknown;
  body: unknown;
  headers: Record<string, unknown>;
  timeout: number | undefined;
};

/** Without `status` the connection is lost, with `hangs` no response ever arrives. */
export type MockResponse = { status?: number; body?: unknown; hangs?: boolean };

let currentHandler: (sent: SentRequest) => MockResponse | Promise<MockResponse> = () => ({});
let requests: SentRequest[] = [];

async function transport(config: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const sent: SentRequest = {
    request: `${config.method} ${config.url}`,
    query: config.params,
    body: config.data,
    headers: AxiosHeaders.from(config.headers).toJSON(),
    timeout: config.timeout,
  };
  requests.push(sent);
  const { status, body, hangs } = await currentHandler(sent);
  if (hangs) {
    // Without a timeout the request would wait forever, as on a device.
    await new Promise((resolve) => {
      if (config.timeout) setTimeout(resolve, config.timeout);
      config.signal?.addEventListener?.('abort', resolve);
    });
    throw new AxiosError(`timeout of ${config.timeout}ms exceeded`, 'ECONNABORTED', config);
  }
  if (!status) throw new AxiosError('Network Error', 'ERR_NETWORK', config);

  const data = config.responseType === 'text' && typeof body === 'object' ? JSON.stringify(body) : body;
  const response: AxiosResponse = { status, statusText: '', data, headers: {}, config };
  if (status < 300) return response;
  const { error_description: reason = '' } = (data ?? {}) as { error_description?: string };
  const message = `Request failed with status code ${status} ${reason}`.trim();
  throw new AxiosError(message, 'ERR_BAD_REQUEST', config, null, response);
}

/** Mocks the responses to both clients. Returns the list of requests, which grows as they are sent. */
export function mockApi(handler: typeof currentHandler) {
  currentHandler = handler;
  requests = [];
  apiClient.axiosInstance.defaults.adapter = transport;
  // The client for token requests is created lazily, from these defaults.
  axios.defaults.adapter = transport;
  return requests;
}

/** Independent of the computer's speed: only promises settle between ticks. */
const MAX_TICKS = 1000;
/** The real one, also in tests with fake timers. */
const { nextTick } = process;

/** Returns a function that responds to a request by its index, so that the test controls the order. */
export function respondManually() {
  const waiting: ((response: MockResponse) => void)[] = [];
  const sent = mockApi(() => new Promise((resolve) => waiting.push(resolve)));
  return async (index: number, response: MockResponse) => {
    // Ticks delay Jest's timeout: without a limit, the test would never end.
    for (let tick = 0; !waiting[index] && tick < MAX_TICKS; tick++) await new Promise(nextTick);
    if (!waiting[index]) {
      const all = sent.map(({ request }) => request).join(', ');
      throw new Error(`Request ${index} was not sent. All requests: [${all}]`);
    }
    waiting[index]({ status: 200, ...response });
  };
}
