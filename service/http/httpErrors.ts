import type { FastifyError } from 'fastify';
import { hasZodFastifySchemaValidationErrors } from 'fastify-type-provider-zod';

import type { ErrorResponseBody } from '@/api/records/error';

/** Handlers throw it to reject a request: it becomes the response. */
export class HttpError extends Error {
  constructor(
    readonly statusCode: number,
    readonly body: ErrorResponseBody,
  ) {
    super(body.error_description ?? body.error);
  }
}

export const notFound = (what = 'Not found.') => new HttpError(404, { error: 'not_found', error_description: what });

/** Forms show each text below the field that it is keyed by. */
export const fieldErrors = (texts: Record<string, string>): ErrorResponseBody => ({
  error: 'bad_request',
  error_description: Object.entries(texts)
    .map(([param, msg]) => `${param}: ${msg}`)
    .join('; '),
  error_data: Object.fromEntries(Object.entries(texts).map(([param, msg]) => [param, { param, msg }])),
});

export const badRequest = (texts: Record<string, string>) => new HttpError(400, fieldErrors(texts));

export function orNotFound<Row>(row: Row | undefined, what?: string): Row {
  if (row === undefined) throw notFound(what);
  return row;
}

/** Matches Zod's default messages, which are meant for developers. */
const FOR_DEVELOPERS = /^(Invalid|Too (big|small)|Unrecognized)/;

const toMember = (text: string) => (FOR_DEVELOPERS.test(text) ? 'Please check this entry.' : text);

/** The innermost field of a validation path: "BottleCost" of "/imports/0/BottleCost". */
const fieldOf = (path: string) => path.split('/').findLast((part) => part !== '' && !/^\d+$/.test(part));

export function toHttpError(error: FastifyError) {
  if (error instanceof HttpError) return error;
  if (hasZodFastifySchemaValidationErrors(error)) {
    const texts = error.validation.map(({ instancePath, message = 'Invalid' }): [string, string] => [
      fieldOf(instancePath) ?? error.validationContext ?? 'request',
      message,
    ]);
    const { error_description } = fieldErrors(Object.fromEntries(texts));
    const shown = Object.fromEntries(texts.map(([field, text]) => [field, toMember(text)]));
    return new HttpError(400, { ...fieldErrors(shown), error_description });
  }
  const status = error.statusCode ?? 500;
  return new HttpError(status, {
    error: status < 500 ? 'bad_request' : 'server_error',
    error_description: error.message,
  });
}
