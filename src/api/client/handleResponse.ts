import type { ApiResponse as ClientResponse } from 'apisauce';

import type { Reader } from '@/utils/answers/reading';
import { describeFailure } from '@/utils/describeFailure';

import type { ErrorResponseBody } from '../records/error';

export type ApiResponse<Body = unknown> = ClientResponse<Body, unknown>;

/** What a request fails with: the transport's error, the answer's status and record, and nothing that was sent. */
export type RequestError = Error & {
  /** Absent when no answer came. */
  status?: number;
  data?: Partial<ErrorResponseBody>;
  /** A network in between has answered in place of the service, whatever the status says. */
  isWebPage?: boolean;
  /** Whether the service may have made the change all the same. Undefined unless checked: see `sendAndCheck`. */
  isUnclear?: boolean;
  config?: { method?: string; url?: string };
};

const isStatusRange400 = (status: number | null | undefined) => Number(status) >= 400;

/** A network that wants to be signed in to answers every request with a page of its own, and calls it a success. */
const isWebPage = (body: unknown) => typeof body === 'string' && /^\s*<(!doctype|html)\b/i.test(body);

/** The service can refuse with a status of success too. */
function isRefusal(body: unknown) {
  const code = (body as Partial<ErrorResponseBody> | null)?.error;
  return typeof code === 'string' && code !== '';
}

export const isErrorResponse = ({ ok, status, data }: Pick<ApiResponse, 'ok' | 'status' | 'data'>) =>
  isStatusRange400(status) || !ok || isWebPage(data) || isRefusal(data);

const isApiResponse = (failure: unknown): failure is ApiResponse =>
  typeof failure === 'object' && failure !== null && 'ok' in failure && 'problem' in failure;

/** The error for whoever called an API function; also for handlers that deal with some refusals themselves. */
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

/** Gives the body of a successful answer; throws a refused or missing answer whole, for the next handler. */
export function handleResponse(response: ApiResponse): unknown {
  if (isErrorResponse(response)) throw response;
  return response.data;
}

export function handleError(failure: unknown): never {
  console.warn('Request failed', describeFailure(failure));
  throw toRequestError(failure);
}

/** The common ending of an API function: gives the body of a successful answer, logs and throws any failure. */
export const checkResponse = (request: Promise<ApiResponse>): Promise<void> =>
  request.then((response) => void handleResponse(response)).catch(handleError);

/** The same for an answer that is used: gives the record that it stands for, and fails when it holds none. */
export const readResponse = <Answer>(request: Promise<ApiResponse>, read: Reader<Answer>): Promise<Answer> =>
  request
    .then((response) => {
      const body = handleResponse(response) as Partial<ErrorResponseBody> | null | undefined;
      const answer = read(body);
      if (answer === undefined) throw new Error(body?.error_description ?? 'Unexpected response');
      return answer;
    })
    .catch(handleError);
