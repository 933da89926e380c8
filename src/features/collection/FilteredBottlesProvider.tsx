import { isEqual } from 'es-toolkit/predicate/isEqual';
import { createContext, use, useEffect, useMemo, type ReactNode } from 'react';

import { selectDrinkabilityFormulaProperty } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import {
  selectDrinkability,
  selectOrderBy,
  selectQuery,
  selectScope,
  selectScopedBottles,
  selectScopedFilters,
} from '@/store/collection/cellarSelectors';
import { sortByName } from '@/store/collection/model/cellarBottles/sortByName';
import {
  getFilteredBottles,
  type CollectionQuery,
  type FilteredBottles,
} from '@/store/collection/model/getFilteredBottles';
import { whenIdle } from '@/utils/whenIdle';

import { useDelayedValue } from './useDelayedValue';

const QueryContext = createContext<CollectionQuery | undefined>(undefined);

/** Provides what the current scope's wine cards depend on. Only screens that show the cards compute them. */
export function FilteredBottlesProvider({ children }: { children: ReactNode }) {
  const scope = useAppSelector(selectScope);
  const sortKey = useAppSelector(selectOrderBy)[scope];
  const drinkability = useAppSelector(selectDrinkability);
  // A reset creates a new object, even if no filter was set.
  const filters = useAppSelector(selectScopedFilters, isEqual);
  const scopeBottles = useAppSelector(selectScopedBottles);
  const formula = useAppSelector(selectDrinkabilityFormulaProperty);
  const query = useAppSelector(selectQuery);
  const value = useMemo(
    () => ({ scopeBottles, scope, sortKey, filters, query, drinkability, formula }),
    // Without `formula`: the scores of another formula arrive with the next drinkability report.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [scopeBottles, filters, query, sortKey, scope, drinkability],
  );
  // Sorting the names when the first list opens would delay it on low-end phones.
  useEffect(() => void whenIdle(() => sortByName(scopeBottles)), [scopeBottles]);
  return <QueryContext value={value}>{children}</QueryContext>;
}

const NOTHING: FilteredBottles = { bottles: [], filterData: {} };

/**
 * The current scope's wine cards, filtered and searched. Delayed, because filtering goes through all bottles: a pressed
 * filter or sort order shows as selected first. `isImmediate` skips the delay, for values that must change in the same
 * render.
 */
export function useFilteredBottles({ isImmediate = false } = {}): FilteredBottles {
  const current = use(QueryContext);
  const earlier = useDelayedValue(current, current?.scope);
  // When the first bottles arrive, the delayed query has none.
  const query = isImmediate || !earlier?.scopeBottles.length ? current : earlier;
  return useMemo(() => (query ? getFilteredBottles(query) : NOTHING), [query]);
}
