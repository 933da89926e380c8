import { describeError } from '@/utils/describeError';

import { apiClient, type RequestOptions } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { handleResponse, readResponse, toRequestError } from './client/handleResponse';
import { path } from './client/path';
import { ignoreNotFound, USER_NOT_ACCEPTING_NOTES } from './client/errorResponses';
import { retryOnce } from './client/retryOnce';
import { addedComment, notePage } from './records/note';

/** Clears the message, except for the one rejection that members understand. */
function throwCommentError(failure: unknown): never {
  console.warn('Comment request failed', describeError(failure));
  const error = toRequestError(failure);
  error.message = error.data?.error_description === USER_NOT_ACCEPTING_NOTES ? USER_NOT_ACCEPTING_NOTES : '';
  throw error;
}

export const addComment = (iWine: number, iNote: number, comment: string) =>
  apiOrFixtureClient
    .post(path`/wines/${iWine}/notes/${iNote}/comment`, { comment, helpful: 0 })
    .then((response) => addedComment(handleResponse(response))?.data?.comment?.iComment)
    .catch(throwCommentError);

export const deleteComment = (iWine: number, iNote: number, iComment: number) =>
  retryOnce(`comment ${iComment}`, () =>
    apiOrFixtureClient
      .delete(path`/wines/${iWine}/notes/${iNote}/comment/${iComment}`)
      .then(handleResponse)
      .catch(throwCommentError)
      .catch(ignoreNotFound),
  );

export type UserCommentsQuery = { userId: number; limit: number; offset: number; query?: string };

/** Notes with that member's comments on them. `limit`, `offset` and `Rows` count comments. */
export const fetchUserComments = (
  { userId, limit, offset, query = '' }: UserCommentsQuery,
  options?: Pick<RequestOptions, 'signal'>,
) =>
  readResponse(
    apiClient.get('/search/notes/comments', { iCommentUser: userId, limit, offset, q: query }, options),
    notePage,
  );
