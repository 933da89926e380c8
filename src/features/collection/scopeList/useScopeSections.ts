import { useDeferredValue } from 'react';
import { useIntl } from 'react-intl';

import { selectLocale } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { useDeepMemo } from '@/utils/useDeepMemo';
import {
  scopedFilterCount,
  selectBarcodeSearchResult,
  selectOrderBy,
  selectQuery,
  selectScope,
  selectScopedFilters,
  selectSortDirections,
} from '@/store/collection/cellarSelectors';
import { defaultGroups } from '@/store/collection/model/sections/defaultGroups';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

/** The rows of the current scope's list. */
export function useScopeSections(bottles: readonly CollectionWine[]) {
  const { formatMessage } = useIntl();
  const scope = useAppSelector(selectScope);
  const filters = useAppSelector(selectScopedFilters);
  const filterCount = useAppSelector(scopedFilterCount);
  const orderBy = useAppSelector(selectOrderBy);
  const sortOrder = useAppSelector(selectSortDirections)[scope];
  const locale = useAppSelector(selectLocale);
  const hasBarcodeResult = useAppSelector((state) => !!selectBarcodeSearchResult(state));
  // Deferred as it is for the cards: with the store's own, the list would jump to its top before the new cards come.
  const query = useDeferredValue(useAppSelector(selectQuery));

  const sortKey = orderBy[scope];
  const group = (sortKey !== 'all' && defaultGroups[sortKey]) || defaultGroups.allWines;
  const sections = useDeepMemo(
    () => group({ bottles, sortOrder, filters, locale, formatMessage }),
    [bottles, filters, locale, orderBy, scope, sortOrder],
  );
  return {
    sections,
    /** Changes with what the member asks for, and stays while bottles are added or removed. */
    contents: JSON.stringify([scope, sortKey, sortOrder, filters, query, locale]),
    /** Whether the scope may hold more than its list shows. */
    isNarrowed: filterCount > 0 || !!query || hasBarcodeResult || !!filters.iWines?.length,
  };
}
