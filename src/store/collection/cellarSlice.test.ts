import { mockApi, respondManually, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { deleteMyReviewThunk } from '@/store/notes/noteThunks';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import type { AppDispatch, RootState } from '@/store/store';
import { startSlices } from '@/store/testing/startSlices';

import {
  allScopeSummariesSelector,
  scopedFilterCount,
  selectBottles,
  selectDrinkability,
  selectFetchStatus,
  selectQuery,
  selectScopedBottles,
  selectScopedFilters,
} from './cellarSelectors';
import * as cellar from './cellarSlice';
import * as thunks from './cellarThunks';

const { IN_MY_CELLAR, PENDING, CONSUMED } = BottleState;

const row = (iBottle: number, BottleStateNow: BottleState, more?: object) => ({
  iBottle,
  iWine: 100 + (iBottle % 2),
  Wine: 'Quill',
  BottleState: BottleStateNow,
  ...more,
});
const rows = [
  row(1, IN_MY_CELLAR, { Value: 10, Price: 4 }),
  row(2, IN_MY_CELLAR, { Value: 5 }),
  row(3, PENDING, { Value: 7, Price: 8 }),
  row(5, CONSUMED, { Value: 90 }),
];
const report = [{ iWine: 100, Wine: 'Quill', Available: 2 }];

let dispatch: AppDispatch;
let getState: () => RootState;

const respondWith = (response: MockResponse) => mockApi(() => ({ status: 200, ...response }));
const read = <Value>(select: (state: RootState) => Value) => select(getState());
const listIds = () => read(selectBottles).map(({ iBottle }) => iBottle);

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  ({ dispatch, getState } = startSlices({
    mycellar: cellar.cellarSlice.reducer,
    preferences: preferencesSlice.reducer,
  }));
  respondWith({ body: { Summary: {}, Results: rows } });
  await dispatch(thunks.fetchBottlesThunk());
  respondWith({ body: { Results: report } });
  await dispatch(thunks.fetchDrinkabilityThunk());
});

const { fetchBottlesThunk, fetchConsumedThunk, fetchDrinkabilityThunk } = thunks;

it.each([
  ['all bottles', fetchBottlesThunk, { body: { Results: [row(9, PENDING)] } }, [9], 'succeeded'],
  ['no bottles', fetchBottlesThunk, { body: { Results: [] } }, [], 'succeeded'],
  [
    'the bottles in one state',
    fetchConsumedThunk,
    { body: { Results: [row(1, CONSUMED), row(9, CONSUMED)] } },
    [1, 2, 3, 5, 9],
    'succeeded',
  ],
  ['a server error', fetchBottlesThunk, { status: 500 }, [1, 2, 3, 5], 'failed'],
  ['no response', fetchConsumedThunk, { status: undefined }, [1, 2, 3, 5], 'failed'],
  ['the page of a captive portal', fetchBottlesThunk, { body: '<html>Sign in</html>' }, [1, 2, 3, 5], 'failed'],
  ['an empty body', fetchBottlesThunk, { body: '' }, [1, 2, 3, 5], 'failed'],
  ['an object without bottles', fetchBottlesThunk, { body: {} }, [1, 2, 3, 5], 'failed'],
  ['a bare array', fetchConsumedThunk, { body: [] }, [1, 2, 3, 5], 'failed'],
  ['rows of another kind', fetchBottlesThunk, { body: { Results: [null, { id: 1 }] } }, [1, 2, 3, 5], 'failed'],
])('has the right bottles and status after a load with %s', async (_, fetch, response, ids, status) => {
  respondWith(response);
  const load = dispatch(fetch());
  expect(read(selectFetchStatus)).toMatchObject({ consumed: 'loading', drinkability: 'succeeded' });
  await load;
  expect(listIds()).toEqual(ids);
  expect(read(selectFetchStatus).consumed).toBe(status);
  expect(read(allScopeSummariesSelector).purchased.Bottles).toBe(ids.length);
});

it('drops only malformed fields, and keeps bottles whose rows are malformed', async () => {
  const before = read(selectBottles);
  const malformed = {
    iBottle: '9',
    iWine: '7',
    BottleState: '1',
    Vintage: '2015',
    Value: 'much',
    Bin: 12,
    Keywords: true,
  };
  respondWith({ body: { Results: [null, { iBottle: 1 }, row(2, PENDING, { SortWine: 5, Wine: null }), malformed] } });
  await dispatch(fetchBottlesThunk());
  expect(read(selectBottles)).toEqual([
    before[0],
    expect.objectContaining({ iBottle: 2, bottleState: PENDING, wine: '5' }),
    { iBottle: 9, iWine: 7, bottleState: IN_MY_CELLAR, vintage: 2015, bin: '12' },
  ]);
});

it('skips malformed rows of the drinkability report', async () => {
  respondWith({
    body: { Results: [null, { Wine: 'Quill' }, { iWine: '7', Wine: 'Amber', Available: '2.5', Bell: [] }] },
  });
  await dispatch(fetchDrinkabilityThunk());
  expect(read(selectDrinkability)).toEqual([
    { iWine: 7, Wine: 'Amber', Keywords: 'Amber', Formula: 0, Available: 2.5 },
  ]);
});

it.each([{ status: 500 }, { body: {} }])('keeps the drinkability report after the response %j', async (response) => {
  respondWith(response);
  await dispatch(fetchDrinkabilityThunk());
  expect(read(selectDrinkability)).toEqual([{ ...report[0], Keywords: 'Quill', Formula: 0 }]);
  expect(read(selectFetchStatus)).toMatchObject({ drinkability: 'failed', cellar: 'succeeded' });
});

it('keeps the identity of the list after a load without changes', async () => {
  const before = read(selectScopedBottles);
  respondWith({ body: { Results: rows.map((one) => ({ ...one })) } });
  await dispatch(fetchBottlesThunk());
  expect(read(selectScopedBottles)).toBe(before);
});

it('merges the changes of one wine, and sends no request for a wine outside the collection', async () => {
  const handler = jest.fn(() => ({
    status: 200,
    body: { Results: [row(2, IN_MY_CELLAR, { Value: 5, PScore: '93' }), null] },
  }));
  mockApi(handler);
  await dispatch(thunks.refetchBottlesOfWineThunk(999));
  await dispatch(thunks.refetchBottlesOfWineThunk(100));
  expect(handler).toHaveBeenCalledTimes(1);
  expect(read(selectBottles).map(({ pScore }) => pScore)).toContain('93');
  expect(listIds().sort()).toEqual([1, 2, 3, 5]);
});

it('does not bring back the score of a review that was deleted during the load', async () => {
  const respond = respondManually();
  const load = dispatch(fetchBottlesThunk());
  const deleted = dispatch(deleteMyReviewThunk({ wineId: 100, noteId: 7 }));
  await respond(1, {});
  await deleted;
  await respond(0, { body: { Results: [row(1, IN_MY_CELLAR, { PScore: '92' })] } });
  await respond(2, { body: { Results: [row(1, IN_MY_CELLAR)] } });
  await load;
  expect(read(selectBottles)[0]?.pScore).toBeUndefined();
});

it('counts each scope', async () => {
  respondWith({ body: { Results: [...rows, row(6, PENDING)] } });
  await dispatch(fetchBottlesThunk());
  expect(read(allScopeSummariesSelector)).toEqual({
    cellar: { Wines: 2, Bottles: 2, Value: 15, Price: 4 },
    pending: { Wines: 2, Bottles: 2, Value: 7, Price: 8 },
    consumed: { Wines: 1, Bottles: 1 },
    drinkability: { Wines: 2, Bottles: 4, Value: 22 },
    purchased: { Wines: 2, Bottles: 5 },
  });
  dispatch(cellar.updateBottlesState({ bottleIds: [1], changes: { value: 20 } }));
  expect(read(allScopeSummariesSelector).cellar).toMatchObject({ Bottles: 2, Value: 25 });
});

it.each([
  ['cellar', [1, 2, 3]],
  ['pending', [3]],
  ['consumed', [5]],
  ['purchased', [1, 2, 3, 5]],
  ['drinkability', [1, 2, 3, 5]],
  ['attic', [1, 2, 3]],
])('the scope %s contains the bottles %j', (scope, ids) => {
  dispatch(cellar.setScope(scope));
  expect(read(selectScopedBottles).map(({ iBottle }) => iBottle)).toEqual(ids);
});

it('filters the current scope by barcode until its search is reset', async () => {
  dispatch(cellar.setScope('pending'));
  respondWith({
    body: {
      Summary: { searchTerm: '077' },
      Results: [{ iWine: 4, Vintages: [4, '5', null].map((iWine) => ({ iWine, Vintage: 2015 })) }, null],
    },
  });
  await dispatch(thunks.cellarBarcodeSearchThunk({ term: '077' }));
  expect(read(selectScopedFilters).iWines).toEqual([-1, 4, 5]);
  expect(read(scopedFilterCount)).toBe(0);

  dispatch(cellar.saveQuery('quill'));
  expect(read(selectScopedFilters).iWines).toEqual([-1, 4, 5]);
  expect(getState().mycellar.barcodeSearchResult).toBeUndefined();

  dispatch(cellar.setScope('cellar'));
  dispatch(cellar.resetBarcodeSearch());
  dispatch(cellar.setScope('pending'));
  expect(read(selectScopedFilters).iWines).toEqual([-1, 4, 5]);
  dispatch(cellar.resetBarcodeSearch());
  expect(read(selectScopedFilters).iWines).toEqual([]);

  respondWith({ body: {} });
  await dispatch(thunks.cellarBarcodeSearchThunk({ term: '078' }));
  expect(read(selectScopedFilters).iWines).toEqual([]);
});

it('searches for the text of a photographed label', () => {
  dispatch(cellar.setLabelSearch({ iCapture: 1, summary: { searchTerm: 'quill' } } as never));
  dispatch(cellar.setLabelSearch(undefined));
  expect(read(selectQuery)).toBe('quill');
  dispatch(cellar.setLabelSearch({ summary: { searchTerm: 'quill 1001' } } as never));
  expect(read(selectQuery)).toBe('quill');
  dispatch(cellar.resetLabelSearchResult());
  expect(read(selectQuery)).toBe('');
});

it('changes and resets the filters and the sort order of one scope', () => {
  const initial = getState().mycellar;
  dispatch(cellar.setFiltersArray({ cellarFilters: { price: { min: '5' }, includeNV: false, country: ['Italy'] } }));
  expect(read(selectScopedFilters)).toMatchObject({ price: { min: '5' }, country: ['Italy'], region: [] });
  expect(read(scopedFilterCount)).toBe(3);
  dispatch(cellar.resetFilterValue('country'));
  expect(read(scopedFilterCount)).toBe(2);
  dispatch(cellar.resetScopedFilters());
  expect(getState().mycellar.filtersArray).toEqual(initial.filtersArray);

  dispatch(cellar.setOrderBy({ cellar: 'price' }));
  dispatch(cellar.setSortDirections({ cellar: 'desc' }));
  expect(getState().mycellar.orderBy).toEqual({ ...initial.orderBy, cellar: 'price' });
  dispatch(cellar.resetScopeOrderBySortDirection('cellar'));
  expect(getState().mycellar).toEqual({ ...initial, resetToDefault: true });
});
