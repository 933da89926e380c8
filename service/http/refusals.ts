import type { FastifyError } from 'fastify';
import { hasZodFastifySchemaValidationErrors } from 'fastify-type-provider-zod';

import type { ErrorResponseBody } from '@/api/records/error';

/** Thrown by a handler, it becomes the answer. */
export class Refusal extends Error {
  constructor(
    readonly statusCode: number,
    readonly body: ErrorResponseBody,
  ) {
    super(body.error_description ?? body.error);
  }
}

export const notFound = (what = 'Not found.') => new Refusal(404, { error: 'not_found', error_description: what });

/** The form shows each text under the field that the request names so. */
export const refusedFields = (texts: Record<string, string>): ErrorResponseBody => ({
  error: 'bad_request',
  error_description: Object.entries(texts)
    .map(([param, msg]) => `${param}: ${msg}`)
    .join('; '),
  error_data: Object.fromEntries(Object.entries(texts).map(([param, msg]) => [param, { param, msg }])),
});

export const badRequest = (texts: Record<string, string>) => new Refusal(400, refusedFields(texts));

export function orNotFound<Row>(row: Row | undefined, what?: string): Row {
  if (row === undefined) throw notFound(what);
  return row;
}

/** What the client is told of an error: of a refusal, of a request that breaks its rules, or of a fault in here. */
export function toRefusal(error: FastifyError) {
  if (error instanceof Refusal) return error;
  if (hasZodFastifySchemaValidationErrors(error)) {
    const texts = error.validation.map(({ instancePath, message = 'Invalid' }) => [
      instancePath.split('/')[1] || (error.validationContext ?? 'request'),
      message,
    ]);
    return badRequest(Object.fromEntries(texts));
  }
  const status = error.statusCode ?? 500;
  return new Refusal(status, {
    error: status < 500 ? 'bad_request' : 'server_error',
    error_description: error.message,
  });
}
