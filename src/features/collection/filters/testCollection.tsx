import { configureStore } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';
import { Portal } from 'react-native-paper';
import { Provider } from 'react-redux';

import { IntlForTests } from '@/localisation/IntlForTests';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { cellarSlice, setFiltersArray, setScope } from '@/store/collection/cellarSlice';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { getFilterRecordKey, getScopeFilters, type ScopeFilters } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { createBottle } from '@/store/collection/model/cellarBottles/testBottles';

import { FilteredBottlesProvider } from '../FilteredBottlesProvider';

type Collection = { bottles?: Partial<CellarBottle>[]; scope?: CollectionScope; filters?: ScopeFilters };

/** What the filter screens of a test stand in. Each bottle is a wine of its own unless it names one. */
export function createCollection({ bottles = [], scope = 'cellar', filters = {} }: Collection = {}) {
  const store = configureStore({
    reducer: { mycellar: cellarSlice.reducer, preferences: preferencesSlice.reducer },
  });
  const Results = bottles.map((fields, index) => createBottle(index + 1, { iWine: index + 1, ...fields }));
  store.dispatch(fetchBottlesThunk.fulfilled({ Results }, '', undefined));
  store.dispatch(setScope(scope));
  store.dispatch(setFiltersArray({ [getFilterRecordKey(scope)]: filters }));

  return {
    store,
    getFilters: () => getScopeFilters(store.getState().mycellar.filtersArray, scope) as ScopeFilters,
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>
        <IntlForTests>
          <FilteredBottlesProvider>
            <Portal.Host>{children}</Portal.Host>
          </FilteredBottlesProvider>
        </IntlForTests>
      </Provider>
    ),
  };
}
