import type { FastifyReply, FastifyRequest } from 'fastify';

import { SEARCH_HEADERS } from '../responses/wineSearch';

/** CORS: allows requests from any origin, and lets the app read the search headers. */
export async function allowCors(request: FastifyRequest, reply: FastifyReply) {
  reply.headers({
    'Access-Control-Allow-Origin': request.headers.origin ?? '*',
    'Access-Control-Allow-Credentials': 'true',
    'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, PATCH, DELETE',
    'Access-Control-Allow-Headers': 'authorization, content-type, accept, accept-language, device, api-key, user-agent',
    'Access-Control-Expose-Headers': Object.keys(SEARCH_HEADERS).join(', '),
    Vary: 'Origin',
  });
  if (request.method === 'OPTIONS') return reply.code(204).send();
}
