import type { FastifyReply, FastifyRequest } from 'fastify';
import { setTimeout } from 'node:timers/promises';

import { pathOf } from './api';
import type { Switches } from './switches';

const matches = (pattern: string, path: string) =>
  new RegExp(
    `^${pattern
      .split('*')
      .map((text) => text.replace(/[.+?^${}()|[\]\\]/g, '\\$&'))
      .join('.*')}$`,
  ).test(path);

function consumePlanned({ planned }: Switches, method: string, path: string) {
  const response = planned.find(
    (one) =>
      one.times > 0 &&
      one.method.toUpperCase() === method &&
      (matches(one.path, path) || matches(one.path, path.replace(/^\/api/, ''))),
  );
  if (response) response.times -= 1;
  return response;
}

/** Sends the response that a test has planned, or none at all. Other requests are handled as usual. */
export const sendPlannedResponse = (switches: Switches) => async (request: FastifyRequest, reply: FastifyReply) => {
  const planned = consumePlanned(switches, request.method, pathOf(request));
  if (!planned) return;
  const { delay, noAnswer, noBody, status, body } = planned;
  if (delay) await setTimeout(delay, undefined, { ref: false });
  if (noAnswer) return reply.hijack();
  if (noBody) return reply.code(200).send();
  if (status === undefined && body === undefined) return;
  void reply.code(status ?? 200);
  // Already serialized, so that the API doesn't convert its fields.
  return typeof body === 'string'
    ? reply.send(body)
    : reply.type('application/json; charset=utf-8').send(JSON.stringify(body ?? {}));
};
