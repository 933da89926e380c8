import type { Bottle, Purchase } from '../store/records';
import type { Store } from '../store/store';
import { savePlaceNames } from './savePlaceNames';

export type NewBottle = Omit<Bottle, 'iBottle' | 'iPurchase'> & { iBottle?: number };

export function addPurchase(store: Store, fields: Omit<Purchase, 'iPurchase'>, contents: NewBottle[]) {
  const { purchases, bottles } = store;
  const { iPurchase, iUser, StoreName } = purchases.put({ ...fields, iPurchase: purchases.nextKey() });
  return contents.map((bottle) => {
    savePlaceNames(store, iUser, { ...bottle, StoreName });
    return bottles.put({ iBottle: bottles.nextKey(), ...bottle, iPurchase });
  });
}
