import type { CollectionScope, CollectionSortKey, SortDirection } from './scopes';

type ScopeSort = { orderBy: CollectionSortKey; sortDirection: SortDirection };

export const defaultScopeSortDirectionAndOrderBy: Readonly<Record<CollectionScope, Readonly<ScopeSort>>> = {
  cellar: { orderBy: 'all', sortDirection: 'asc' },
  purchased: { orderBy: 'purchaseDate', sortDirection: 'desc' },
  consumed: { orderBy: 'consumedDate', sortDirection: 'desc' },
  pending: { orderBy: 'purchaseDate', sortDirection: 'desc' },
  drinkability: { orderBy: 'drinkability', sortDirection: 'desc' },
};

export function isDefaultSortDirectionAndOrderBy(
  scope: CollectionScope,
  orderBy: CollectionSortKey,
  sortDirection: SortDirection,
): boolean {
  const defaults = defaultScopeSortDirectionAndOrderBy[scope];
  return defaults.orderBy === orderBy && defaults.sortDirection === sortDirection;
}
