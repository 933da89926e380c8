import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { NavigationContext } from 'expo-router/react-navigation';
import { BackHandler } from 'react-native';

import { track } from '@/analytics/testing/track';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { renderWith } from '@/design-system/testing/renderWith';
import { advanceTimers, flushTimers } from '@/design-system/testing/timers';
import { openRoute } from '@/navigation/testing/openRoute';
import {
  clearResults,
  restartSearch,
  saveSearch,
  setiCapture,
  setSearchFromCollectionBarcodeScan,
  setSearchFromLabelImageSearch,
  setShowSearchLanding,
} from '@/store/search/searchSlice';
import { appStore } from '@/store/testing/appStore';

import { SearchScreen } from './SearchScreen';

jest.mock('expo-router', () => ({ useFocusEffect: () => {}, usePathname: () => '/search', useRouter: () => ({}) }));

const { dispatch, getState } = appStore;

const field = () => screen.getByTestId('search-input');
const type = (text: string) => fireEvent.changeText(field(), text);
const submit = (text: string) => {
  type(text);
  fireEvent(field(), 'submitEditing', { nativeEvent: { text } });
};

/** Only the texts that start a search when pressed. */
const offered = () =>
  screen
    .queryAllByA11yHint('press to search for this item')
    .map((row) => within(row).getByText(/\w/, { includeHiddenElements: false }).props.children as string);

const suggest = (...labels: string[]): MockResponse => ({ status: 200, body: labels.map((label) => ({ label })) });
const found: MockResponse = {
  status: 200,
  body: {
    Results: [
      { iMasterFamily: 5, Wine: 'Quill', Vintages: [] },
      { iMasterFamily: 6, Wine: 'Quillet', Vintages: [] },
    ],
    Summary: { Count: 2 },
  },
};

/** Renders the search. Returns a function that lists its requests, except the one for past label searches. */
const open = (respond: (sent: SentRequest) => MockResponse | Promise<MockResponse>, search = <SearchScreen />) => {
  const requests = mockApi((request) =>
    request.request.includes('labelsearches') ? { status: 200, body: { Results: [] } } : respond(request),
  );
  renderWith(appStore, search);
  fireEvent(field(), 'focus');
  return () => requests.map(({ request }) => request).filter((request) => !request.includes('labelsearches'));
};

jest.useFakeTimers();

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  dispatch(clearResults());
  dispatch(setShowSearchLanding(true));
});

it('shows matching recent searches first, then the debounced suggestions of the service', async () => {
  for (const query of ['Corvo', 'Pinot', 'Corbin']) dispatch(saveSearch({ query }));
  dispatch(clearResults());
  const sent = open(({ request }) => (request.startsWith('post') ? found : suggest('Corbin', 'Corton', 'Cornas')));
  expect(offered()).toEqual(['Corbin', 'Pinot', 'Corvo']);

  type('co');
  type('cor');
  expect(offered()).toEqual(['Corbin', 'Corvo']);
  await advanceTimers(300);
  expect(sent()).toEqual(['get /ac/wines?q=cor']);
  expect(offered()).toEqual(['Corbin', 'Corvo', 'Corton', 'Cornas']);

  fireEvent.press(screen.getByText('Cornas'));
  expect(track).toHaveBeenCalledWith(
    'submit search',
    expect.objectContaining({ query: 'Cornas', searchQuery: 'cor', rank: 4, searchRank: 2, numSearchResults: 3 }),
  );
  await flushTimers();
  expect(getState().search).toMatchObject({ query: 'Cornas', searchMethod: 'exact', status: 'succeeded' });

  type('cor');
  fireEvent.press(screen.getByText('Corvo'));
  await flushTimers();
  expect(getState().search).toMatchObject({ query: 'Corvo', status: 'succeeded' });
});

it('ignores suggestions once the member goes back or starts a search', async () => {
  const resolvers: ((response: MockResponse) => void)[] = [];
  open(({ request }) => (request.startsWith('post') ? found : new Promise((resolve) => resolvers.push(resolve))));
  for (const leave of [() => fireEvent.press(screen.getByLabelText('go back')), () => submit('quill')]) {
    type('qui');
    await flushTimers();
    expect(getState().search.autocompleteLoading).toBe(true);
    leave();
    resolvers.at(-1)!(suggest('late'));
    await flushTimers();
    expect(getState().search).toMatchObject({ autocompleteLoading: false, autocompleteResults: [] });
  }
});

it.each([
  ['words, each time they are submitted', 'quill', ['post /search/wine/grouped', 'post /search/wine/grouped']],
  ['a year', '2015', ['post /search/wine/grouped', 'post /search/wine/grouped']],
  [
    'a number, first as a bottle number',
    '0012345',
    ['get /bottles/12345', 'post /search/wine/grouped', 'get /bottles/12345', 'post /search/wine/grouped'],
  ],
])('searches for %s', async (_, text, requests) => {
  const sent = open(({ request }) => (request.startsWith('post') ? found : { status: 404 }));
  submit(text);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Wines');
  await flushTimers();
  fireEvent(field(), 'submitEditing', { nativeEvent: { text } });
  await flushTimers();
  expect(sent()).toEqual(requests);
  expect(screen.getByText('Quillet')).toBeVisible();
  expect(field().props.value).toBe(text);

  type(`${text} x`);
  expect(screen.queryByText('Quillet')).toBeNull();
});

it.each(['cinsault', '0054321'])('searches for %s from another screen, without saving the search', async (text) => {
  const sent = open(({ request }) => (request.startsWith('post') ? found : { status: 404 }));
  await act(async () => dispatch(restartSearch(text)));
  await flushTimers();
  expect(sent().at(-1)).toBe('post /search/wine/grouped');
  expect(screen.getByText('Quillet')).toBeVisible();
  expect(getState().search.recentSearches.map(({ name }) => name)).not.toContain(text);
});

it.each([
  restartSearch('quill'),
  setSearchFromCollectionBarcodeScan(found.body as never),
  setSearchFromLabelImageSearch({ iCapture: 3 } as never),
])('leaves the back key to the navigation after $type, which returns to the other screen', async (start) => {
  const remove = jest.fn();
  const listen = jest.spyOn(BackHandler, 'addEventListener').mockReturnValue({ remove });
  open(() => found);
  expect(remove).not.toHaveBeenCalled();
  act(() => void dispatch(start));
  await flushTimers();
  expect(remove).toHaveBeenCalledTimes(listen.mock.calls.length);
});

it('searches without the space that keyboards add after a word', async () => {
  open(() => found);
  for (const enter of [type, submit]) {
    enter('mirelda ');
    expect(getState().search.query).toBe('mirelda');
    await flushTimers();
  }
});

it('handles the back key while the member is typing, also after a link without a text', async () => {
  const remove = jest.fn();
  const listen = jest.spyOn(BackHandler, 'addEventListener').mockReturnValue({ remove });
  open(() => found);
  act(() => void dispatch(restartSearch('')));
  expect(remove).toHaveBeenCalledTimes(listen.mock.calls.length);
  type('quill');
  await flushTimers();
  expect(remove).toHaveBeenCalledTimes(listen.mock.calls.length - 1);
});

it('opens the wine of the bottle with the typed number once the search is focused again', async () => {
  let isFocused = true;
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      listeners[event] = listener;
      return () => {};
    },
  };
  let respond = (_: MockResponse) => {};
  open(
    () => new Promise<MockResponse>((resolve) => (respond = resolve)),
    <NavigationContext value={navigation as never}>
      <SearchScreen />
    </NavigationContext>,
  );
  submit('0012345');
  await flushTimers();
  isFocused = false;
  respond({ status: 200, body: { iBottle: 12345, iWine: 7 } });
  await flushTimers();
  expect(openRoute).not.toHaveBeenCalled();
  isFocused = true;
  act(() => listeners.focus?.());
  await flushTimers();
  expect(openRoute.mock.calls).toEqual([['wine/detailsRedesign', { wineId: '7' }]]);
});

it('shows "No Results" only after an empty response, not after a failure', async () => {
  let response = suggest('Zinfandel');
  const sent = open(({ request }) => (request.startsWith('post') ? found : response));
  type('zi');
  await flushTimers();
  expect(offered()).toEqual(['Zinfandel']);
  response = { status: 500, body: { error: 'failed' } };
  type('zzz');
  await flushTimers();
  expect(offered()).toEqual([]);
  fireEvent.press(screen.getByRole('button', { name: 'Search' }));
  await flushTimers();
  expect(sent().at(-1)).toBe('post /search/wine/grouped');

  response = suggest();
  type('zz');
  await flushTimers();
  expect(screen.getByRole('header', { name: 'No Results' })).toBeVisible();
});

it('keeps the label photo when the text is cleared, and ends the search on going back', () => {
  open(() => suggest());
  act(() => void dispatch(setiCapture({ iCapture: 3, ImageUrl: '', UploadDate: '', SelectedResult: 'Quill 2015' })));
  expect(field().props.value).toBe('2015 Quill');
  fireEvent.press(screen.getByLabelText('clear search'));
  expect(field().props.value).toBe('');
  expect(getState().search).toMatchObject({ iCapture: 3, showSearchLanding: false });

  fireEvent.press(screen.getByLabelText('go back'));
  expect(getState().search.iCapture).toBeUndefined();
  expect(screen.getByRole('header', { name: 'Search' })).toBeVisible();
});
