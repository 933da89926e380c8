import { describeFailure } from '@/utils/describeFailure';

import type { ErrorResponseBody } from '../records/error';
import { isErrorResponse, type ApiResponse } from './handleResponse';

/**
 * The ending of an API function whose caller reads refusals: never throws. It gives the body of whatever answer came,
 * which has an `error` exactly when the request failed, and nothing when there was no answer.
 */
export async function readAnyBody<Body extends object>(
  request: Promise<ApiResponse<Body>>,
): Promise<Partial<Body & ErrorResponseBody> | undefined> {
  const response = await request;
  const body = ((typeof response.data === 'object' && response.data) || {}) as Partial<Body & ErrorResponseBody>;
  if (!isErrorResponse(response)) return body;

  console.warn('Request failed', describeFailure(response));
  if (!response.status) return undefined;
  return { ...body, error: body.error || response.problem || 'unexpected_answer' };
}
