import { act, renderHook, waitFor } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { searchWine } from '@/api/autocomplete';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { wrapWith } from '@/design-system/testing/renderWith';
import { advanceTimers, flushTimers } from '@/design-system/testing/timers';
import { sentRecords } from '@/platform/reports/sentRecords';
import { appStore } from '@/store/testing/appStore';

import { useAutocompleteSearch } from './useAutocompleteSearch';

jest.mock('expo-router', () => ({ usePathname: () => '/action/addBottlesActionSearch' }));

const start = (props?: Parameters<typeof useAutocompleteSearch>[0]) =>
  renderHook(useAutocompleteSearch, { wrapper: wrapWith(appStore), initialProps: props }).result;

const suggestions = (...labels: string[]) => ({ status: 200, body: labels.map((label) => ({ label })) });

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});

it('sends a cleaned text, and ignores stale responses', async () => {
  const resolvers: ((response: MockResponse) => void)[] = [];
  const requests = mockApi(() => new Promise((resolve) => resolvers.push(resolve)));
  const first = searchWine('St. Emilion');
  await flushTimers();
  const second = searchWine('chablis');
  await flushTimers();
  expect(await searchWine('a.')).toBeUndefined();
  resolvers[0]!(suggestions('old'));
  resolvers[1]!(suggestions('Chablis'));
  expect(await first).toBeUndefined();
  expect(await second).toMatchObject({ data: [{ label: 'Chablis' }] });
  expect(requests.map(({ request }) => request)).toEqual([
    'get /ac/wines?q=saint%20emilion',
    'get /ac/wines?q=chablis',
  ]);
});

it('reports only the error code of an unexpected response', async () => {
  mockApi(() => ({ status: 200, body: { error: 'not_found', name: 'Hollis' } }));
  expect(await searchWine('quill')).toMatchObject({ data: [] });
  const report = JSON.stringify(sentRecords.at(-1));
  expect(report).toContain('Unexpected autocomplete response for query=quill. Response=not_found');
  expect(report).not.toContain('Hollis');
});

it('debounces the suggestions, and searches for a chosen or typed text', async () => {
  jest.useRealTimers();
  const { requests } = await connectToService();
  const search = start();
  act(() => search.current.onChange('cha'));
  act(() => search.current.onChange('chat'));
  expect(search.current).toMatchObject({ loadingAutocomplete: true, suggestions: [] });
  await waitFor(() => expect(search.current.loadingAutocomplete).toBe(false));
  expect(requests.map(({ request }) => request)).toEqual(['get /ac/wines?q=chat']);
  const [chosen] = search.current.suggestions;

  act(() => search.current.onSelectSuggestion(chosen!));
  expect(search.current).toMatchObject({ query: chosen!.label, loading: true, displaySearchResults: true });
  await waitFor(() => expect(search.current.loading).toBe(false));
  expect(JSON.parse(requests.at(-1)!.body as string)).toEqual({ term: chosen!.label, method: 'exact' });
  expect(search.current.results).toMatchObject([{ Wine: chosen!.label }]);
  expect(track).toHaveBeenLastCalledWith('view search results', expect.objectContaining({ results: 1, Name: 'local' }));

  act(() => search.current.onSubmit('St. Nothing'));
  await waitFor(() => expect(search.current.loading).toBe(false));
  expect(JSON.parse(requests.at(-1)!.body as string)).toEqual({ term: 'saint Nothing' });
  expect(search.current).toMatchObject({ results: [], resultsSummary: { Count: 0 }, displaySearchResults: true });
  act(() => search.current.onClear());
  expect(search.current).toMatchObject({ query: '', suggestions: [], displaySearchResults: false });
});

it('keeps the text when a search fails, and ignores responses to earlier texts', async () => {
  const requests = mockApi(() => ({}));
  const search = start({ initialQuery: 'quill', initialMethod: 'exact' });
  expect(search.current.loadingAutocomplete).toBe(true);
  await advanceTimers(300);
  expect(search.current).toMatchObject({ loadingAutocomplete: false, hasFailed: true });
  const messages: string[] = [];
  const stop = appStore.subscribe(() => void messages.push(appStore.getState().snackbar.message));
  act(() => search.current.searchAgain());
  await flushTimers();
  stop();
  // Not a search: its only match would open, although the member has just typed the text.
  expect(requests.map(({ request }) => request)).toEqual(Array(2).fill('get /ac/wines?q=quill'));
  expect(search.current).toMatchObject({ query: 'quill', loading: false, hasFailed: true });
  // The screen shows the failure itself.
  expect(messages.join('')).toBe('');
  expect(track).not.toHaveBeenCalled();

  let respond = (_: MockResponse) => {};
  mockApi(() => new Promise((resolve) => (respond = resolve)));
  act(() => search.current.onSubmit('quill'));
  await flushTimers();
  act(() => search.current.onChange('q'));
  expect(search.current).toMatchObject({ loading: false, loadingAutocomplete: false });
  respond({ status: 200, body: { Results: [{ iMasterFamily: 1 }], Summary: { Count: 1 } } });
  await flushTimers();
  expect(search.current).toMatchObject({ query: 'q', results: [] });

  for (const [text, reply, suggested] of [
    ['qui', suggestions('Quill'), [{ label: 'Quill' }]],
    ['zzz', {}, []],
  ] as const) {
    mockApi(() => reply);
    act(() => search.current.onChange(text));
    await flushTimers();
    expect(search.current.suggestions).toEqual(suggested);
  }
});
