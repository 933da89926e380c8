import { mockApi, respondManually } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { FETCH_LIMIT } from '@/constants/search';
import { cellarScopeSearchImageThunk } from '@/store/collection/cellarThunks';
import { startSlices } from '@/store/testing/startSlices';

import { PHOTO, upload } from '../../../service/testing/signIn';
import * as selectors from './searchSelectors';
import * as actions from './searchSlice';
import * as thunks from './searchThunks';

const start = () => startSlices({ search: actions.searchSlice.reducer });
type Store = ReturnType<typeof start>;

const photo = () =>
  upload([
    ['image', PHOTO],
    ['groupByWine', 'true'],
  ]);

const shown = ({ getState }: Store) => {
  const { status, searchImageStatus, searchImageWithNoResults, query, Results, showSearchLanding } = getState().search;
  return { status, searchImageStatus, searchImageWithNoResults, query, families: Results.ids, showSearchLanding };
};

const getCaptureIds = ({ getState }: Store) =>
  selectors.selectLabelSearchData(getState()).map(({ iCapture }) => iCapture);

const found = (iMasterFamily: number) => ({
  status: 200,
  body: { Results: [{ iMasterFamily, Vintages: [] }], Summary: { Count: 1 } },
});

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

it('shows the results for a text and for a scanned code, and stores the code', async () => {
  const { requests } = await connectToService();
  const store = start();
  await store.dispatch(thunks.searchWineThunk({ term: 'Chateau Corbinelle 1999', method: 'update label' }));
  expect(requests.at(-1)?.body).toBe('{"term":"Chateau Corbinelle 1999"}');
  expect(shown(store)).toMatchObject({ status: 'succeeded', families: [12], showSearchLanding: false });
  expect(store.getState().search).toMatchObject({ searchMethod: 'update label', Summary: { vintage: 1999 } });

  await store.dispatch(thunks.searchWineThunk({ term: '200000112015', method: 'upc' }));
  expect(shown(store)).toMatchObject({ query: '200000112015', families: [11] });
  expect(selectors.selectBarcode(store.getState())).toBe('200000112015');
});

it.each([
  ['name and year', 0, { query: '2015 Brackenfold Estate', families: [11], searchImageWithNoResults: false }],
  ['no vintage', 1, { query: 'NV Maison Tiravel', families: [13, 11], searchImageWithNoResults: false }],
  ['no text', 3, { query: undefined, families: [], searchImageWithNoResults: true }],
])('shows the results of a label photo with %s, even if taken in the collection', async (_, result, expected) => {
  const { service } = await connectToService();
  const chooseLabel = () => service.inject({ method: 'POST', url: '/standin/label', payload: { result } });
  const store = start();
  store.dispatch(actions.setSearchQuery('typed before'));

  await chooseLabel();
  await store.dispatch(thunks.searchImageThunk({ imgData: photo() }));
  const succeeded = { ...expected, searchImageStatus: 'succeeded', status: 'idle', showSearchLanding: false };
  expect(shown(store)).toEqual(succeeded);

  await chooseLabel();
  const response = await store.dispatch(cellarScopeSearchImageThunk(photo())).unwrap();
  store.dispatch(actions.clearResults());
  store.dispatch(actions.setShowSearchLanding(true));
  store.dispatch(actions.setSearchFromLabelImageSearch(response));
  expect(shown(store)).toEqual(succeeded);
  expect(getCaptureIds(store)).toHaveLength(2);
});

it('ignores stale search responses', async () => {
  const store = start();
  const respond = respondManually();
  const first = store.dispatch(thunks.searchWineThunk({ term: 'first' }));
  const second = store.dispatch(thunks.searchWineThunk({ term: 'second' }));
  const forCaller = store.dispatch(thunks.searchWineThunk({ term: 'x', method: 'upc', skipGlobalSearchUpdate: true }));
  await respond(1, found(2));
  await second;
  const settled = shown(store);
  expect(settled).toMatchObject({ status: 'succeeded', families: [2] });
  await respond(0, { status: 500 });
  await respond(2, found(3));
  await Promise.all([first, forCaller]);
  expect(shown(store)).toEqual(settled);

  const image = store.dispatch(thunks.searchImageThunk({ imgData: photo() }));
  store.dispatch(actions.clearSearchInput());
  const cleared = shown(store);
  expect(cleared).toMatchObject({ status: 'idle', searchImageStatus: 'idle', families: [] });
  await respond(3, { status: 200, body: { iCapture: 7, captureUrl: 'late', data: [] } });
  await image;
  expect(shown(store)).toEqual(cleared);
  expect(getCaptureIds(store)).toEqual([7]);
});

it('shows a search as loading immediately, and reports its failure', async () => {
  const store = start();
  mockApi(({ request }) => ({
    status: 200,
    body: request.includes('image') ? {} : { Results: { error: 'x' } },
  }));
  store.dispatch(actions.beginSearch('00012345'));
  expect(shown(store)).toMatchObject({ status: 'loading', query: '00012345', showSearchLanding: false });
  await store.dispatch(thunks.searchWineThunk({ term: '00012345' }));
  expect(shown(store)).toMatchObject({ status: 'failed', query: '00012345' });
  await store.dispatch(thunks.searchImageThunk({ imgData: photo() }));
  expect(shown(store)).toMatchObject({ searchImageStatus: 'failed', searchImageWithNoResults: true });
  void store.dispatch(thunks.searchWineThunk({ term: 'next' }));
  expect(shown(store)).toMatchObject({ searchImageWithNoResults: false });
});

it('skips only the malformed rows of a response', async () => {
  const Results = [null, { Wine: 'Nameless' }, { iMasterFamily: '5', Vintages: [null, { iWine: 7, Vintage: '2015' }] }];
  mockApi(() => ({ status: 200, body: { Results, Summary: { Count: 3, vintage: '2015' } } }));
  const store = start();
  await store.dispatch(thunks.searchWineThunk({ term: 'odd' }));
  expect(selectors.selectSearchResults(store.getState())).toEqual([
    { iMasterFamily: 5, Wine: '', Vintages: [{ iWine: 7, Vintage: 2015 }] },
  ]);
  expect(selectors.selectSearchVintage(store.getState())).toBe(2015);
});

it('keeps recent searches without duplicates, newest first, and finds those that match the text', () => {
  const { dispatch, getState } = start();
  for (const query of ['chablis', 'Pinot', 'Chablis', 'chablis']) dispatch(actions.saveSearch({ query }));
  const names = (searches: { name: string }[]) => searches.map(({ name }) => name);
  expect(names(selectors.selectSearchRecentSearches(getState()))).toEqual(['chablis', 'Chablis', 'Pinot']);
  dispatch(actions.setSearchQuery('CHA'));
  expect(names(selectors.recentSearchesMatchingSearchQuery(getState()))).toEqual(['chablis', 'Chablis']);
  dispatch(actions.clearResults());
  expect(selectors.recentSearchesMatchingSearchQuery(getState())).toEqual([]);
  expect(selectors.selectSearchRecentSearches(getState())).toHaveLength(3);
});

it('pages through the label photos, applies each change, and keeps the photo of the current search', async () => {
  await connectToService();
  const store = start();
  const { dispatch, getState } = store;
  const fetchPage = (offset: number, isRestart?: boolean) =>
    dispatch(thunks.fetchSearchLabelsThunk({ offset, limit: FETCH_LIMIT, isRestart })).unwrap();

  await fetchPage(0);
  await fetchPage(FETCH_LIMIT);
  const all = getCaptureIds(store);
  expect(all).toHaveLength(selectors.selectLabelCaptureSummary(getState())!.Rows);
  expect(all.length).toBeGreaterThan(FETCH_LIMIT);

  const oldest = all.at(-1)!;
  const [removed, matched] = all as [number, number];
  dispatch(actions.setiCapture(selectors.selectByiCapture(getState(), oldest)!));
  await fetchPage(0, true);
  await dispatch(thunks.deleteLabelCaptureThunk(removed));
  expect(getState().search.labelCaptures).toMatchObject({
    nextOffset: FETCH_LIMIT - 1,
    summary: { Rows: all.length - 1 },
  });
  await dispatch(thunks.addLabelSearchMatchThunk({ iWine: 112015, iCapture: matched }));
  expect(getCaptureIds(store)).toEqual([...all.slice(1, FETCH_LIMIT), oldest]);
  expect(selectors.selectByiCapture(getState(), matched)).toMatchObject({ iWine: 112015, iMap: expect.any(Number) });

  await dispatch(thunks.removeLabelSearchMatchThunk({ iWine: 112015, iCapture: matched }));
  expect(selectors.selectByiCapture(getState(), matched)).not.toHaveProperty('iMap');
  await dispatch(thunks.deleteLabelCaptureThunk(oldest));
  expect(selectors.selectiCapture(getState())).toBeUndefined();

  mockApi(() => ({ status: 200, body: { iCapture: `${matched}`, iMap: 1 } }));
  await dispatch(thunks.addLabelSearchMatchThunk({ iWine: 112015, iCapture: matched }));
  expect(getCaptureIds(store)).toContain(matched);

  mockApi(() => ({ status: 200, body: {} }));
  await expect(fetchPage(0, true)).rejects.toThrow();
  expect(getCaptureIds(store)).toHaveLength(FETCH_LIMIT - 1);
});

it('updates the search text after a match only if the results of that photo are shown', async () => {
  const { service } = await connectToService();
  const store = start();
  const searchPhoto = (skipGlobalSearchUpdate: boolean) =>
    store.dispatch(thunks.searchImageThunk({ imgData: photo(), skipGlobalSearchUpdate })).unwrap();
  const shownPhoto = await searchPhoto(false);
  await service.inject({ method: 'POST', url: '/standin/label', payload: { result: 1 } });
  const other = await searchPhoto(true);
  store.dispatch(actions.setSearchQuery('typed'));

  await store.dispatch(thunks.addLabelSearchMatchThunk({ iWine: 112015, iCapture: other.iCapture }));
  expect(shown(store).query).toBe('typed');
  await store.dispatch(thunks.addLabelSearchMatchThunk({ iWine: 112015, iCapture: shownPhoto.iCapture }));
  expect(shown(store).query).toBe('Brackenfold Estate 2015');
});
