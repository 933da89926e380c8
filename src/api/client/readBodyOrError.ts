import type { Reader } from '@/utils/answers/reading';
import { describeFailure } from '@/utils/describeFailure';

import type { ErrorResponseBody } from '../records/error';
import { isErrorResponse, type ApiResponse } from './handleResponse';

type Refusal = Partial<ErrorResponseBody> & { error: string };

/**
 * The ending of an API function whose caller reads refusals: never throws. It gives the record of a successful answer,
 * the refusal, which has an `error`, of any other, and nothing when there was no answer.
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
