import type { CollectionScope } from '@/store/collection/model/scopes';

export const CELLAR_SCOPE_ICONS: Readonly<Record<CollectionScope, string>> = {
  cellar: 'WineBin',
  pending: 'CollectionPending',
  consumed: 'CollectionConsumed',
  purchased: 'CollectionPurchased',
  drinkability: 'CollectionReadytoDrink',
};
