import { BottleState } from '@/constants/bottles';

import type { OwnedBottle } from '../responses/ownedBottles';
import type { BottleChanges, PurchaseChanges } from './changeBottles';
import type { Viewer } from '../http/api';
import { badRequest } from '../http/httpErrors';

export const NOT_CONSUMED = [BottleState.IN_MY_CELLAR, BottleState.PENDING];

type FindOptions = {
  iWine?: number;
  /** States that the request accepts. Defaults to all. */
  states?: BottleState[];
};

/** The bottles that a request lists. Throws unless all are the member's, and match the options. */
export function findInventory({ store, iUser }: Viewer, inventory: number[], { iWine, states }: FindOptions = {}) {
  const error = badRequest({ inventory: 'Some of these bottles have changed. Please choose again.' });
  return [...new Set(inventory)].map((iBottle): OwnedBottle => {
    const bottle = store.bottles.get(iBottle);
    const purchase = bottle && store.purchases.get(bottle.iPurchase);
    if (!purchase || purchase.iUser !== iUser || (iWine !== undefined && purchase.iWine !== iWine)) throw error;
    if (states && !states.includes(bottle.BottleState)) throw error;
    return { bottle, purchase };
  });
}

type PurchaseBody = {
  iSize?: PurchaseChanges['iSize'];
  bottleCost?: number | null;
  bottleCostCurrency?: string;
  purchaseDate?: string;
  purchaseNote?: string;
  storeName?: string;
};

/** "" clears the field, `undefined` leaves it unchanged. */
const optionalField = <Field extends string>(field: Field, value: string | undefined) =>
  value === undefined ? {} : ({ [field]: value === '' ? undefined : value } as { [Key in Field]?: string });

/** 0 and `null` clear the cost. A currency without an amount is ignored. */
export function costChanges(viewer: Viewer, { bottleCost, bottleCostCurrency }: PurchaseBody): PurchaseChanges {
  if (bottleCost === undefined) return {};
  if (!bottleCost) return { BottleCost: undefined, BottleCostCurrency: undefined };
  return { BottleCost: bottleCost, BottleCostCurrency: bottleCostCurrency || viewer.member.CurrencyCode };
}

export const purchaseChanges = (viewer: Viewer, body: PurchaseBody): PurchaseChanges => ({
  ...(body.iSize !== undefined && { iSize: body.iSize }),
  ...optionalField('PurchaseDate', body.purchaseDate),
  ...optionalField('PurchaseNote', body.purchaseNote),
  ...optionalField('StoreName', body.storeName),
  ...costChanges(viewer, body),
});

/** Forms omit the delivery date if it is the purchase date, so a bottle without one gets the purchase date. */
export const deliverWhenBought =
  ({ purchaseDate, deliveryDate }: { purchaseDate?: string; deliveryDate?: string }) =>
  ({ bottle, purchase }: OwnedBottle): OwnedBottle =>
    purchaseDate && deliveryDate === undefined && !bottle.DeliveryDate
      ? { bottle: { ...bottle, DeliveryDate: purchaseDate }, purchase }
      : { bottle, purchase };

export const bottleChanges = (body: {
  bottleNote?: string;
  deliveryDate?: string;
  consumptionDate?: string;
  consumptionNote?: string;
}): BottleChanges => ({
  ...optionalField('BottleNote', body.bottleNote),
  ...optionalField('DeliveryDate', body.deliveryDate),
  ...optionalField('ConsumptionDate', body.consumptionDate),
  ...optionalField('ConsumptionNote', body.consumptionNote),
});

type Revenue = { consumptionRevenue?: number | null; consumptionRevenueCurrency?: string };

export function revenueChanges(
  viewer: Viewer,
  { consumptionRevenue, consumptionRevenueCurrency }: Revenue,
): BottleChanges {
  if (consumptionRevenue === undefined) return {};
  if (consumptionRevenue === null) return { ConsumptionRevenue: undefined, ConsumptionRevenueCurrency: undefined };
  return {
    ConsumptionRevenue: consumptionRevenue,
    ConsumptionRevenueCurrency: consumptionRevenueCurrency || viewer.member.CurrencyCode,
  };
}
