import { values } from '@/utils/answers/reading';

import { rejection, type ErrorResponseBody } from '../records/error';
import type { RequestError } from './handleResponse';

/** Messages by which screens tell certain refusals of the service apart. */
export const INVALID_USERNAME = 'Invalid username';
export const INVALID_PASSWORD = 'Invalid password';
export const EMAIL_IN_USE = 'Email is in use';
export const NO_USER_WITH_EMAIL = 'No user exists with email';
export const INVALID_EMAIL = 'Invalid email';
export const USERNAME_IN_USE = 'Username is in use';

/** These two are also the service's own words in `error_description`. */
export const USER_NOT_ACCEPTING_NOTES = 'The user is not currently accepting comments on this tasting note.';
export const PAYLOAD_TOO_LARGE = 'Payload too large.';

export const HTTP_CONTENT_TOO_LARGE = 413;

/** Whether nothing was changed for sure. Anything else, such as a time-out on the way, leaves open what the service did. */
export const isRefused = ({ status = 0 }: { status?: number }) => status >= 400 && status < 500;

const readRejections = values(rejection);

/** Field and message of each rejected input; a refusal that names no field stands under "root". */
export function parseErrorResponse(body?: Partial<ErrorResponseBody> | null): [field: string, message: string][] {
  if (!body?.error) return [];
  // Skips fields without a message: marking them wouldn't show what is wrong.
  const rejections = body.error === 'bad_request' && readRejections(body.error_data);
  if (rejections && rejections.length) return rejections.map(({ param, msg }) => [param, msg]);
  return [['root', 'Sorry, there was an issue processing your request!']];
}

/** Sorts what the service refused: the messages for fields of a form, and how many there are about anything else. */
export function splitRefusals<Field extends string>(body: Partial<ErrorResponseBody>, fields: readonly Field[]) {
  const refusals = parseErrorResponse(body);
  const placed = refusals.filter(([field]) => fields.some((own) => own === field));
  return {
    errors: Object.fromEntries(placed) as Partial<Record<Field, string>>,
    // A refusal without a word is one too.
    unplaced: refusals.length ? refusals.length - placed.length : 1,
  };
}

/** For deletions: an earlier one may have worked although its answer got lost. */
export function ignoreNotFound(failure: RequestError): undefined {
  if (failure.status !== 404 || failure.data?.error !== 'not_found') throw failure;
}
