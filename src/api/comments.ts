import { describeFailure } from '@/utils/describeFailure';

import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { handleResponse, toRequestError } from './client/handleResponse';
import { path } from './client/path';
import type { ErrorResponseBody } from './records/error';
import { USER_NOT_ACCEPTING_NOTES } from './client/refusals';

/** Only the one refusal that members understand keeps a message. */
function failComment(failure: unknown): never {
  console.warn('Comment request failed', describeFailure(failure));
  const error = toRequestError(failure);
  const refusal = error.data as ErrorResponseBody | undefined;
  error.message = refusal?.error_description === USER_NOT_ACCEPTING_NOTES ? USER_NOT_ACCEPTING_NOTES : '';
  throw error;
}

export const addComment = (iWine: number, iNote: number, comment: string) =>
  apiOrFixtureClient
    .post<{ data?: { comment?: { iComment?: number } } } | undefined>(path`/wines/${iWine}/notes/${iNote}/comment`, {
      comment,
      helpful: 0,
    })
    .then(handleResponse)
    .catch(failComment);

export const deleteComment = (iWine: number, iNote: number, iComment: number) =>
  apiOrFixtureClient
    .delete<unknown>(path`/wines/${iWine}/notes/${iNote}/comment/${iComment}`)
    .then(handleResponse)
    .catch(failComment);
