import type { FastifyReply, FastifyRequest } from 'fastify';

import { OUTSIDE } from '../data/outside';

/**
 * Replaces the placeholder host of third-party pages with a URL that works: the local web site, but at 127.0.0.1,
 * because links to "localhost" count as the service's own and open signed in.
 */
export async function replaceThirdPartyUrls({ protocol, host }: FastifyRequest, _: FastifyReply, payload: unknown) {
  const url = `${protocol}://${host.replace('localhost', '127.0.0.1')}/web`;
  return typeof payload === 'string' ? payload.replaceAll(OUTSIDE, url) : payload;
}
