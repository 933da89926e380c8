import { renderHook } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { wrapWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { setShowSearchLanding } from '@/store/search/searchSlice';
import { appStore } from '@/store/testing/appStore';

import { useNavigateToBottleForBarcode } from './useNavigateToBottleForBarcode';
import { useSearchWineFiltered } from './useSearchWineFiltered';

jest.mock('expo-router', () => ({ useRouter: () => ({}) }));

const wrapper = wrapWith(appStore);
const section = () => appStore.getState().search;
const startSearch = () => renderHook(useSearchWineFiltered, { wrapper }).result.current;

const SearchEngine = { Name: 'grapes', Shard: 'b' };
const found = {
  status: 200,
  body: { Results: [{ iMasterFamily: 5, Vintages: [] }], Summary: { Count: 1, SearchEngine } },
};
const loadingState = { status: 'loading', showSearchLanding: false, showSearchAutocomplete: false };

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  openRoute.mockClear();
  appStore.dispatch(setShowSearchLanding(true));
});

it.each([
  ['words', { term: 'St. Quill' }, { term: 'saint Quill' }, 'freeform text', []],
  [
    'a suggestion',
    { term: 'St. Quill', isFromAutocomplete: true },
    { term: 'St. Quill', method: 'exact' },
    'suggested search',
    [],
  ],
  ['a year', { term: '2015' }, { term: '2015' }, 'freeform text', []],
  ['a typed code', { term: '00123456' }, { term: '00123456', method: 'upc' }, 'freeform text', ['get /bottles/123456']],
  ['zeros', { term: '00000' }, { term: '00000', method: 'upc' }, 'freeform text', []],
  ['a scanned code', { term: '123456', method: 'upc' as const }, { term: '123456', method: 'upc' }, 'barcode', []],
])('searches all wines for %s, and shows its progress', async (_, search, body, variant, lookUps) => {
  const shown: unknown[] = [];
  const requests = mockApi(({ request }) => {
    shown.push(section());
    return request.startsWith('post') ? found : { status: 404 };
  });
  await startSearch().searchWineFiltered({ ...search, saveToSearchHistory: true });
  expect(requests.map(({ request }) => request)).toEqual([...lookUps, 'post /search/wine/grouped']);
  expect(JSON.parse(requests.at(-1)!.body as string)).toEqual(body);
  for (const state of shown) expect(state).toMatchObject({ ...loadingState, query: search.term });
  expect(section()).toMatchObject({ status: 'succeeded', Results: { ids: [5] } });
  expect(section().recentSearches[0]?.name).toBe(search.term);
  expect(track).toHaveBeenLastCalledWith(
    'view search result',
    expect.objectContaining({ variant, results: 1, ...SearchEngine }),
  );
});

it('sends no request for a text that is too short', async () => {
  const requests = mockApi(() => found);
  expect(await startSearch().searchWineFiltered({ term: 'a.', saveToSearchHistory: true })).toBe(false);
  expect(requests).toEqual([]);
});

it("opens the details of the member's own bottle, and the wine of any other", async () => {
  await connectToService();
  await appStore.dispatch(fetchBottlesThunk());
  await startSearch().searchWineFiltered({ term: '00010001' });
  expect(openRoute).toHaveBeenLastCalledWith('bottles/bottleDetails', { bottleIds: '10001', wineId: '112015' });
  expect(section()).toMatchObject({ status: 'idle', showSearchLanding: true });
  expect(section().query).toBeUndefined();

  mockApi(() => ({ status: 200, body: { iBottle: 99999999, iWine: 7 } }));
  await startSearch().searchWineFiltered({ term: '99999999' });
  expect(openRoute).toHaveBeenLastCalledWith('wine/detailsRedesign', { wineId: '7' });
});

it('passes a scanned number on to the search if there is no such bottle', async () => {
  mockApi(() => ({ status: 404 }));
  const { navigateToBottleForBarcode } = renderHook(useNavigateToBottleForBarcode, { wrapper }).result.current;
  const lookUp = navigateToBottleForBarcode({ bottleId: 99999999, shouldNavigateOnBottleNotFound: true });
  expect(section()).toMatchObject({ ...loadingState, query: '99999999' });
  expect(await lookUp).toBe(false);
  expect(section()).toMatchObject({ ...loadingState, status: 'idle', query: '99999999', barcode: '99999999' });
  expect(openRoute).toHaveBeenLastCalledWith('search');
});

it('opens no bottle once the member searches for something else', async () => {
  let respondToLookup = (_: MockResponse) => {};
  mockApi(({ request }) =>
    request.startsWith('post') ? found : new Promise<MockResponse>((resolve) => (respondToLookup = resolve)),
  );
  const first = startSearch().searchWineFiltered({ term: '99999999' });
  await startSearch().searchWineFiltered({ term: 'quill' });
  respondToLookup({ status: 200, body: { iWine: 7 } });
  await first;
  expect(openRoute).not.toHaveBeenCalled();
  expect(section()).toMatchObject({ status: 'succeeded', query: 'quill' });
});
