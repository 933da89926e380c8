import type { ScopeFilters } from '../filters/scopeFilters';
import type { FormatMessage } from '../formatMessage';
import { areAlike, rememberAndUpdate, replaceItems } from '../rememberPerList';
import type { CollectionSortKey, SortDirection } from '../scopes';
import type { CollectionWine } from '../wines/collectionWine';
import { defaultGroups } from './defaultGroups';
import type { SectionListItem } from './sectionListModel';

const hasSameName = (a: CollectionWine, b: CollectionWine) => a.sortWine === b.sortWine && a.vintage === b.vintage;

/** The rows of a list in the order that the member has chosen. */
export const listSections = rememberAndUpdate(
  (
    bottles: readonly CollectionWine[],
    sortKey: CollectionSortKey,
    sortOrder: SortDirection,
    filters: ScopeFilters,
    locale: string | undefined,
    formatMessage: FormatMessage,
  ): readonly SectionListItem[] => {
    const group = (sortKey !== 'all' && defaultGroups[sortKey]) || defaultGroups.allWines;
    return group({ bottles, sortOrder, filters, locale, formatMessage });
  },
  // By name each wine stays where it is, whatever else changes about it.
  (rows, replaced, sortKey) =>
    sortKey === 'all' && areAlike(replaced, hasSameName) ? replaceItems(rows, replaced) : undefined,
);
