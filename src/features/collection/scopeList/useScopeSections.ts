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
import { listSections } from '@/store/collection/model/sections/listSections';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

/**
 * The rows of the current scope's list. All that they are made of is deferred: a press shows its own mark at once, and
 * the list, which takes far longer to draw, follows.
 */
export function useScopeSections(currentBottles: readonly CollectionWine[]) {
  const { formatMessage } = useIntl();
  const bottles = useDeferredValue(currentBottles);
  const scope = useDeferredValue(useAppSelector(selectScope));
  const filters = useDeferredValue(useAppSelector(selectScopedFilters));
  const filterCount = useDeferredValue(useAppSelector(scopedFilterCount));
  const sortKey = useDeferredValue(useAppSelector(selectOrderBy))[scope];
  const sortOrder = useDeferredValue(useAppSelector(selectSortDirections))[scope];
  const query = useDeferredValue(useAppSelector(selectQuery));
  const hasBarcodeResult = useDeferredValue(useAppSelector((state) => !!selectBarcodeSearchResult(state)));
  const locale = useAppSelector(selectLocale);

  const sections = useDeepMemo(
    () => listSections(bottles, sortKey, sortOrder, filters, locale, formatMessage),
    [bottles, filters, locale, sortKey, scope, sortOrder],
  );
  return {
    sections,
    /** Changes with what the member asks for, and stays while bottles are added or removed. */
    contents: JSON.stringify([scope, sortKey, sortOrder, filters, query, locale]),
    /** Whether the scope may hold more than its list shows. */
    isNarrowed: filterCount > 0 || !!query || hasBarcodeResult || !!filters.iWines?.length,
  };
}
