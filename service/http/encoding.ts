import type { FastifyRequest } from 'fastify';

import { badRequest } from './refusals';

/** Whether a text is what encoding another one gives. "100%" and "50%ab" are texts of their own. */
function isEncoded(text: string) {
  try {
    const decoded = decodeURIComponent(text);
    return decoded !== text && encodeURIComponent(decoded) === text;
  } catch {
    return false;
  }
}

/** Values of the address arrive here decoded once. */
export async function refuseDoubleEncoding({ params, query }: FastifyRequest) {
  const values = Object.entries({ ...(params as object), ...(query as object) });
  const [name] = values.find(([, value]) => typeof value === 'string' && isEncoded(value)) ?? [];
  if (name !== undefined) throw badRequest({ [name]: 'This value is encoded twice.' });
}
