import * as api from '@/api/bottles';
import type {
  AddBottlesPayload,
  ConsumeInCellarPayload,
  ConsumeNotInCellarPayload,
  EditConsumedBottlesPayload,
  RelocateBottlesPayload,
  UpdateBottlesPayload,
  UpdatePurchasePayload,
} from '@/api/records/bottlePayloads';
import { createAppThunk } from '@/store/createAppThunk';
import { readEntries, readId } from '@/utils/answers/readValue';

import {
  mapAddBottleToBottle,
  mapConsumeCellarBottleToBottle,
  mapConsumedNonCellarBottleToBottle,
  processUpdatedBottles,
} from './model/bottles/mapBottleRequests';
import {
  mapCellarBottleToBottle,
  mapDrinkableBottleToBottle,
  mapFetchBottleResponseToBottle,
  mapMyWineBottleToBottle,
  mapWinePurchaseToBottles,
} from './model/bottles/mapBottles';
import { readBottles, readPurchases } from './model/bottles/readBottleFields';

export const addBottleThunk = createAppThunk(
  'bottles/addBottle',
  async ({ wineId, payload }: { wineId: number; payload: AddBottlesPayload }) => {
    const added = (await api.addBottleToCellar(wineId, payload))?.data;
    return readEntries<{ iBottle: number }>(added, { iBottle: readId }, ['iBottle']).map(({ iBottle }) =>
      mapAddBottleToBottle(payload, iBottle, wineId),
    );
  },
  { changes: ['bottles'] },
);

export const consumeBottleInCellarThunk = createAppThunk(
  'bottles/consumeBottleInCellar',
  async ({ wineId, payload }: { wineId: number; payload: ConsumeInCellarPayload }, { getState }) => {
    await api.consumeBottleInCellar(wineId, payload);
    const { bottles, mycellar } = getState();
    return mapConsumeCellarBottleToBottle(wineId, payload)?.map((consumed) => {
      // Drunk from a card of the collection: the screens that follow read the bottle from the other slice.
      const collected = mycellar.bottles.entities[consumed.iBottle];
      const isHeld = bottles.bottles.entities[consumed.iBottle] !== undefined;
      return collected && !isHeld ? { ...mapCellarBottleToBottle(collected), ...consumed } : consumed;
    });
  },
  { changes: ['bottles'] },
);

export const consumeBottleNotInCellarThunk = createAppThunk(
  'bottles/consumeBottleNotInCellar',
  async ({ wineId, payload }: { wineId: number; payload: ConsumeNotInCellarPayload }) => {
    const iBottle = readId((await api.consumeBottle(wineId, payload))?.data?.[0]?.iBottle);
    if (!iBottle) return undefined;
    return mapConsumedNonCellarBottleToBottle({ ...payload, iBottle, iWine: wineId });
  },
  { changes: ['bottles'] },
);

type ConsumedEdit = { wineId: number; bottlesPayload: EditConsumedBottlesPayload };

export const editConsumedBottlesThunk = createAppThunk(
  'bottles/editConsumedBottles',
  async ({ wineId, bottlesPayload }: ConsumedEdit) => {
    await api.editConsumedNonCellarBottles(wineId, bottlesPayload);
    return bottlesPayload;
  },
  { changes: ['bottles'] },
);

export const editConsumedCellarBottlesThunk = createAppThunk(
  'bottles/editConsumedCellarBottles',
  async ({ wineId, bottlesPayload }: ConsumedEdit) => {
    await api.editConsumedCellarBottles(wineId, bottlesPayload);
    return bottlesPayload;
  },
  { changes: ['bottles'] },
);

export const undrinkBottlesThunk = createAppThunk(
  'bottles/undrinkBottle',
  async ({ wineId, bottleIds }: { wineId: number; bottleIds: number[] }) => {
    await api.undrinkBottles(wineId, { inventory: bottleIds });
    return { wineId, bottleIds };
  },
  { changes: ['bottles'] },
);

export const relocateBottlesThunk = createAppThunk(
  'bottles/relocateBottles',
  async ({ inventory, bin, location }: RelocateBottlesPayload) => {
    const relocation = { inventory, bin, location };
    await api.relocateBottles(relocation);
    return relocation;
  },
  { changes: ['bottles'] },
);

export const updateBottlesThunk = createAppThunk(
  'bottles/updateBottles',
  async (payload: UpdateBottlesPayload) => {
    const { location, bin, ...rest } = payload;
    // A pending bottle has no place yet.
    await api.updateBottles(payload.deliveryState === 'pending' ? rest : payload);
    return processUpdatedBottles(payload);
  },
  { changes: ['bottles'] },
);

export const deleteBottlesThunk = createAppThunk(
  'bottles/deleteBottles',
  async ({ wineId, inventory }: { wineId: number; inventory: number[] }) => {
    await api.deleteBottles(wineId, { inventory });
    return { wineId, inventory };
  },
  { changes: ['bottles'] },
);

export const fetchBottleThunk = createAppThunk(
  'bottles/fetchBottle',
  async (iBottle: number) => {
    const [bottle] = readBottles([(await api.fetchBottle(iBottle)) ?? null]);
    return bottle && mapFetchBottleResponseToBottle(bottle);
  },
  { reads: ['bottles'] },
);

/** Fulfilled without bottles when the request fails: the wine's screens show what the collection knows. */
export const fetchWineBottlesThunk = createAppThunk(
  'bottles/getDrinkableBottle',
  async (iWine: number) => {
    const rows = await api.getDrinkableBottle(iWine).catch(() => []);
    return Array.isArray(rows) ? readBottles(rows).map((row) => mapDrinkableBottleToBottle(row, iWine)) : [];
  },
  { reads: ['bottles'] },
);

export const fetchMyBottlesByWineThunk = createAppThunk(
  'bottles/fetchMyBottlesByWine',
  async (iWine: number) => {
    const rows = (await api.fetchMyBottlesByWineId(iWine))?.Results;
    return rows && readBottles(rows).map(mapMyWineBottleToBottle);
  },
  { reads: ['bottles'] },
);

export const getWinePurchasesThunk = createAppThunk(
  'bottles/getWinePurchases',
  async (iWine: number) => {
    const answer = await api.getWinePurchase(iWine);
    const purchases = answer?.purchases && readPurchases(answer.purchases);
    const bottles = purchases && mapWinePurchaseToBottles({ ...answer, purchases });
    return { purchases, bottles };
  },
  { reads: ['bottles'] },
);

export const updatePurchaseThunk = createAppThunk(
  'bottles/updatePurchase',
  async (update: { wineId: number; purchaseId: number; payload: UpdatePurchasePayload }) => {
    const rows = (await api.updatePurchase(update))?.data;
    return Array.isArray(rows) ? readPurchases(rows) : [];
  },
  { changes: ['bottles'] },
);

/** All that change bottles at the service. */
export const bottleChangeThunks = [
  addBottleThunk,
  consumeBottleInCellarThunk,
  consumeBottleNotInCellarThunk,
  deleteBottlesThunk,
  editConsumedBottlesThunk,
  editConsumedCellarBottlesThunk,
  relocateBottlesThunk,
  undrinkBottlesThunk,
  updateBottlesThunk,
  updatePurchaseThunk,
] as const;
