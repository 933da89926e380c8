import { z } from 'zod';

import type { BottleResponse } from '@/api/records/bottle';
import { BottleState } from '@/constants/bottles';
import { NO_BIN_LABEL } from '@/constants/locations';

import { bottleRecord } from '../responses/bottleRecords';
import { bottlesOfMember } from '../responses/ownedBottles';
import { findWine } from '../responses/wineIdentity';
import { addPurchase, type NewBottle } from '../changes/addPurchase';
import {
  bottleChanges,
  deliverWhenBought,
  findInventory,
  NOT_CONSUMED,
  purchaseChanges,
} from '../changes/bottleRequests';
import { changeBottles, checkDeliveryDate, removeBottles } from '../changes/changeBottles';
import { id, wineParams, type Resource } from '../http/api';
import {
  bottleNote,
  currency,
  date,
  dateOrNone,
  inventory,
  priceOrNone,
  purchaseFields,
  purchaseNote,
  quantity,
  sizeCode,
} from '../http/fields';
import { badRequest, orNotFound } from '../http/httpErrors';

const deliveryState = z.enum(['delivered', 'pending']);

const newBottles = z.strictObject({
  iSize: sizeCode,
  quantity,
  storeName: z.string(),
  bottleNote,
  purchaseNote,
  bottleCost: priceOrNone,
  bottleCostCurrency: currency,
  deliveryState,
  purchaseDate: dateOrNone,
  deliveryDate: date.optional(),
  location: z.string().optional(),
  bin: z.string().optional(),
});

type Place = { location?: string; bin?: string };

const place = ({ location, bin }: Place) => ({
  Location: location || undefined,
  Bin: bin === NO_BIN_LABEL ? undefined : bin || undefined,
});

/** A pending bottle has no place yet, so forms omit both fields. */
function checkPlace({ deliveryState: state, location, bin }: Place & { deliveryState: 'delivered' | 'pending' }) {
  const [field] = Object.entries({ location, bin }).find(([, name]) => name !== undefined) ?? [];
  if (state === 'pending' && field) throw badRequest({ [field]: 'A bottle has a place once it is delivered.' });
}

/** Bottles in the cellar and pending ones. */
export const bottles: Resource = (api, { store }) => {
  api.get(
    '/bottles/wine/:iWine',
    { schema: { params: wineParams } },
    async ({ viewer, params }): Promise<BottleResponse[]> =>
      bottlesOfMember(store, viewer.iUser, findWine(store, params.iWine).iWine)
        .filter(({ bottle }) => bottle.BottleState !== BottleState.CONSUMED)
        .map((owned) => ({
          ...bottleRecord(viewer, owned),
          Pending: owned.bottle.BottleState === BottleState.PENDING || undefined,
        })),
  );

  /** A bottle of any member, in any state. Here `ConsumptionType` is a number, 0 for none. */
  api.get(
    '/bottles/:iBottle',
    { schema: { params: z.strictObject({ iBottle: id }) } },
    async ({ viewer, params }): Promise<BottleResponse> => {
      const bottle = orNotFound(store.bottles.get(params.iBottle), 'There is no such bottle.');
      const purchase = orNotFound(store.purchases.get(bottle.iPurchase));
      const { iConsumptionType = 0, ShortType, ...record } = bottleRecord(viewer, { bottle, purchase });
      return { ...record, ConsumptionType: iConsumptionType };
    },
  );

  api.post(
    '/bottles/cellar/wine/:iWine',
    { schema: { params: wineParams, body: newBottles } },
    async ({ viewer, params, body }) => {
      const { iWine } = findWine(store, params.iWine);
      checkPlace(body);
      checkDeliveryDate(body.purchaseDate || undefined, body.deliveryDate);
      const purchase = { ...purchaseChanges(viewer, body), iUser: viewer.iUser, iWine, iSize: body.iSize };
      const isDelivered = body.deliveryState === 'delivered';
      const bottle: NewBottle = {
        ...(isDelivered && { DeliveryDate: purchase.PurchaseDate, ...place(body) }),
        ...bottleChanges(body),
        BottleState: isDelivered ? BottleState.IN_MY_CELLAR : BottleState.PENDING,
      };
      const added = addPurchase(store, purchase, Array<NewBottle>(body.quantity).fill(bottle));
      return { data: added.map(({ iBottle }) => ({ iBottle })) };
    },
  );

  api.post(
    '/bottles/relocate',
    { schema: { body: z.strictObject({ inventory, location: z.string(), bin: z.string().optional() }) } },
    async ({ viewer, body }) => {
      const owned = findInventory(viewer, body.inventory, { states: [BottleState.IN_MY_CELLAR] });
      changeBottles(store, owned, place(body));
      return {};
    },
  );

  /** Edits bottles, and accepts the delivery of pending ones. */
  api.put(
    '/bottles/bulk',
    {
      schema: {
        body: z.strictObject({
          ...purchaseFields,
          inventory,
          deliveryState,
          bottleNote: bottleNote.optional(),
          deliveryDate: dateOrNone.optional(),
          location: z.string().optional(),
          bin: z.string().optional(),
        }),
      },
    },
    async ({ viewer, body }) => {
      const owned = findInventory(viewer, body.inventory, { states: NOT_CONSUMED }).map(deliverWhenBought(body));
      checkPlace(body);
      const { Location, Bin } = place(body);
      const moved = { ...(body.location !== undefined && { Location }), ...(body.bin !== undefined && { Bin }) };
      const state =
        body.deliveryState === 'delivered'
          ? { BottleState: BottleState.IN_MY_CELLAR, ...moved }
          : { BottleState: BottleState.PENDING, Location: undefined, Bin: undefined };
      changeBottles(store, owned, { ...bottleChanges(body), ...state }, purchaseChanges(viewer, body));
      return {};
    },
  );

  api.delete(
    '/bottles/wine/:iWine',
    { schema: { params: wineParams, body: z.strictObject({ inventory }) } },
    async ({ viewer, params, body }) => {
      removeBottles(store, findInventory(viewer, body.inventory, { ...params, states: NOT_CONSUMED }));
      return {};
    },
  );
};
