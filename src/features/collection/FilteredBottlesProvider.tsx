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
import { prepareBottles } from '@/store/collection/model/cellarBottles/listedBottles';
import { getFilteredBottles, type FilteredBottles } from '@/store/collection/model/getFilteredBottles';

import { useDelayedValue } from './useDelayedValue';

const NOTHING: FilteredBottles = { bottles: [], filterData: {} };

/** Works its value out when somebody first asks for it: most screens never do. */
function lazy<Value>(work: () => Value) {
  let result: { value: Value } | undefined;
  return () => (result ??= { value: work() }).value;
}

type Options = { atOnce?: boolean };

function useBottlesOfScope({ atOnce = false }: Options): FilteredBottles {
  const scope = useAppSelector(selectScope);
  const sortKey = useAppSelector(selectOrderBy)[scope];
  const drinkability = useAppSelector(selectDrinkability);
  // A reset makes a new record, whether anything was set or not.
  const filters = useAppSelector(selectScopedFilters, isEqual);
  const scopeBottles = useAppSelector(selectScopedBottles);
  const formula = useAppSelector(selectDrinkabilityFormulaProperty);
  const query = useAppSelector(selectQuery);

  const current = useMemo(
    () => ({
      hasBottles: scopeBottles.length > 0,
      read: lazy(() => getFilteredBottles({ scopeBottles, scope, sortKey, filters, query, drinkability, formula })),
    }),
    // The figures of another formula come with the next report.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [scopeBottles, filters, query, sortKey, scope, drinkability],
  );
  const earlier = useDelayedValue(current, scope);
  // While the first bottles arrive, those of a moment ago would say that there are none.
  return (atOnce || !earlier.hasBottles ? current : earlier).read();
}

const FilteredBottlesContext = createContext((_: Options) => NOTHING);

/**
 * Offers the current scope's wine cards after its filters and the member's text query. What it hands down is how to work
 * them out, which never changes: with the cards themselves each change of a bottle would go through the whole app.
 */
export function FilteredBottlesProvider({ children }: { children: ReactNode }) {
  const scopeBottles = useAppSelector(selectScopedBottles);
  useEffect(() => prepareBottles(scopeBottles), [scopeBottles]);
  return <FilteredBottlesContext value={useBottlesOfScope}>{children}</FilteredBottlesContext>;
}

/**
 * Follows a change a moment later, since it goes through all bottles: a pressed filter or sort order shows its own mark
 * first. `atOnce` is for what is drawn of the bottles together with the change.
 */
export function useFilteredBottles(options: Options = {}): FilteredBottles {
  const useBottles = use(FilteredBottlesContext);
  return useBottles(options);
}
