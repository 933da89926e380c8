import type { CollectionScope } from '@/store/collection/model/scopes';

const BASE_ACTIONS = [
  'consume',
  'addBottles',
  'addReview',
  'viewWineDetails',
  'viewMyBottles',
  'addNewVintage',
  'whereToBuy',
] as const;

export type WineAction = 'acceptDelivery' | 'relocate' | 'relocateUndrink' | 'undrink' | (typeof BASE_ACTIONS)[number];

type CardBottles = { scope: CollectionScope; hasInCellarBottles: boolean; hasPendingBottles: boolean };

function getBottleActions({ scope, hasInCellarBottles, hasPendingBottles }: CardBottles): (WineAction | false)[] {
  const acceptDelivery = hasPendingBottles && 'acceptDelivery';
  const relocate = hasInCellarBottles && 'relocate';
  switch (scope) {
    case 'cellar':
      return [acceptDelivery, relocate];
    case 'pending':
      return ['acceptDelivery'];
    case 'consumed':
      return ['undrink'];
    case 'purchased':
      return [hasInCellarBottles && 'relocateUndrink', acceptDelivery];
    case 'drinkability':
      return [relocate, acceptDelivery];
    default:
      return [];
  }
}

export const getWineActionOptions = (card: CardBottles): WineAction[] => [
  ...getBottleActions(card).filter((action) => action !== false),
  ...BASE_ACTIONS,
];
