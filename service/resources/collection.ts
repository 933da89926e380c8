import { z } from 'zod';

import type { CellarListResponse, DrinkabilityReportRow } from '@/api/records/bottle';
import { BottleState } from '@/constants/bottles';

import { bottleRows } from '../responses/bottleRecords';
import { drinkability } from '../responses/drinkability';
import { bottlesOfMember, countStates } from '../responses/ownedBottles';
import { findWine } from '../responses/wineIdentity';
import { getSerializer } from '../http/responseTypes';
import { id, type Resource } from '../http/api';
import { bottleState, recordId } from '../http/fields';

const bodySchema = z.union([
  z.strictObject({ bottleState: bottleState.optional() }),
  z.strictObject({ iWine: recordId }),
]);

export const collection: Resource = (api, { store, switches }) => {
  /** All bottles of all states, those of one state, or those of one wine. */
  api.post('/my/wines', { schema: { body: bodySchema } }, async (request, reply) => {
    const { viewer, body } = request;
    const owned = bottlesOfMember(store, viewer.iUser);
    const matching = owned.filter(({ bottle, purchase }) =>
      'iWine' in body
        ? purchase.iWine === body.iWine
        : body.bottleState === undefined || bottle.BottleState === body.bottleState,
    );
    const { all, consumed, pending } = countStates(owned);
    const wines = new Set(matching.map(({ purchase }) => purchase.iWine));
    const summary: CellarListResponse['Summary'] = {
      Purchased: all,
      Consumed: consumed,
      Pending: pending,
      Wines: wines.size,
    };
    const start = Buffer.from(`{"Summary":${JSON.stringify(summary, getSerializer(request, switches))},"Results":`);
    const json = Buffer.concat([
      start,
      ...bottleRows(viewer, matching, getSerializer(request, switches)),
      Buffer.from('}'),
    ]);
    return reply.type('application/json; charset=utf-8').send(json);
  });

  /** One row per wine with bottles in the cellar or pending. */
  api.get(
    '/wines/report/drinkability',
    { schema: { querystring: z.object({ formula: id.min(0).max(7) }) } },
    async ({ viewer }): Promise<{ Results: DrinkabilityReportRow[] }> => {
      const bottles = bottlesOfMember(store, viewer.iUser).filter(
        ({ bottle }) => bottle.BottleState !== BottleState.CONSUMED,
      );
      const wines = [...new Set(bottles.map(({ purchase }) => purchase.iWine))].map((iWine) => findWine(store, iWine));
      return { Results: wines.flatMap((wine) => drinkability(viewer, wine) ?? []) };
    },
  );
};
