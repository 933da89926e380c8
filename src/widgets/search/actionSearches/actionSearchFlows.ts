import { CATEGORIES } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

/** The searches that start an action on bottles. The camera returns to the one that opened it. */
export const ACTION_SEARCH_FLOWS = {
  addBottles: {
    route: ROUTES.ADD_BOTTLES_ACTION_SEARCH,
    category: CATEGORIES.ADD_BOTTLES,
    cameraCategory: CATEGORIES.ADD_BOTTLES,
    /** The others search the member's bottles. */
    searchesAllWines: true,
  },
  consumeBottles: {
    route: ROUTES.CONSUME_BOTTLES_ACTION_SEARCH,
    category: CATEGORIES.CONSUME,
    cameraCategory: CATEGORIES.CONSUME,
    searchesAllWines: false,
  },
  relocateBottles: {
    route: ROUTES.RELOCATE_BOTTLES_ACTION_SEARCH,
    category: CATEGORIES.RELOCATE_BOTTLES,
    cameraCategory: CATEGORIES.MY_BOTTLES,
    searchesAllWines: false,
  },
  acceptDelivery: {
    route: ROUTES.ACCEPT_DELIVERY_ACTION_SEARCH,
    category: CATEGORIES.ACCEPT_DELIVERY,
    cameraCategory: CATEGORIES.ACCEPT_DELIVERY,
    searchesAllWines: false,
  },
} as const;

export type ActionSearchFlow = keyof typeof ACTION_SEARCH_FLOWS;
export const actionSearchFlows = Object.keys(ACTION_SEARCH_FLOWS) as ActionSearchFlow[];
