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
 * The rows of the current scope's list. All that they are made of is deferred: a press shows its own mark at once, and
 * the list, which takes far longer to draw, follows.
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
    /** Changes with what the member asks for, and stays while bottles are added or removed. */
    contents: JSON.stringify([scope, sortKey, sortOrder, filters, query, locale]),
    /** Whether the scope may hold more than its list shows. */
    isNarrowed: filterCount > 0 || !!query || hasBarcodeResult || !!filters.iWines?.length,
  };
}
