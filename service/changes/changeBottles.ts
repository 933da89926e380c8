import { ConsumptionTypeKey } from '@/constants/bottles';

import type { OwnedBottle } from '../responses/ownedBottles';
import { badRequest } from '../http/httpErrors';
import { addDays } from '../store/clock';
import type { Bottle, Purchase } from '../store/records';
import type { Store } from '../store/store';
import { savePlaceNames } from './savePlaceNames';

export type BottleChanges = Partial<Omit<Bottle, 'iBottle' | 'iPurchase'>>;
export type PurchaseChanges = Partial<Omit<Purchase, 'iPurchase' | 'iUser' | 'iWine'>>;

const DAYS_AHEAD = 8;

/** `field` is the request's name for the date. */
export function checkConsumptionDate({ clock }: Store, date = '', field = 'consumptionDate') {
  if (date > addDays(clock.today(), DAYS_AHEAD)) throw badRequest({ [field]: 'This date is too far ahead.' });
}

export function checkDeliveryDate(purchaseDate = '', deliveryDate = '', field = 'deliveryDate') {
  if (deliveryDate && deliveryDate < purchaseDate) {
    throw badRequest({ [field]: 'The delivery can’t be before the purchase.' });
  }
}

function changedBottle({ bottle, purchase }: OwnedBottle, changes: BottleChanges, ofPurchase: PurchaseChanges) {
  const changed = { ...bottle, ...changes };
  // Only sold bottles have a revenue, whatever the request contains.
  if (changed.iConsumptionType !== ConsumptionTypeKey.SOLD_OR_TRADED) {
    changed.ConsumptionRevenue = undefined;
    changed.ConsumptionRevenueCurrency = undefined;
  }
  const { PurchaseDate = '' } = ofPurchase;
  // If the purchase date changes without the delivery date, a delivery date before it is set to the same day.
  if (!('DeliveryDate' in changes) && bottle.DeliveryDate && bottle.DeliveryDate < PurchaseDate) {
    changed.DeliveryDate = PurchaseDate;
  }
  if ('DeliveryDate' in changes) checkDeliveryDate({ ...purchase, ...ofPurchase }.PurchaseDate, changed.DeliveryDate);
  return changed;
}

/** Splits the purchase if only some of its bottles change. */
function changePurchase(
  { purchases, bottles }: Store,
  purchase: Purchase,
  inventory: Set<number>,
  requested: PurchaseChanges,
) {
  // Forms send 0 for "no price" too, which `costChanges` turns into `undefined`: a stored 0 is kept.
  const { BottleCost, BottleCostCurrency, ...others } = requested;
  const changes = purchase.BottleCost === 0 && BottleCost === undefined ? others : requested;
  const fields = Object.entries(changes) as [keyof PurchaseChanges, unknown][];
  if (fields.every(([field, value]) => purchase[field] === value)) return;
  const all = bottles.where('iPurchase', purchase.iPurchase);
  const moving = all.filter(({ iBottle }) => inventory.has(iBottle));
  const isSplit = moving.length < all.length;
  const { iPurchase } = purchases.put({
    ...purchase,
    ...changes,
    iPurchase: isSplit ? purchases.nextKey() : purchase.iPurchase,
  });
  if (isSplit) for (const bottle of moving) bottles.put({ ...bottle, iPurchase });
}

/** Changes all of these bottles, or none if one of them can't be changed. */
export function changeBottles(
  store: Store,
  owned: OwnedBottle[],
  changes: BottleChanges,
  ofPurchase: PurchaseChanges = {},
) {
  const changed = owned.map((one) => changedBottle(one, changes, ofPurchase));
  for (const bottle of changed) store.bottles.put(bottle);
  const inventory = new Set(changed.map(({ iBottle }) => iBottle));
  for (const purchase of new Set(owned.map((one) => one.purchase))) {
    changePurchase(store, purchase, inventory, ofPurchase);
  }
  for (const { bottle, purchase } of owned) {
    const place = store.bottles.get(bottle.iBottle);
    savePlaceNames(store, purchase.iUser, { ...place, StoreName: ofPurchase.StoreName });
  }
}

export function removeBottles({ bottles, purchases }: Store, owned: OwnedBottle[]) {
  for (const { bottle } of owned) bottles.remove(bottle.iBottle);
  for (const { purchase } of owned) {
    if (bottles.where('iPurchase', purchase.iPurchase).length === 0) purchases.remove(purchase.iPurchase);
  }
}
