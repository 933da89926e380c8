import type { FastifyInstance, FastifyRequest } from 'fastify';

import { HttpError } from './httpErrors';

const MAX_BODY_BYTES = 5 * 1024 * 1024;

const rejectLarge = (body: Buffer) => {
  if (body.length > MAX_BODY_BYTES) {
    throw new HttpError(413, { error: 'payload_too_large', error_description: 'Payload too large.' });
  }
};

/** For requests that the member can't correct in a form: `what` is for developers. */
export const malformed = (what: string) => new HttpError(400, { error: 'bad_request', error_description: what });

/** Parses JSON, forms and uploads. Handlers get an upload as `FormData`. */
export function readBodies(app: FastifyInstance) {
  // Clients send this content type without a body too.
  app.addContentTypeParser('application/json', { parseAs: 'buffer' }, async (_: unknown, body: Buffer) => {
    rejectLarge(body);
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
      rejectLarge(body);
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

/** Magic bytes of JPEG, PNG, GIF, WebP and HEIF files. */
const PICTURE = /^(\xff\xd8\xff|\x89PNG|GIF8|RIFF.{4}WEBP|.{4}ftyp(hei|hev|mif|avif))/s;

async function readPicture(file: FormDataEntryValue, name: string) {
  if (typeof file === 'string') throw malformed(`"${name}" of the upload is a text, not a file.`);
  const data = Buffer.from(await file.arrayBuffer());
  if (!PICTURE.test(data.toString('latin1', 0, 12))) throw malformed(`The file "${name}" is no picture.`);
  return { type: file.type, data };
}

export const uploadedPictures = (form: FormData, name: string) =>
  Promise.all(form.getAll(name).map((file) => readPicture(file, name)));

export async function uploadedPicture(body: unknown, name: string) {
  const [picture] = body instanceof FormData ? await uploadedPictures(body, name) : [];
  if (!picture) throw malformed(`The upload has no file "${name}".`);
  return picture;
}
