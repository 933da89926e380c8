import type { Reader } from '@/utils/parsing/schema';
import { describeError } from '@/utils/describeError';

import type { ErrorResponseBody } from '../records/error';
import { isErrorResponse, type ApiResponse } from './handleResponse';

type ErrorBody = Partial<ErrorResponseBody> & { error: string };

/**
 * For API functions whose callers handle rejections: never throws. Returns the parsed body of a successful response, an
 * object with an `error` for any other response, and `undefined` if there is none.
 */
export async function readBodyOrError<Data extends object>(
  request: Promise<ApiResponse>,
  read: Reader<Data>,
): Promise<(Data & { error?: undefined }) | ErrorBody | undefined> {
  const response = await request;
  const data = isErrorResponse(response) ? undefined : read(response.data);
  if (data) return data;

  console.warn('Request failed', describeError(response));
  if (!response.status) return undefined;
  const errorBody = (typeof response.data === 'object' ? response.data : undefined) as
    Partial<ErrorResponseBody> | undefined;
  return { ...errorBody, error: errorBody?.error || response.problem || 'unexpected_response' };
}
