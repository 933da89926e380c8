import type { FastifyRequest } from 'fastify';

import { badRequest } from './httpErrors';

/** Whether a text is URL-encoded. "100%" and "50%ab" aren't. */
function isEncoded(text: string) {
  try {
    const decoded = decodeURIComponent(text);
    return decoded !== text && encodeURIComponent(decoded) === text;
  } catch {
    return false;
  }
}

/** Rejects path and query parameters that were encoded twice: they arrive here decoded once. */
export async function rejectDoubleEncoding({ params, query }: FastifyRequest) {
  const values = Object.entries({ ...(params as object), ...(query as object) });
  const [name] = values.find(([, value]) => typeof value === 'string' && isEncoded(value)) ?? [];
  if (name !== undefined) throw badRequest({ [name]: 'This value is encoded twice.' });
}
