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

/** How checks begin that have no text of their own: they tell a developer what was sent in place of what. */
const FOR_DEVELOPERS = /^(Invalid|Too (big|small)|Unrecognized)/;

const toMember = (text: string) => (FOR_DEVELOPERS.test(text) ? 'Please check this entry.' : text);

/** The innermost field that a check is about: "BottleCost" of "/imports/0/BottleCost". */
const fieldOf = (path: string) => path.split('/').findLast((part) => part !== '' && !/^\d+$/.test(part));

/** What the client is told of an error: of a refusal, of a request that breaks its rules, or of a fault in here. */
export function toRefusal(error: FastifyError) {
  if (error instanceof Refusal) return error;
  if (hasZodFastifySchemaValidationErrors(error)) {
    const texts = error.validation.map(({ instancePath, message = 'Invalid' }): [string, string] => [
      fieldOf(instancePath) ?? error.validationContext ?? 'request',
      message,
    ]);
    const { error_description } = refusedFields(Object.fromEntries(texts));
    const shown = Object.fromEntries(texts.map(([field, text]) => [field, toMember(text)]));
    return new Refusal(400, { ...refusedFields(shown), error_description });
  }
  const status = error.statusCode ?? 500;
  return new Refusal(status, {
    error: status < 500 ? 'bad_request' : 'server_error',
    error_description: error.message,
  });
}
