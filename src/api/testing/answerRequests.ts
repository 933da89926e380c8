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

/** `status` absent stands for a lost connection, `hangs` for an answer that never comes. */
export type Answer = { status?: number; body?: unknown; hangs?: boolean };

let answerNow: (sent: SentRequest) => Answer | Promise<Answer> = () => ({});
let sentRequests: SentRequest[] = [];

async function transport(config: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const sent: SentRequest = {
    request: `${config.method} ${config.url}`,
    query: config.params,
    body: config.data,
    headers: AxiosHeaders.from(config.headers).toJSON(),
    timeout: config.timeout,
  };
  sentRequests.push(sent);
  const { status, body, hangs } = await answerNow(sent);
  if (hangs) {
    // Without a time-out the request would wait for ever, as it would on a device.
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
  throw new AxiosError(`Request failed with status code ${status}`, 'ERR_BAD_REQUEST', config, null, response);
}

/** Lets a test answer the requests of both clients in place of the service; returns the list of what is sent. */
export function answerRequests(answer: typeof answerNow) {
  answerNow = answer;
  sentRequests = [];
  apiClient.axiosInstance.defaults.adapter = transport;
  // The client of the token requests is made at its first use, from these defaults.
  axios.defaults.adapter = transport;
  return sentRequests;
}

/** Answers requests in the order in which the test wants, by their index. */
export function respondManually() {
  const waiting: ((answer: Answer) => void)[] = [];
  answerRequests(() => new Promise((resolve) => waiting.push(resolve)));
  return async (index: number, answer: Answer) => {
    while (!waiting[index]) await new Promise(process.nextTick);
    waiting[index]({ status: 200, ...answer });
  };
}
