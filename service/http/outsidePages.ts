import type { FastifyReply, FastifyRequest } from 'fastify';

import { OUTSIDE } from '../data/outside';

/**
 * Gives pages that aren't the service's own an address that opens. They stand beside the web site, but under the number
 * of this machine: links to "localhost" count as the service's own and open signed in.
 */
export async function replaceThirdPartyUrls({ protocol, host }: FastifyRequest, _: FastifyReply, answer: unknown) {
  const address = `${protocol}://${host.replace('localhost', '127.0.0.1')}/web`;
  return typeof answer === 'string' ? answer.replaceAll(OUTSIDE, address) : answer;
}
