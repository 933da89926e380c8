import type { Reader } from '@/utils/answers/reading';
import { describeFailure } from '@/utils/describeFailure';

import type { ErrorResponseBody } from '../records/error';
import { isErrorResponse, type ApiResponse } from './handleResponse';

type Refusal = Partial<ErrorResponseBody> & { error: string };

/**
 * For API functions whose callers handle refusals: never throws. Returns the parsed body of a successful response, an
 * object with an `error` for any other response, and `undefined` if there is none.
 */
export async function readBodyOrError<Answer extends object>(
  request: Promise<ApiResponse>,
  read: Reader<Answer>,
): Promise<(Answer & { error?: undefined }) | Refusal | undefined> {
  const response = await request;
  const answer = isErrorResponse(response) ? undefined : read(response.data);
  if (answer) return answer;

  console.warn('Request failed', describeFailure(response));
  if (!response.status) return undefined;
  const refusal = (typeof response.data === 'object' ? response.data : undefined) as
    Partial<ErrorResponseBody> | undefined;
  return { ...refusal, error: refusal?.error || response.problem || 'unexpected_answer' };
}
