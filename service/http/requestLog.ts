import type { FastifyInstance, FastifyRequest } from 'fastify';

import { pathOf } from './api';
import type { LoggedRequest, Switches } from './switches';

const MAX_REQUESTS = 2000;

const describeUpload = (form: FormData) =>
  [...form].map(([name, value]) =>
    typeof value === 'string' ? { name, value } : { name, file: value.name, type: value.type, size: value.size },
  );

export function logRequests(app: FastifyInstance, switches: Switches) {
  const entries = new WeakMap<FastifyRequest, LoggedRequest>();

  app.addHook('onRequest', async (request) => {
    const { requests } = switches;
    const { method, query, headers } = request;
    const order = (requests.at(-1)?.order ?? 0) + 1;
    const entry = { order, time: new Date().toISOString(), method, path: pathOf(request), query, headers };
    entries.set(request, entry);
    requests.push(entry);
    if (requests.length > MAX_REQUESTS) requests.shift();
  });

  app.addHook('preValidation', async (request) => {
    const entry = entries.get(request);
    if (entry) entry.body = request.body instanceof FormData ? describeUpload(request.body) : request.body;
  });
}
