import type { OwnedBottle } from '../answers/ownedBottles';
import { badRequest } from '../http/refusals';
import { addDays } from '../store/clock';
import type { Bottle, Purchase } from '../store/records';
import type { Store } from '../store/store';

export type BottleChanges = Partial<Omit<Bottle, 'iBottle' | 'iPurchase'>>;
export type PurchaseChanges = Partial<Omit<Purchase, 'iPurchase' | 'iUser' | 'iWine'>>;

const DAYS_AHEAD = 8;

export function checkConsumptionDate({ clock }: Store, date: string | undefined) {
  if (date !== undefined && date > addDays(clock.today(), DAYS_AHEAD)) {
    throw badRequest({ consumptionDate: 'This date is too far ahead.' });
  }
}

export function checkDeliveryDate(purchaseDate: string | undefined, deliveryDate: string | undefined) {
  if (purchaseDate !== undefined && deliveryDate !== undefined && deliveryDate < purchaseDate) {
    throw badRequest({ deliveryDate: 'The delivery can’t be before the purchase.' });
  }
}

/** A purchase date that comes alone takes along a delivery date that would now lie before it. */
function changedBottle({ bottle, purchase }: OwnedBottle, changes: BottleChanges, { PurchaseDate }: PurchaseChanges) {
  const changed = { ...bottle, ...changes };
  if (PurchaseDate !== undefined && !('DeliveryDate' in changes) && (bottle.DeliveryDate ?? '') < PurchaseDate) {
    changed.DeliveryDate = PurchaseDate;
  }
  checkDeliveryDate(PurchaseDate ?? purchase.PurchaseDate, changed.DeliveryDate);
  return changed;
}

/**
 * Changes all of these bottles or, when one of them can't be changed so, none. What belongs to the purchase changes for
 * these bottles only: they leave a purchase that has others.
 */
export function changeBottles(store: Store, owned: OwnedBottle[], changes: BottleChanges, ofPurchase: PurchaseChanges) {
  const { bottles, purchases } = store;
  for (const bottle of owned.map((one) => changedBottle(one, changes, ofPurchase))) bottles.put(bottle);

  const changed = Object.entries(ofPurchase) as [keyof PurchaseChanges, unknown][];
  for (const purchase of new Set(owned.map((one) => one.purchase))) {
    if (changed.every(([field, value]) => purchase[field] === value)) continue;
    const wanted = new Set(owned.map(({ bottle }) => bottle.iBottle));
    const all = bottles.where('iPurchase', purchase.iPurchase);
    const moving = all.filter(({ iBottle }) => wanted.has(iBottle));
    if (moving.length === all.length) {
      purchases.put({ ...purchase, ...ofPurchase });
      continue;
    }
    const { iPurchase } = purchases.put({ ...purchase, ...ofPurchase, iPurchase: purchases.nextKey() });
    for (const bottle of moving) bottles.put({ ...bottle, iPurchase });
  }
}

/** A purchase goes with its last bottle. */
export function removeBottles({ bottles, purchases }: Store, owned: OwnedBottle[]) {
  for (const { bottle } of owned) bottles.remove(bottle.iBottle);
  for (const { purchase } of owned) {
    if (bottles.where('iPurchase', purchase.iPurchase).length === 0) purchases.remove(purchase.iPurchase);
  }
}
