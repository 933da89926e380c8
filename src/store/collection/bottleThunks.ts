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
import { listRecords } from '@/utils/records';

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

export const addBottleThunk = createAppThunk(
  'bottles/addBottle',
  async ({ wineId, payload }: { wineId: number; payload: AddBottlesPayload }) => {
    const { data } = await api.addBottleToCellar(wineId, payload);
    return data.map(({ iBottle }) => mapAddBottleToBottle(payload, iBottle, wineId));
  },
  { changes: ['bottles'] },
);

export const consumeBottleInCellarThunk = createAppThunk(
  'bottles/consumeBottleInCellar',
  async ({ wineId, payload }: { wineId: number; payload: ConsumeInCellarPayload }, { getState }) => {
    await api.consumeBottleInCellar(wineId, payload);
    const { bottles, mycellar } = getState();
    // Found by its id, it would have the whole collection indexed anew after each change.
    const collection = listRecords(mycellar.bottles);
    return mapConsumeCellarBottleToBottle(wineId, payload)?.map((consumed) => {
      // Drunk from a card of the collection: the screens that follow read the bottle from the other slice.
      const collected = collection.find(({ iBottle }) => iBottle === consumed.iBottle);
      const isHeld = bottles.bottles.entities[consumed.iBottle] !== undefined;
      return collected && !isHeld ? { ...mapCellarBottleToBottle(collected), ...consumed } : consumed;
    });
  },
  { changes: ['bottles'] },
);

export const consumeBottleNotInCellarThunk = createAppThunk(
  'bottles/consumeBottleNotInCellar',
  async ({ wineId, payload }: { wineId: number; payload: ConsumeNotInCellarPayload }) => {
    const [bottle] = (await api.consumeBottle(wineId, payload)).data;
    return bottle && mapConsumedNonCellarBottleToBottle({ ...payload, ...bottle, iWine: wineId });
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
    const bottle = await api.fetchBottle(iBottle);
    return bottle ? mapFetchBottleResponseToBottle(bottle) : undefined;
  },
  { reads: ['bottles'] },
);

/** Fulfilled without bottles when the request fails: the wine's screens show what the collection knows. */
export const fetchWineBottlesThunk = createAppThunk(
  'bottles/getDrinkableBottle',
  async (iWine: number) => {
    const rows = await api.getDrinkableBottle(iWine).catch(() => []);
    return rows.map((row) => mapDrinkableBottleToBottle(row, iWine));
  },
  { reads: ['bottles'] },
);

export const fetchMyBottlesByWineThunk = createAppThunk(
  'bottles/fetchMyBottlesByWine',
  async (iWine: number) => (await api.fetchMyBottlesByWineId(iWine)).map(mapMyWineBottleToBottle),
  { reads: ['bottles'] },
);

export const getWinePurchasesThunk = createAppThunk(
  'bottles/getWinePurchases',
  async (iWine: number) => {
    const answer = await api.getWinePurchase(iWine);
    return { purchases: answer.purchases, bottles: mapWinePurchaseToBottles(answer) };
  },
  { reads: ['bottles'] },
);

export const updatePurchaseThunk = createAppThunk(
  'bottles/updatePurchase',
  async (update: { wineId: number; purchaseId: number; payload: UpdatePurchasePayload }) =>
    (await api.updatePurchase(update)).data,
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
