import type { WinePurchase } from '@/api/records/purchase';
import { BottleState } from '@/constants/bottles';
import type { Bottle } from '@/store/collection/model/bottles/bottle';

/** Purpose of the selection. Determines which bottles are listed and what happens to the selected ones. */
export type Flow = 'edit' | 'accept delivery' | 'consume' | 'relocate' | 'undrink';

type FlowRule = {
  isPurchaseListed: (purchase: WinePurchase) => boolean;
  isBottleListed: (bottle: Bottle) => boolean;
};

const FLOWS: Record<Flow, FlowRule> = {
  edit: { isPurchaseListed: () => true, isBottleListed: () => true },
  'accept delivery': {
    isPurchaseListed: ({ Pending = 0 }) => Pending > 0,
    isBottleListed: (bottle) => bottle.BottleState === BottleState.PENDING,
  },
  consume: {
    isPurchaseListed: ({ Pending = 0, Remaining = 0 }) => Pending > 0 || Remaining > 0,
    isBottleListed: (bottle) => bottle.BottleState !== BottleState.CONSUMED,
  },
  relocate: {
    isPurchaseListed: ({ Pending, Remaining = 0 }) => Remaining > 0 && !Pending,
    isBottleListed: (bottle) => bottle.BottleState === BottleState.IN_MY_CELLAR,
  },
  undrink: {
    isPurchaseListed: ({ PurchaseQuantity, Remaining = PurchaseQuantity }) => Remaining < PurchaseQuantity,
    isBottleListed: (bottle) => bottle.BottleState === BottleState.CONSUMED,
  },
};

/** Links can contain any flow: falls back to `edit`. */
export const toFlow = (name: string): Flow => (Object.hasOwn(FLOWS, name) ? (name as Flow) : 'edit');

export const filterPurchasesByFlow = (purchases: readonly WinePurchase[], flow: Flow) =>
  purchases.filter(FLOWS[flow].isPurchaseListed);

export const filterBottleByFlow = (bottle: Bottle, flow: Flow) => FLOWS[flow].isBottleListed(bottle);
