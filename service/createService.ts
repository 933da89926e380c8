import Fastify, { type FastifyError, type FastifyInstance } from 'fastify';
import { validatorCompiler, type ZodTypeProvider } from 'fastify-type-provider-zod';

import { fillStore } from './data/startingData';
import { serializeResponses } from './http/responseTypes';
import type { Resource } from './http/api';
import { serveApp } from './http/appFiles';
import { requireToken } from './http/authorisation';
import { readBodies } from './http/bodies';
import { allowCors } from './http/browsers';
import { rejectDoubleEncoding } from './http/encoding';
import { replaceThirdPartyUrls } from './http/outsidePages';
import { sendPlannedResponse } from './http/plannedResponses';
import { HttpError, toHttpError } from './http/httpErrors';
import { logRequests } from './http/requestLog';
import { defaultSwitches, type Switches } from './http/switches';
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
  /** The day on which the service starts, "yyyy-MM-dd". Defaults to today. */
  today?: string;
  /** Number of bottles that the built-in member has. */
  bottles?: number;
  /** Folder of an exported app, served at all paths that the service doesn't use itself. */
  app?: string;
  /** Sends the other types that the app must tolerate: strings for numbers, `null` for missing values. */
  otherForms?: boolean;
  /**
   * Logs a line for each rejected request, except those with status 401, and for each mail that the service would send.
   */
  report?: (line: string) => void;
};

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

/** The other hosts that the app talks to, by path prefix. */
const HOSTS: Record<string, Resource> = {
  '/images': images,
  '/messaging': messaging,
  '/s': shortLinks,
  '/share': sharedLinks,
  '/web': website,
};

/**
 * A mock of the service's REST API with its own records, from which it computes every response. Also runs in-process:
 * `await createService().listen({ port: 0 })` returns its URL.
 */
export function createService({
  today,
  bottles: bottleCount,
  app: appFolder,
  otherForms,
  report = console.error,
}: ServiceOptions = {}) {
  const store = createStore(today);
  const switches: Switches = { ...defaultSwitches(), otherForms };
  fillStore(store, { bottles: bottleCount });

  const app = Fastify({ exposeHeadRoutes: false, forceCloseConnections: true, bodyLimit: 100 * 1024 * 1024 });
  app.setValidatorCompiler(validatorCompiler);
  app.decorateRequest('viewer');
  app.addHook('onRequest', allowCors);
  readBodies(app);

  app.setErrorHandler((error: FastifyError, request, reply) => {
    const { statusCode, body } = toHttpError(error);
    if (statusCode !== 401) report(`${statusCode} ${request.method} ${request.url} ${body.error_description ?? ''}`);
    if (statusCode >= 500 && !(error instanceof HttpError)) report(error.stack ?? error.message);
    return reply.code(statusCode).send(body);
  });

  const add = (part: FastifyInstance, resource: Resource) =>
    resource(part.withTypeProvider<ZodTypeProvider>(), { store, switches, report });

  const addApi = async (api: FastifyInstance) => {
    api.addHook('onRequest', requireToken(store));
    api.addHook('preValidation', rejectDoubleEncoding);
    api.addHook('preSerialization', serializeResponses(switches));
    api.setNotFoundHandler(async (request, reply) => {
      report(`501 ${request.method} ${request.url} is no endpoint of the API`);
      return reply.code(501).send({ error: 'not_implemented' });
    });
    for (const resource of API) add(api, resource);
  };

  void app.register(async (standins) => add(standins, standin), { prefix: '/standin' });
  void app.register(async (hosts) => {
    logRequests(hosts, switches);
    hosts.addHook('preValidation', sendPlannedResponse(switches));
    hosts.addHook('onSend', replaceThirdPartyUrls);
    void hosts.register(addApi, { prefix: '/api' });
    for (const [prefix, resource] of Object.entries(HOSTS)) {
      void hosts.register(async (host) => add(host, resource), { prefix });
    }
  });
  if (appFolder !== undefined) app.setNotFoundHandler(serveApp(appFolder));

  return app;
}
