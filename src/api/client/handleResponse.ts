import type { ApiResponse as ClientResponse } from 'apisauce';

import type { Reader } from '@/utils/parsing/schema';
import { describeError } from '@/utils/describeError';

import type { ErrorResponseBody } from '../records/error';

export type ApiResponse<Body = unknown> = ClientResponse<Body, unknown>;

/**
 * "failed": the service has changed nothing. "unclear": the response was lost, and it may have made the change; only the
 * same request can find out. "correctable": the same, but the next request may differ, because it replaces this one.
 */
export type Outcome = 'failed' | 'unclear' | 'correctable';

/** The transport's error, with status and body of the response, but no headers or data of the request. */
export type RequestError = Error & {
  /** Absent without a response. */
  status?: number;
  data?: Partial<ErrorResponseBody>;
  /** The body is a web page, such as that of a captive portal, whatever the status says. */
  isWebPage?: boolean;
  /** Of a change. Absent if nothing was sent: earlier attempts are then as unclear as before. */
  outcome?: Outcome;
  config?: { method?: string; url?: string };
};

const isStatusRange400 = (status: number | null | undefined) => Number(status) >= 400;

/** Captive portals respond to every request with their own web page and a success status. Some begin with a script. */
const isWebPage = (body: unknown) => typeof body === 'string' && /^\s*</.test(body);

/** The service may also send an error with a success status. */
function isErrorBody(body: unknown) {
  const code = (body as Partial<ErrorResponseBody> | null)?.error;
  return typeof code === 'string' && code !== '';
}

export const isErrorResponse = ({ ok, status, data }: Pick<ApiResponse, 'ok' | 'status' | 'data'>) =>
  isStatusRange400(status) || !ok || isWebPage(data) || isErrorBody(data);

const isApiResponse = (failure: unknown): failure is ApiResponse =>
  typeof failure === 'object' && failure !== null && 'ok' in failure && 'problem' in failure;

/**
 * Converts failures to the errors that API functions throw. Also for callers that handle some rejections themselves.
 */
export function toRequestError(failure: unknown): RequestError {
  if (!isApiResponse(failure)) return failure instanceof Error ? failure : new Error(String(failure));

  const { originalError, problem, status, data, config } = failure;
  const error: RequestError = new Error(originalError?.message ?? problem ?? 'Request failed');
  if (originalError?.name) error.name = originalError.name;
  if (status) error.status = status;
  if (typeof data === 'object' && data) error.data = data;
  if (isWebPage(data)) error.isWebPage = true;
  if (config) error.config = { method: config.method, url: config.url };
  return error;
}

/** Returns the body of a successful response. Throws any other response as it is, for `toRequestError`. */
export function handleResponse(response: ApiResponse): unknown {
  if (isErrorResponse(response)) throw response;
  return response.data;
}

export function handleError(failure: unknown): never {
  console.warn('Request failed', describeError(failure));
  throw toRequestError(failure);
}

/** For API functions without a result: resolves on success, logs and throws any failure. */
export const checkResponse = (request: Promise<ApiResponse>): Promise<void> =>
  request.then((response) => void handleResponse(response)).catch(handleError);

/** For API functions with a result: returns the parsed body, and also fails if it can't be parsed. */
export const readResponse = <Data>(request: Promise<ApiResponse>, read: Reader<Data>): Promise<Data> =>
  request
    .then((response) => {
      const body = handleResponse(response) as Partial<ErrorResponseBody> | null | undefined;
      const data = read(body);
      if (data === undefined) throw new Error(body?.error_description ?? 'Unexpected response');
      return data;
    })
    .catch(handleError);
