import { useDeferredValue } from 'react';
import { useIntl } from 'react-intl';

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
import { selectLocale } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';

import { useDelayedValue } from '../useDelayedValue';
import { useDeepMemo } from './useDeepMemo';

/**
 * The rows of the current scope's list. Their inputs are deferred, because the list takes long to render: a pressed
 * filter or sort order is marked first.
 */
export function useScopeSections(currentBottles: readonly CollectionWine[]) {
  const { formatMessage } = useIntl();
  const bottles = useDeferredValue(currentBottles);
  const currentScope = useAppSelector(selectScope);
  const scope = useDeferredValue(currentScope);
  const filters = useDelayedValue(useAppSelector(selectScopedFilters), currentScope);
  const filterCount = useDelayedValue(useAppSelector(scopedFilterCount), currentScope);
  const sortKey = useDelayedValue(useAppSelector(selectOrderBy), currentScope)[scope];
  const sortOrder = useDelayedValue(useAppSelector(selectSortDirections), currentScope)[scope];
  const query = useDelayedValue(useAppSelector(selectQuery), currentScope);
  const hasBarcodeResult = useDelayedValue(
    useAppSelector((state) => !!selectBarcodeSearchResult(state)),
    currentScope,
  );
  const locale = useAppSelector(selectLocale);

  const sections = useDeepMemo(
    () => listSections(bottles, sortKey, sortOrder, filters, locale, formatMessage),
    [bottles, filters, locale, sortKey, scope, sortOrder],
  );
  return {
    sections,
    /** Identifies the requested list. Doesn't change when bottles are added or removed. */
    contents: JSON.stringify([scope, sortKey, sortOrder, filters, query, locale]),
    /** Whether the scope may contain more wines than its list shows. */
    isNarrowed: filterCount > 0 || !!query || hasBarcodeResult || !!filters.iWines?.length,
  };
}
