import { BottleState } from '@/constants/bottles';

import type { Bottle, Purchase } from '../store/records';
import type { Store } from '../store/store';

/** A bottle's owner and wine are stored in its purchase. */
export type OwnedBottle = { bottle: Bottle; purchase: Purchase };

export const bottlesOfPurchases = ({ bottles }: Store, purchases: Purchase[]): OwnedBottle[] =>
  purchases.flatMap((purchase) =>
    bottles.where('iPurchase', purchase.iPurchase).map((bottle) => ({ bottle, purchase })),
  );

/** The member's bottles in all states, optionally of one wine. */
export function bottlesOfMember(store: Store, iUser: number, iWine?: number) {
  const purchases =
    iWine === undefined
      ? store.purchases.where('iUser', iUser)
      : store.purchases.where('iWine', iWine).filter((purchase) => purchase.iUser === iUser);
  return bottlesOfPurchases(store, purchases);
}

export function countStates(owned: OwnedBottle[]) {
  const count = (state: BottleState) => owned.filter(({ bottle }) => bottle.BottleState === state).length;
  return {
    inCellar: count(BottleState.IN_MY_CELLAR),
    pending: count(BottleState.PENDING),
    consumed: count(BottleState.CONSUMED),
    all: owned.length,
  };
}
