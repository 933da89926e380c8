import type { FastifyReply, FastifyRequest } from 'fastify';
import { z } from 'zod';

import { id, type Resource } from '../http/api';

/** The app requests the link's target as JSON; browsers are redirected to the web page. */
const respond = (request: FastifyRequest, reply: FastifyReply, path: string) =>
  request.headers.accept?.includes('application/json') ? { url: `quorvel://${path}` } : reply.redirect(`/web/${path}`);

const PAGES = { wine: 'm/wines', note: 'm/notes', profile: 'forward/user/view' } as const;

/** Links that members share. */
export const sharedLinks: Resource = (api) => {
  for (const [kind, page] of Object.entries(PAGES)) {
    api.get(`/${kind}/:id`, { schema: { params: z.strictObject({ id }) } }, async (request, reply) =>
      respond(request, reply, `${page}/${request.params.id}`),
    );
  }
};

const shortPath = z.string().regex(/^[\w-][\w./-]*$/);

/** Short links in mails: `/s/activity` opens the activity feed. */
export const shortLinks: Resource = (api) => {
  api.get('/*', { schema: { params: z.strictObject({ '*': shortPath }) } }, async (request, reply) =>
    respond(request, reply, `forward/${request.params['*']}`),
  );
};
