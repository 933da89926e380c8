import { isEqual } from 'es-toolkit/predicate/isEqual';
import { createContext, use, useMemo, type ReactNode } from 'react';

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
import { getFilteredBottles, type FilteredBottles } from '@/store/collection/model/getFilteredBottles';

import { useDelayedValue } from './useDelayedValue';

const NOTHING: FilteredBottles = { bottles: [], filterData: {} };

/** Computes the value on first read: the current cards aren't needed while the earlier ones are still shown. */
function lazy<Value>(work: () => Value) {
  let result: { value: Value } | undefined;
  return () => (result ??= { value: work() }).value;
}

type Options = { isImmediate?: boolean };

function useBottlesOfScope({ isImmediate = false }: Options): FilteredBottles {
  const scope = useAppSelector(selectScope);
  const sortKey = useAppSelector(selectOrderBy)[scope];
  const drinkability = useAppSelector(selectDrinkability);
  // A reset creates a new object, even if no filter was set.
  const filters = useAppSelector(selectScopedFilters, isEqual);
  const scopeBottles = useAppSelector(selectScopedBottles);
  const formula = useAppSelector(selectDrinkabilityFormulaProperty);
  const query = useAppSelector(selectQuery);

  const current = useMemo(
    () => ({
      hasBottles: scopeBottles.length > 0,
      read: lazy(() => getFilteredBottles({ scopeBottles, scope, sortKey, filters, query, drinkability, formula })),
    }),
    // Without `formula`: the scores of another formula arrive with the next drinkability report.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [scopeBottles, filters, query, sortKey, scope, drinkability],
  );
  const earlier = useDelayedValue(current, scope);
  // When the first bottles arrive, the delayed value is still empty.
  return (isImmediate || !earlier.hasBottles ? current : earlier).read();
}

const FilteredBottlesContext = createContext((_: Options) => NOTHING);

/**
 * Provides the current scope's wine cards, filtered and searched. The context holds a hook, which never changes: if it
 * held the cards, each changed bottle would propagate through the whole app.
 */
export const FilteredBottlesProvider = ({ children }: { children: ReactNode }) => (
  <FilteredBottlesContext value={useBottlesOfScope}>{children}</FilteredBottlesContext>
);

/**
 * Delayed, because filtering goes through all bottles: a pressed filter or sort order shows as selected first.
 * `isImmediate` skips the delay, for values that must change in the same render.
 */
export function useFilteredBottles(options: Options = {}): FilteredBottles {
  const useBottles = use(FilteredBottlesContext);
  return useBottles(options);
}
