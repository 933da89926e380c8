import type { ScopeFilters } from '../filters/scopeFilters';
import type { FormatMessage } from '../formatMessage';
import type { CollectionSortKey, SortDirection } from '../scopes';
import type { CollectionWine } from '../wines/collectionWine';
import { defaultGroups } from './defaultGroups';
import type { SectionListItem } from './sectionListModel';

export function listSections(
  bottles: readonly CollectionWine[],
  sortKey: CollectionSortKey,
  sortOrder: SortDirection,
  filters: ScopeFilters,
  locale: string | undefined,
  formatMessage: FormatMessage,
): readonly SectionListItem[] {
  const group = (sortKey !== 'all' && defaultGroups[sortKey]) || defaultGroups.allWines;
  return group({ bottles, sortOrder, filters, locale, formatMessage });
}
