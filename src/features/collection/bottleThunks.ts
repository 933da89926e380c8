import { consumeBottle, consumeBottleInCellar } from '@/api/bottles';
import type { ConsumeInCellarPayload, ConsumeNotInCellarPayload } from '@/api/records/bottlePayloads';
import { createAppThunk } from '@/store/createAppThunk';

import { mapConsumeCellarBottleToBottle, mapConsumedNonCellarBottleToBottle } from './model/bottles/mapBottleRequests';

export const consumeBottleInCellarThunk = createAppThunk(
  'bottles/consumeBottleInCellar',
  async ({ wineId, payload }: { wineId: number; payload: ConsumeInCellarPayload }) => {
    await consumeBottleInCellar(wineId, payload);
    return mapConsumeCellarBottleToBottle(wineId, payload);
  },
);

export const consumeBottleNotInCellarThunk = createAppThunk(
  'bottles/consumeBottleNotInCellar',
  async ({ wineId, payload }: { wineId: number; payload: ConsumeNotInCellarPayload }) => {
    const iBottle = (await consumeBottle(wineId, payload))?.data?.[0]?.iBottle;
    if (!iBottle) return undefined;
    return mapConsumedNonCellarBottleToBottle({ ...payload, iBottle: Number(iBottle), iWine: wineId });
  },
);
