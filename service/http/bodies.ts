import type { FastifyInstance, FastifyRequest } from 'fastify';

import { Refusal } from './refusals';

const LARGEST_BODY = 5 * 1024 * 1024;

const refuseLarge = (body: Buffer) => {
  if (body.length > LARGEST_BODY) {
    throw new Refusal(413, { error: 'payload_too_large', error_description: 'Payload too large.' });
  }
};

const malformed = (what: string) => new Refusal(400, { error: 'bad_request', error_description: what });

/** JSON, forms and uploads; an upload arrives in the handler as `FormData`. */
export function readBodies(app: FastifyInstance) {
  // Clients send the type also where they send no body.
  app.addContentTypeParser('application/json', { parseAs: 'buffer' }, async (_: unknown, body: Buffer) => {
    refuseLarge(body);
    if (body.length === 0) return undefined;
    try {
      return JSON.parse(body.toString());
    } catch {
      throw malformed('The body is not JSON.');
    }
  });

  app.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'buffer' },
    async (_: unknown, body: Buffer) => Object.fromEntries(new URLSearchParams(body.toString())),
  );

  app.addContentTypeParser(
    'multipart/form-data',
    { parseAs: 'buffer' },
    async (request: FastifyRequest, body: Buffer) => {
      refuseLarge(body);
      const type = request.headers['content-type'] ?? '';
      if (!/boundary=/i.test(type)) throw malformed('The upload names no boundary.');
      try {
        return await new Response(new Uint8Array(body), { headers: { 'content-type': type } }).formData();
      } catch {
        throw malformed('The upload can’t be read.');
      }
    },
  );
}

/** The named file of an upload. */
export async function uploadedFile(body: unknown, name: string) {
  const file = body instanceof FormData ? body.get(name) : null;
  if (file === null || typeof file === 'string') throw malformed(`The upload has no file "${name}".`);
  return { type: file.type, data: Buffer.from(await file.arrayBuffer()) };
}
