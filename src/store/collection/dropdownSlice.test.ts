import { mockApi } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { startSlices } from '@/store/testing/startSlices';

import * as lists from './dropdownSlice';

const start = () => {
  const { dispatch, getState } = startSlices({ dropdown: lists.dropdownSlice.reducer });
  return { dispatch, getLists: () => getState().dropdown };
};

it('stores the lists of the service, and keeps them when a later load fails', async () => {
  const { dispatch, getLists } = start();
  const loadAll = () =>
    Promise.all([
      dispatch(lists.fetchBinsThunk()),
      dispatch(lists.fetchBottleLocationsThunk()),
      dispatch(lists.fetchStoresThunk()),
      dispatch(lists.fetchLocalesThunk()),
      dispatch(lists.fetchCurrenciesThunk()),
      dispatch(lists.fetchCountriesThunk()),
      dispatch(lists.fetchBottleConsumptionTypesThunk()),
      dispatch(lists.fetchWineTypesThunk()),
      dispatch(lists.fetchVarietalsThunk({ country: 'France' })),
      dispatch(lists.fetchRegionsThunk('France')),
      dispatch(lists.fetchSubRegionsThunk({ country: 'France' })),
      dispatch(lists.fetchAppellationsThunk({ country: 'France' })),
    ]);

  await connectToService();
  await loadAll();
  const loaded = getLists();
  expect(loaded).toMatchObject({
    bins: expect.arrayContaining([expect.objectContaining({ Bin: 'A2', Location: 'Cellar' })]),
    locations: expect.arrayContaining([{ Location: 'Cellar' }]),
    currencies: expect.arrayContaining([expect.objectContaining({ CurrencyCode: 'USD' })]),
    locales: expect.arrayContaining([expect.objectContaining({ lcid: 1033, localeName: 'en-US' })]),
  });

  jest.spyOn(console, 'warn').mockImplementation();
  mockApi(() => ({ status: 500 }));
  await loadAll();
  expect(getLists()).toEqual(loaded);
});

it('inserts typed values in alphabetical order, without duplicates', async () => {
  const { dispatch, getLists } = start();
  const body = [null, { StoreName: 'Vine & Co' }, { StoreName: {} }, { StoreName: 'Elm Street' }, {}];
  mockApi(() => ({ status: 200, body }));
  await dispatch(lists.fetchStoresThunk());
  expect(getLists().stores.map(({ StoreName }) => StoreName)).toEqual(['Vine & Co', 'Elm Street']);
  for (const StoreName of ['', 'Elm Street', 'Maple']) dispatch(lists.addNewStore({ StoreName }));
  expect(getLists().stores.map(({ StoreName }) => StoreName)).toEqual(['Elm Street', 'Maple', 'Vine & Co']);

  for (const Location of ['Attic', 'attic', 'Attic', '']) dispatch(lists.addNewLocation({ Location }));
  expect(getLists().locations).toHaveLength(3);
  for (const Location of ['Attic', 'Attic', 'Shed']) dispatch(lists.addNewBin({ Bin: 'A1', BinSort: 'A1', Location }));
  expect(getLists().bins).toHaveLength(2);
});
