import { z } from 'zod';

import { fillStore } from '../data/startingData';
import type { Resource } from '../http/api';
import { orNotFound } from '../http/httpErrors';
import { defaultSwitches } from '../http/switches';
import { createClock } from '../store/clock';
import type { Tables } from '../store/store';
import type { Table } from '../store/table';

const plannedResponse = z.strictObject({
  method: z.string(),
  path: z.string(),
  times: z.number().int().positive().default(1),
  status: z.number().int().optional(),
  body: z.unknown().optional(),
  delay: z.number().nonnegative().optional(),
  noAnswer: z.boolean().optional(),
  noBody: z.boolean().optional(),
});

const tokenSwitches = z.strictObject({
  lifetime: z.number().optional(),
  expireNow: z.boolean().optional(),
  refuseRefresh: z.boolean().optional(),
});

/** For tests and developers. The app never calls these endpoints. */
export const standin: Resource = (api, { store, switches }) => {
  /** The next matching requests get this response, or no response. */
  api.post('/next', { schema: { body: plannedResponse } }, async ({ body }) => {
    switches.planned.push(body);
    return {};
  });

  api.post('/tokens', { schema: { body: tokenSwitches } }, async ({ body }) => {
    switches.tokenLifetime = body.lifetime ?? switches.tokenLifetime;
    switches.refuseRefresh = body.refuseRefresh ?? switches.refuseRefresh;
    if (body.expireNow) for (const session of store.sessions.all()) store.sessions.put({ ...session, expires_at: 0 });
    return {};
  });

  /** Index of the result for the next label photo, from 0 to 3. */
  api.post(
    '/label',
    { schema: { body: z.strictObject({ result: z.number().int().min(0).max(3) }) } },
    async (request) => {
      switches.nextLabelResult = request.body.result;
      return {};
    },
  );

  /** Adds or replaces stored records. `only` first deletes all records of that kind. */
  api.put(
    '/records/:kind',
    {
      schema: {
        params: z.strictObject({ kind: z.string() }),
        querystring: z.object({ only: z.literal('1').optional() }),
        body: z.array(z.looseObject({})),
      },
    },
    async ({ params, query, body }) => {
      const { clock, ...tables } = store;
      const kinds = new Map<string, unknown>(Object.entries(tables));
      const table = orNotFound(kinds.get(params.kind), 'There is no such kind of record.') as Table<object>;
      if (query.only) table.clear();
      for (const record of body) table.put(record);
      return {};
    },
  );

  api.get('/requests', async () => switches.requests);

  api.delete('/requests', async () => {
    switches.requests.length = 0;
    return {};
  });

  /** Restores the starting data and default switches, as after a restart with these options. Signs everybody out. */
  api.post(
    '/reset',
    {
      schema: {
        body: z.strictObject({ today: z.iso.date().optional(), bottles: z.number().int().optional() }).nullish(),
      },
    },
    async ({ body }) => {
      const { clock, ...tables } = store;
      for (const table of Object.values<Pick<Tables['members'], 'clear'>>(tables)) table.clear();
      store.clock = createClock(body?.today);
      Object.assign(switches, defaultSwitches());
      fillStore(store, { bottles: body?.bottles });
      return {};
    },
  );
};
