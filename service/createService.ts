import Fastify, { type FastifyError, type FastifyReply, type FastifyRequest } from 'fastify';
import {
  hasZodFastifySchemaValidationErrors,
  validatorCompiler,
  type ZodTypeProvider,
} from 'fastify-type-provider-zod';
import { setTimeout } from 'node:timers/promises';

import { fillStore } from './data/startingData';
import type { Resource } from './http/api';
import { serveApp } from './http/appFiles';
import { requireToken } from './http/authorisation';
import { readBodies } from './http/bodies';
import { Refusal, refusedFields } from './http/refusals';
import { defaultSwitches, takePlanned, type Switches } from './http/switches';
import { account } from './resources/account';
import { activity } from './resources/activity';
import { bottles } from './resources/bottles';
import { bulkImports } from './resources/bulkImports';
import { cellarChat } from './resources/cellarChat';
import { charts } from './resources/charts';
import { collection } from './resources/collection';
import { comments } from './resources/comments';
import { connections } from './resources/connections';
import { consumption } from './resources/consumption';
import { devices } from './resources/devices';
import { images } from './resources/images';
import { insights } from './resources/insights';
import { labelCaptures } from './resources/labelCaptures';
import { sharedLinks, shortLinks } from './resources/links';
import { members } from './resources/members';
import { messaging } from './resources/messaging';
import { notes } from './resources/notes';
import { profile } from './resources/profile';
import { purchases } from './resources/purchases';
import { recommendations } from './resources/recommendations';
import { referenceLists } from './resources/referenceLists';
import { session } from './resources/session';
import { settings } from './resources/settings';
import { standin } from './resources/standin';
import { support } from './resources/support';
import { website } from './resources/website';
import { wineOpinions } from './resources/wineOpinions';
import { wines } from './resources/wines';
import { wineSearch } from './resources/wineSearch';
import { createStore } from './store/store';

export type ServiceOptions = {
  /** The day on which the starting data begins, "yyyy-MM-dd"; today if left out. */
  today?: string;
  /** How many bottles the built-in member has. */
  bottles?: number;
  /** Folder of an exported app, served wherever the service has no path of its own. */
  app?: string;
  /** Told of every request that the service refused. */
  report?: (line: string) => void;
};

/** The endpoints below `/api`. */
const API: Resource[] = [
  session,
  account,
  profile,
  wines,
  wineOpinions,
  notes,
  comments,
  collection,
  bottles,
  consumption,
  purchases,
  charts,
  referenceLists,
  wineSearch,
  labelCaptures,
  members,
  connections,
  activity,
  recommendations,
  settings,
  devices,
  bulkImports,
  insights,
  cellarChat,
  support,
];

/** The other hosts that the app talks to, each below a prefix of its own. */
const HOSTS: Record<string, Resource> = {
  '/images': images,
  '/messaging': messaging,
  '/s': shortLinks,
  '/share': sharedLinks,
  '/standin': standin,
  '/web': website,
};

const KEPT_REQUESTS = 2000;

/**
 * A stand-in for the service's REST API: it keeps records, and works every answer out from them. It starts in-process
 * too: `await createService().listen({ port: 0 })` gives its address.
 */
export function createService({
  today,
  bottles: wantedBottles,
  app: appFolder,
  report = console.error,
}: ServiceOptions = {}) {
  const store = createStore(today);
  const switches = defaultSwitches();
  fillStore(store, { bottles: wantedBottles });

  const app = Fastify({ exposeHeadRoutes: false, forceCloseConnections: true, bodyLimit: 100 * 1024 * 1024 });
  app.setValidatorCompiler(validatorCompiler);
  app.decorateRequest('viewer');
  readBodies(app);

  app.addHook('onRequest', allowBrowsers);
  app.addHook('preValidation', async (request, reply) => {
    const path = request.url.replace(/\?.*/, '');
    if (path.startsWith('/standin') || !isOwnPath(path)) return;
    logRequest(switches, request, path);
    // A redirect carries a whole address, encoded parts included.
    if (!path.startsWith('/web/')) refuseDoubleEncoding(request);
    return answerAsPlanned(switches, request, reply, path);
  });

  app.setErrorHandler((error: FastifyError, request, reply) => {
    const refusal = toRefusal(error);
    const { statusCode, body } = refusal;
    if (statusCode !== 401) report(`${statusCode} ${request.method} ${request.url} ${body.error_description ?? ''}`);
    if (statusCode >= 500) report(error.stack ?? error.message);
    return reply.code(statusCode).send(body);
  });

  void app.register(
    async (api) => {
      api.addHook('onRequest', requireToken(store));
      api.setNotFoundHandler(async (request, reply) => {
        report(`501 ${request.method} ${request.url} is no endpoint of the API`);
        return reply.code(501).send({ error: 'not_implemented' });
      });
      for (const resource of API) resource(api.withTypeProvider<ZodTypeProvider>(), { store, switches });
    },
    { prefix: '/api' },
  );
  for (const [prefix, resource] of Object.entries(HOSTS)) {
    void app.register(async (host) => resource(host.withTypeProvider<ZodTypeProvider>(), { store, switches }), {
      prefix,
    });
  }
  if (appFolder !== undefined) app.setNotFoundHandler(serveApp(appFolder));

  return app;
}

const isOwnPath = (path: string) => /^\/(api|web|messaging|images|share|s)(\/|$)/.test(path);

async function allowBrowsers(request: FastifyRequest, reply: FastifyReply) {
  reply.headers({
    'Access-Control-Allow-Origin': request.headers.origin ?? '*',
    'Access-Control-Allow-Credentials': 'true',
    'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, PATCH, DELETE',
    'Access-Control-Allow-Headers': 'authorization, content-type, accept, accept-language, device, api-key, user-agent',
    'Access-Control-Expose-Headers':
      'x-custom-data-search-engine-name, x-custom-data-search-engine-indexdate, x-custom-data-search-engine-indexname, x-commit-hash, x-proxy-version',
    Vary: 'Origin',
  });
  if (request.method === 'OPTIONS') return reply.code(204).send();
}

function logRequest({ requests }: Switches, request: FastifyRequest, path: string) {
  const { method, query, headers, body } = request;
  requests.push({
    order: (requests.at(-1)?.order ?? 0) + 1,
    time: new Date().toISOString(),
    method,
    path,
    query,
    headers,
    body: body instanceof FormData ? describeUpload(body) : body,
  });
  if (requests.length > KEPT_REQUESTS) requests.shift();
}

const describeUpload = (form: FormData) =>
  [...form].map(([name, value]) =>
    typeof value === 'string' ? { name, value } : { name, file: value.name, type: value.type, size: value.size },
  );

function refuseDoubleEncoding({ params, query }: FastifyRequest) {
  const values = Object.values({ ...(params as object), ...(query as object) });
  if (values.some((value) => typeof value === 'string' && /%[0-9a-f]{2}/i.test(value))) {
    throw new Refusal(400, { error: 'bad_request', error_description: 'A value of the address is encoded twice.' });
  }
}

async function answerAsPlanned(switches: Switches, request: FastifyRequest, reply: FastifyReply, path: string) {
  const planned = takePlanned(switches, request.method, path);
  if (!planned) return;
  const { delay, noAnswer, noBody, status, body } = planned;
  if (delay) await setTimeout(delay, undefined, { ref: false });
  if (noAnswer) return reply.hijack();
  if (noBody) return reply.code(200).send();
  if (status !== undefined || body !== undefined) return reply.code(status ?? 200).send(body ?? {});
}

function toRefusal(error: FastifyError) {
  if (error instanceof Refusal) return error;
  if (hasZodFastifySchemaValidationErrors(error)) {
    const texts = error.validation.map(({ instancePath, message = 'Invalid' }) => [
      instancePath.split('/')[1] || (error.validationContext ?? 'request'),
      message,
    ]);
    return new Refusal(400, refusedFields(Object.fromEntries(texts)));
  }
  const status = error.statusCode ?? 500;
  return new Refusal(status, {
    error: status < 500 ? 'bad_request' : 'server_error',
    error_description: error.message,
  });
}
