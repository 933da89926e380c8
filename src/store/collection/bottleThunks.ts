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
import type { WinePurchase } from '@/api/records/purchase';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { createAppThunk } from '@/store/createAppThunk';
import type { RootState } from '@/store/store';
import { parseCalendarDay } from '@/utils/isoDates';
import { listRecords } from '@/utils/records';
import { isSameText } from '@/utils/texts/isSameText';

import { changeBottles } from './changeBottles';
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
import { createOnce } from './newBottles';

type NewBottles<Payload> = {
  /** The same for each retry. Without it, each call creates further bottles. */
  id?: string;
  wineId: number;
  payload: Payload;
};

export const addBottleThunk = createAppThunk(
  'bottles/addBottle',
  ({ id, wineId, payload }: NewBottles<AddBottlesPayload>, { getState, requestId }) => {
    const toBottle = (iBottle: number) => mapAddBottleToBottle(payload, iBottle, wineId);
    const create = async () => {
      const { data } = await api.addBottleToCellar(wineId, payload);
      return data.map(({ iBottle }) => toBottle(iBottle));
    };
    return createOnce({ id: id ?? requestId, expected: toBottle(0), quantity: payload.quantity, create }, getState);
  },
  { changes: ['bottles'] },
);

/** A linear search: looking up a single id would index the whole collection again after each change. */
const findListed = ({ mycellar }: RootState, ids: readonly number[]) =>
  listRecords(mycellar.bottles).filter(({ iBottle }) => ids.includes(iBottle));

export const consumeBottleInCellarThunk = createAppThunk(
  'bottles/consumeBottleInCellar',
  async ({ wineId, payload }: { wineId: number; payload: ConsumeInCellarPayload }, { getState }) => {
    const { inventory, consumptionType, consumptionDate, consumptionNote } = payload;
    await changeBottles({
      wineId,
      inventory,
      send: () => api.consumeBottleInCellar(wineId, payload),
      isDone: (bottle) =>
        bottle?.BottleState === BottleState.CONSUMED &&
        bottle.iConsumptionType === consumptionType &&
        parseCalendarDay(bottle.ConsumptionDate) === parseCalendarDay(consumptionDate) &&
        isSameText(bottle.ConsumptionNote, consumptionNote),
    });
    const { bottles } = getState().bottles;
    const listed = findListed(getState(), inventory);
    return mapConsumeCellarBottleToBottle(wineId, payload)?.map((consumed) => {
      // Consumed from a card of the collection: the next screens need the whole bottle in the `bottles` slice.
      const collected = listed.find(({ iBottle }) => iBottle === consumed.iBottle);
      const isCached = bottles.entities[consumed.iBottle] !== undefined;
      return collected && !isCached ? { ...mapCellarBottleToBottle(collected), ...consumed } : consumed;
    });
  },
  { changes: ['bottles'] },
);

export const consumeBottleNotInCellarThunk = createAppThunk(
  'bottles/consumeBottleNotInCellar',
  async ({ id, wineId, payload }: NewBottles<ConsumeNotInCellarPayload>, { getState, requestId }) => {
    const toBottle = (iBottle: number) => mapConsumedNonCellarBottleToBottle({ ...payload, iBottle, iWine: wineId });
    const create = async () => {
      const { data } = await api.consumeBottle(wineId, payload);
      return data.map(({ iBottle }) => toBottle(iBottle));
    };
    const [bottle] = await createOnce({ id: id ?? requestId, expected: toBottle(0), quantity: 1, create }, getState);
    return bottle;
  },
  { changes: ['bottles'] },
);

type ConsumedEdit = { wineId: number; bottlesPayload: EditConsumedBottlesPayload };

export const editConsumedBottlesThunk = createAppThunk(
  'bottles/editConsumedBottles',
  async ({ wineId, bottlesPayload }: ConsumedEdit) => {
    const { inventory, consumptionType } = bottlesPayload;
    await changeBottles({
      wineId,
      inventory,
      send: () => api.editConsumedNonCellarBottles(wineId, bottlesPayload),
      isDone: consumptionType === ConsumptionTypeKey.DELETE_BOTTLE ? (bottle) => !bottle : undefined,
    });
    return bottlesPayload;
  },
  { changes: ['bottles'] },
);

export const editConsumedCellarBottlesThunk = createAppThunk(
  'bottles/editConsumedCellarBottles',
  async ({ wineId, bottlesPayload }: ConsumedEdit) => {
    const send = () => api.editConsumedCellarBottles(wineId, bottlesPayload);
    await changeBottles({ wineId, inventory: bottlesPayload.inventory, send });
    return bottlesPayload;
  },
  { changes: ['bottles'] },
);

export const undrinkBottlesThunk = createAppThunk(
  'bottles/undrinkBottle',
  async ({ wineId, bottleIds }: { wineId: number; bottleIds: number[] }) => {
    await changeBottles({
      wineId,
      inventory: bottleIds,
      send: () => api.undrinkBottles(wineId, { inventory: bottleIds }),
      isDone: (bottle) => bottle?.BottleState === BottleState.IN_MY_CELLAR,
    });
    return { wineId, bottleIds };
  },
  { changes: ['bottles'] },
);

export const relocateBottlesThunk = createAppThunk(
  'bottles/relocateBottles',
  async ({ inventory, bin, location }: RelocateBottlesPayload, { getState }) => {
    const relocation = { inventory, bin, location };
    await changeBottles({
      wineId: findListed(getState(), inventory)[0]?.iWine,
      inventory,
      send: () => api.relocateBottles(relocation),
    });
    return relocation;
  },
  { changes: ['bottles'] },
);

export const updateBottlesThunk = createAppThunk(
  'bottles/updateBottles',
  async (payload: UpdateBottlesPayload, { getState }) => {
    const { location, bin, ...rest } = payload;
    const { inventory, deliveryState } = payload;
    await changeBottles({
      wineId: findListed(getState(), inventory)[0]?.iWine,
      inventory,
      // Pending bottles have no location and bin yet.
      send: () => api.updateBottles(deliveryState === 'pending' ? rest : payload),
    });
    return processUpdatedBottles(payload);
  },
  { changes: ['bottles'] },
);

export const deleteBottlesThunk = createAppThunk(
  'bottles/deleteBottles',
  async ({ wineId, inventory }: { wineId: number; inventory: number[] }) => {
    const send = () => api.deleteBottles(wineId, { inventory });
    await changeBottles({ wineId, inventory, send, isDone: (bottle) => !bottle });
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

/** Fulfilled without bottles if the request fails: the wine's screens fall back to the collection. */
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
    const response = await api.getWinePurchase(iWine);
    return { purchases: response.purchases, bottles: mapWinePurchaseToBottles(response) };
  },
  { reads: ['bottles'] },
);

export const updatePurchaseThunk = createAppThunk(
  'bottles/updatePurchase',
  async (update: { wineId: number; purchaseId: number; payload: UpdatePurchasePayload }) => {
    let purchases: WinePurchase[] = [];
    const send = async () => {
      purchases = (await api.updatePurchase(update)).data;
    };
    await changeBottles({ wineId: update.wineId, inventory: [], send });
    return purchases;
  },
  { changes: ['bottles'] },
);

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
