import { values } from '@/utils/parsing/schema';

import { fieldError, type ErrorResponseBody } from '../records/error';
import type { RequestError } from './handleResponse';

/** Error messages by which screens recognize certain rejections. */
export const INVALID_USERNAME = 'Invalid username';
export const INVALID_PASSWORD = 'Invalid password';
export const EMAIL_IN_USE = 'Email is in use';
export const NO_USER_WITH_EMAIL = 'No user exists with email';
export const INVALID_EMAIL = 'Invalid email';
export const USERNAME_IN_USE = 'Username is in use';

/** These two are also what the service sends in `error_description`. */
export const USER_NOT_ACCEPTING_NOTES = 'The user is not currently accepting comments on this tasting note.';
export const PAYLOAD_TOO_LARGE = 'Payload too large.';

export const HTTP_CONTENT_TOO_LARGE = 413;

/** Whether the service certainly changed nothing. After other failures, such as a timeout, that is unknown. */
export const isClientError = ({ status = 0 }: { status?: number }) => status >= 400 && status < 500;

const readFieldErrors = values(fieldError);

/** Field and message of each rejected input; a rejection that names no field is under "root". */
export function parseErrorResponse(body?: Partial<ErrorResponseBody> | null): [field: string, message: string][] {
  if (!body?.error) return [];
  // Skips fields without a message: marking them wouldn't show what is wrong.
  const fieldErrors = body.error === 'bad_request' && readFieldErrors(body.error_data);
  if (fieldErrors && fieldErrors.length) return fieldErrors.map(({ param, msg }) => [param, msg]);
  return [['root', 'Sorry, there was an issue processing your request!']];
}

/** Splits a rejection into messages for the form's fields and the number of all others. */
export function splitFieldErrors<Field extends string>(body: Partial<ErrorResponseBody>, fields: readonly Field[]) {
  const fieldErrors = parseErrorResponse(body);
  const placed = fieldErrors.filter(([field]) => fields.some((own) => own === field));
  return {
    errors: Object.fromEntries(placed) as Partial<Record<Field, string>>,
    // A rejection without an `error` has no entries, but still needs a message.
    unplaced: fieldErrors.length ? fieldErrors.length - placed.length : 1,
  };
}

/** Makes deletions idempotent: an earlier attempt may have succeeded although its response was lost. */
export function ignoreNotFound(error: RequestError): undefined {
  if (error.status !== 404 || error.data?.error !== 'not_found') throw error;
}
