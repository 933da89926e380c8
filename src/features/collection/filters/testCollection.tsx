import type { ReactNode } from 'react';

import { startSlices } from '@/store/testing/startSlices';
import { wrapWith } from '@/design-system/testing/renderWith';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { cellarSlice, setFiltersArray, setScope } from '@/store/collection/cellarSlice';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { getFilterRecordKey, getScopeFilters, type ScopeFilters } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { createBottle } from '@/store/collection/model/cellarBottles/testBottles';

import { FilteredBottlesProvider } from '../FilteredBottlesProvider';

type Collection = {
  /** `null` while they are loading. */
  bottles?: Partial<CellarBottle>[] | null;
  scope?: CollectionScope;
  filters?: ScopeFilters;
};

/** Store and wrapper for tests of the filter screens. Each bottle is a separate wine unless it sets `iWine`. */
export function createCollection({ bottles = [], scope = 'cellar', filters = {} }: Collection = {}) {
  const store = startSlices({ mycellar: cellarSlice.reducer, preferences: preferencesSlice.reducer });
  const App = wrapWith(store);
  const Results = bottles?.map((fields, index) => createBottle(index + 1, { iWine: index + 1, ...fields }));
  store.dispatch(
    Results ? fetchBottlesThunk.fulfilled({ Results }, '', undefined) : fetchBottlesThunk.pending('', undefined),
  );
  store.dispatch(setScope(scope));
  store.dispatch(setFiltersArray({ [getFilterRecordKey(scope)]: filters }));

  return {
    store,
    getFilters: () => getScopeFilters(store.getState().mycellar.filtersArray, scope) as ScopeFilters,
    wrapper: ({ children }: { children: ReactNode }) => (
      <App>
        <FilteredBottlesProvider>{children}</FilteredBottlesProvider>
      </App>
    ),
  };
}
