import { z } from 'zod';

import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';

import type { OwnedBottle } from '../responses/ownedBottles';
import { findWine } from '../responses/wineIdentity';
import { addPurchase } from '../changes/addPurchase';
import {
  bottleChanges,
  costChanges,
  deliverWhenBought,
  findInventory,
  NOT_CONSUMED,
  purchaseChanges,
  revenueChanges,
} from '../changes/bottleRequests';
import { changeBottles, checkConsumptionDate, removeBottles } from '../changes/changeBottles';
import { wineParams, type Resource } from '../http/api';
import {
  consumptionDay,
  consumptionKind,
  consumptionNote,
  currency,
  dateOrNone,
  inventory,
  kindOfConsumed,
  priceOrNone,
  purchaseFields,
  purchaseNote,
  sizeCode,
} from '../http/fields';

const {
  DELETE_BOTTLE,
  DRANK_FROM_CELLAR,
  RESTAURANT_PURCHASE,
  SOLD_OR_TRADED,
  HAD_A_TASTE,
  DRANK_FROM_FRIENDS_CELLAR,
} = ConsumptionTypeKey;

const revenueFields = {
  consumptionRevenue: priceOrNone.optional(),
  consumptionRevenueCurrency: currency.optional(),
};

/** Bottles that were drunk, or left the cellar in another way. */
export const consumption: Resource = (api, { store }) => {
  /** Defaults for a bottle that an edit makes consumed: drunk from the cellar today. */
  const consume = ({ bottle, purchase }: OwnedBottle): OwnedBottle => {
    if (bottle.BottleState === BottleState.CONSUMED) return { bottle, purchase };
    const today = { iConsumptionType: DRANK_FROM_CELLAR, ConsumptionDate: store.clock.today() };
    return { bottle: { ...bottle, ...today, BottleState: BottleState.CONSUMED }, purchase };
  };

  api.post(
    '/bottles/cellar/wine/:iWine/consume',
    {
      schema: {
        params: wineParams,
        body: z
          .strictObject({
            ...revenueFields,
            inventory,
            consumptionType: kindOfConsumed,
            consumptionDate: consumptionDay,
            consumptionNote: consumptionNote.optional(),
          })
          .refine(
            ({ consumptionType, consumptionRevenue }) => consumptionType === SOLD_OR_TRADED || !consumptionRevenue,
            { path: ['consumptionRevenue'], error: 'Only what was sold brings something in.' },
          ),
      },
    },
    async ({ viewer, params, body }) => {
      const owned = findInventory(viewer, body.inventory, { ...params, states: NOT_CONSUMED });
      checkConsumptionDate(store, body.consumptionDate);
      const consumed = { BottleState: BottleState.CONSUMED, iConsumptionType: body.consumptionType };
      changeBottles(store, owned, { ...bottleChanges(body), ...revenueChanges(viewer, body), ...consumed });
      return {};
    },
  );

  /** Adds a bottle that was never in the cellar: drunk in a restaurant, tasted, or a friend's. */
  api.post(
    '/bottles/wine/:iWine/consume',
    {
      schema: {
        params: wineParams,
        body: z.strictObject({
          iSize: sizeCode,
          consumptionType: z.union([
            z.literal(RESTAURANT_PURCHASE),
            z.literal(HAD_A_TASTE),
            z.literal(DRANK_FROM_FRIENDS_CELLAR),
          ]),
          consumptionDate: z.union([z.literal(''), consumptionDay]),
          consumptionNote: consumptionNote.optional(),
          purchaseNote: purchaseNote.optional(),
          bottleCost: priceOrNone.optional(),
          bottleCostCurrency: currency.optional(),
          consumptionRevenueCurrency: currency.optional(),
        }),
      },
    },
    async ({ viewer, params, body }) => {
      const { iWine } = findWine(store, params.iWine);
      const day = body.consumptionDate || store.clock.today();
      checkConsumptionDate(store, day);
      const purchase = {
        ...costChanges(viewer, body),
        iUser: viewer.iUser,
        iWine,
        iSize: body.iSize,
        PurchaseDate: day,
        PurchaseNote: body.purchaseNote || undefined,
        StoreName: body.consumptionType === RESTAURANT_PURCHASE ? 'Restaurant' : 'Tasted',
      };
      const bottle = {
        BottleState: BottleState.CONSUMED,
        DeliveryDate: day,
        iConsumptionType: body.consumptionType,
        ConsumptionDate: day,
        ConsumptionNote: body.consumptionNote || undefined,
      };
      return { data: addPurchase(store, purchase, [bottle]).map(({ iBottle }) => ({ iBottle })) };
    },
  );

  /** Edits consumed bottles, and makes others consumed. Type 0 deletes them instead. */
  for (const path of ['/bottles/cellar/wine/:iWine/consume', '/bottles/wine/:iWine/consume']) {
    api.put(
      path,
      {
        schema: {
          params: wineParams,
          body: z.strictObject({
            ...purchaseFields,
            ...revenueFields,
            inventory,
            consumptionType: consumptionKind.optional(),
            consumptionDate: consumptionDay.optional(),
            consumptionNote: consumptionNote.optional(),
            deliveryDate: dateOrNone.optional(),
          }),
        },
      },
      async ({ viewer, params, body }) => {
        const owned = findInventory(viewer, body.inventory, params).map(deliverWhenBought(body));
        if (body.consumptionType === DELETE_BOTTLE) {
          removeBottles(store, owned);
          return {};
        }
        checkConsumptionDate(store, body.consumptionDate);
        const changes = {
          ...bottleChanges(body),
          ...revenueChanges(viewer, body),
          ...(body.consumptionType !== undefined && { iConsumptionType: body.consumptionType }),
        };
        changeBottles(store, owned.map(consume), changes, purchaseChanges(viewer, body));
        return {};
      },
    );
  }

  /** Returns bottles to the cellar, to their former places. */
  api.post(
    '/bottles/wine/:iWine/undrink',
    { schema: { params: wineParams, body: z.strictObject({ inventory }) } },
    async ({ viewer, params, body }) => {
      const owned = findInventory(viewer, body.inventory, { ...params, states: [BottleState.CONSUMED] });
      const undone = {
        BottleState: BottleState.IN_MY_CELLAR,
        iConsumptionType: undefined,
        ConsumptionDate: undefined,
        ConsumptionNote: undefined,
      };
      changeBottles(store, owned, undone);
      return {};
    },
  );
};
