import { act, fireEvent, screen } from '@testing-library/react-native';
import { NavigationContext } from 'expo-router/react-navigation';

import { track } from '@/analytics/testing/track';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { SearchMethod, SearchTab } from '@/constants/search';
import { renderWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { openRoute } from '@/navigation/testing/openRoute';
import { watchConnection } from '@/platform/network';
import {
  addVintageToResults,
  clearResults,
  resetSearchFlow,
  setiCapture,
  setSearchFromFailedQVBarcodeScan,
  setSearchFromLabelImageSearch,
  setSearchQuery,
  setSearchTab,
} from '@/store/search/searchSlice';
import { searchWineThunk } from '@/store/search/searchThunks';
import { appStore } from '@/store/testing/appStore';

import { SearchWines } from './SearchWines';

jest.mock('expo-router', () => ({ useFocusEffect: () => {}, useRouter: () => ({}) }));

const { dispatch } = appStore;

const family = (iMasterFamily: number, ...years: number[]) => ({
  iMasterFamily,
  Wine: `Quill ${iMasterFamily}`,
  Vintages: years.map((Vintage) => ({ iWine: iMasterFamily * 10_000 + Vintage, Vintage })),
});
const found = (vintage: number | undefined, ...Results: ReturnType<typeof family>[]): MockResponse => ({
  status: 200,
  body: { Results, Summary: { Count: Results.length, vintage } },
});

/** Sets the query, as the search key does, and renders the tab. */
async function search(query: string, response: MockResponse) {
  const requests = mockApi(() => response);
  dispatch(setSearchQuery(query));
  const screenOfTab = renderWith(appStore, <SearchWines />);
  await flushTimers();
  return { requests, ...screenOfTab };
}

const opened = () => openRoute.mock.calls.map(([, params]) => (params as { wineId: string }).wineId);

// Otherwise lists would update outside of `act`.
jest.useFakeTimers();

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  openRoute.mockClear();
  dispatch(clearResults());
});

it.each([
  ['the only vintage of the only wine', found(undefined, family(5, 2015)), ['52015']],
  ['the requested vintage', found(2015, family(5, 2018, 2015)), ['52015']],
  ['none of several vintages', found(undefined, family(5, 2018, 2015)), []],
  ['no other vintage than the requested one', found(2001, family(5, 2015)), []],
  ['none of several wines', found(2015, family(5, 2015), family(6, 2015)), []],
])('automatically opens %s, and nothing more after a remount', async (_, response, wines) => {
  const { unmount } = await search('quill', response);
  expect(opened()).toEqual(wines);
  unmount();
  renderWith(appStore, <SearchWines />);
  act(() => void dispatch(resetSearchFlow()));
  expect(opened()).toEqual(wines);
  expect(screen.getByText('Quill 5')).toBeVisible();
});

it('opens nothing while another tab is selected', async () => {
  dispatch(setSearchTab(SearchTab.REVIEWS));
  await search('quill', found(undefined, family(5, 2015)));
  expect(opened()).toEqual([]);
  act(() => void dispatch(setSearchTab(SearchTab.WINES)));
  await flushTimers();
  expect(opened()).toEqual(['52015']);
});

it('shows a newly added vintage without opening it', async () => {
  await search('quill 2001', found(2001, family(5, 2015)));
  expect(screen.getByText(/is not on Quorvel/)).toBeVisible();
  act(() => void dispatch(addVintageToResults({ of: 52015, vintage: { iWine: 9, Vintage: 2001 } })));
  await flushTimers();
  expect(screen.queryByText(/is not on Quorvel/)).toBeNull();
  expect(screen.getByText('2001')).toBeVisible();
  expect(opened()).toEqual([]);
});

it('opens no wine automatically when the member corrects the match of a photo', async () => {
  mockApi(() => found(undefined, family(5, 2015)));
  dispatch(setiCapture({ iCapture: 3, ImageUrl: '', UploadDate: '', SelectedResult: 'Quill 2015' }));
  await dispatch(searchWineThunk({ term: 'Quill', method: SearchMethod.UPDATE_LABEL }));
  renderWith(appStore, <SearchWines />);
  // If this reset the search method, the only match would open automatically.
  fireEvent.press(screen.getByLabelText('close'));
  expect(opened()).toEqual([]);

  fireEvent.press(screen.getByText('2015'));
  expect(opened()).toEqual(['52015']);
  expect(track).toHaveBeenLastCalledWith(
    'press search result',
    expect.objectContaining({ variant: 'manual', rank: 1, iWine: 52015, label: 'Quill 5' }),
  );
});

it('shows that a search has failed, and retries it with the same method', async () => {
  const requests = mockApi(() => ({ status: 500 }));
  dispatch(setSearchQuery('0077'));
  await dispatch(searchWineThunk({ term: '0077', method: SearchMethod.UPC }));
  renderWith(appStore, <SearchWines />);
  expect(screen.getByText('Unable to Retrieve Wines')).toBeVisible();
  fireEvent.press(screen.getByText('Try Again'));
  await flushTimers();
  expect(requests.map(({ body }) => JSON.parse(body as string))).toEqual(
    Array(2).fill({ term: '0077', method: SearchMethod.UPC }),
  );
});

it('retries a failed search once the device is online, but not while another screen is focused', async () => {
  const requests = mockApi(() => ({}));
  await dispatch(searchWineThunk({ term: 'quill' }));
  dispatch(setSearchQuery('quill'));
  let isFocused = false;
  const navigation = { isFocused: () => isFocused, addListener: () => () => {} };
  renderWith(
    appStore,
    <NavigationContext value={navigation as never}>
      <SearchWines />
    </NavigationContext>,
  );
  const reconnect = () =>
    act(async () => {
      for (const [report] of jest.mocked(watchConnection).mock.calls) [false, true].forEach(report);
    });
  await reconnect();
  expect(requests).toHaveLength(1);
  isFocused = true;
  await reconnect();
  expect(requests).toHaveLength(2);
});

it('shows no results for a text that is too short, without a request', async () => {
  const { requests } = await search('a.', found(undefined, family(5, 2015)));
  expect(screen.getByText('No Results')).toBeVisible();
  expect(requests).toEqual([]);
});

it('still shows no results for a label after its notice is closed', async () => {
  const requests = mockApi(() => found(undefined, family(5, 2015)));
  const summary = { Count: 0 };
  dispatch(
    setSearchFromLabelImageSearch({ iCapture: 3, captureUrl: '', labelSearchTerm: 'Moss 2011', summary, data: [] }),
  );
  renderWith(appStore, <SearchWines />);
  expect(screen.getByText("We didn't find a match.")).toBeVisible();
  fireEvent.press(screen.getByLabelText('close'));
  await flushTimers();
  expect(screen.getByText('No Results')).toBeVisible();
  expect(requests).toEqual([]);
});

it('searches for wines if no bottle has the scanned number', async () => {
  const requests = mockApi(({ request }) =>
    request.startsWith('post') ? found(undefined, family(5, 2015, 2018)) : { status: 404 },
  );
  dispatch(setSearchFromFailedQVBarcodeScan('12345678'));
  renderWith(appStore, <SearchWines />);
  await flushTimers();
  expect(requests.map(({ request }) => request)).toEqual(['get /bottles/12345678', 'post /search/wine/grouped']);
  expect(screen.getByText('Quill 5')).toBeVisible();
  // The service must not learn a bottle's number as the wine's product code.
  expect(appStore.getState().search.barcode).toBeUndefined();
});
