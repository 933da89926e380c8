import { fireEvent, screen } from '@testing-library/react-native';

import type { LabelCapture } from '@/api/records/labelCapture';
import { mockApi } from '@/api/testing/mockApi';
import { renderWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { openRoute } from '@/navigation/testing/openRoute';
import { clearResults, resetLabelCaptures, setiCapture, setShowSearchLanding } from '@/store/search/searchSlice';
import { fetchSearchLabelsThunk } from '@/store/search/searchThunks';
import { appStore } from '@/store/testing/appStore';

import { getCaptureName } from './getCaptureName';
import { LabelSearchResultsScreen } from './LabelSearchResultsScreen';

jest.mock('expo-router', () => ({ useRouter: () => ({}) }));

const { dispatch, getState } = appStore;

const captures = [
  { iCapture: 1, ImageUrl: 'a.jpg', SelectedResult: 'Quill 2015', iMap: 4, iWine: 7, Wine: 'Quill', Vintage: 2015 },
  { iCapture: 2, ImageUrl: 'b.jpg', SelectedResult: 'Moss Cellars 1001' },
  { iCapture: 3, ImageUrl: 'c.jpg', SelectedResult: 'none' },
].map((capture) => ({ ...capture, UploadDate: `2024-01-0${9 - capture.iCapture}T15:12:00Z` }));

async function open(Results: unknown[] | undefined = captures) {
  const requests = mockApi(({ request }) => ({
    status: 200,
    body: request.startsWith('get') ? { Results, Summary: { Rows: Results.length } } : { Summary: { Count: 0 } },
  }));
  renderWith(appStore, <LabelSearchResultsScreen />);
  await flushTimers();
  return requests;
}

// Otherwise lists would update outside of `act`.
jest.useFakeTimers();

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  openRoute.mockClear();
  dispatch(clearResults());
  dispatch(setShowSearchLanding(true));
  dispatch(resetLabelCaptures());
});

it.each([
  [{ SelectedResult: 'Quill 2015' }, '2015 Quill'],
  [{ SelectedResult: 'Quill Brut 1001' }, 'N.V. Quill Brut'],
  [{ SelectedResult: 'Quill' }, 'Quill'],
  [{ SelectedResult: 'read', iMap: 4, Wine: 'Quill', Vintage: 1001 }, 'N.V. Quill'],
  [{ SelectedResult: 'read', iMap: 4, Wine: 'Quill' }, 'Quill'],
  [{ SelectedResult: 'Quill 2015', iMap: 4, Vintage: 2015 }, '2015 Quill'],
])('names the wine on a photo: %p', (capture, name) => expect(getCaptureName(capture as LabelCapture)).toBe(name));

it.each([
  ['a match without an id', { iMap: null, iWine: 7, Wine: 'Quill', Vintage: 2015 }, 0],
  ['no match', { iMap: null, iWine: null, Wine: null }, 1],
])('recognizes %s', async (_, match, unmatched) => {
  await open([{ ...captures[1], ...match }]);
  expect(screen.queryAllByText('Your label was not matched')).toHaveLength(unmatched);
});

it('opens the wine of a matched photo, and ends the search by another photo', async () => {
  await open();
  dispatch(setiCapture(captures[2]!));
  fireEvent.press(screen.getAllByText('2015 Quill').at(-1)!);
  expect(openRoute).toHaveBeenLastCalledWith('wine/detailsRedesign', { wineId: '7' });
  expect(getState().search.iCapture).toBeUndefined();
});

it.each([
  ['Find Match', 2, 'NV Moss Cellars', ['NV Moss Cellars']],
  ['Update Search', 3, '', []],
])('returns to the search by "%s"', async (label, iCapture, query, terms) => {
  const requests = await open();
  fireEvent.press(screen.getByText(label));
  await flushTimers();
  expect(openRoute).toHaveBeenLastCalledWith('search');
  expect(getState().search).toMatchObject({ iCapture, query });
  const searches = requests.filter(({ request }) => request.startsWith('post'));
  expect(searches.map(({ body }) => (JSON.parse(body as string) as { term: string }).term)).toEqual(terms);
});

it('deletes a photo only once when pressed twice', async () => {
  const requests = await open();
  const [first] = screen.getAllByLabelText('delete capture');
  fireEvent.press(first!);
  fireEvent.press(first!);
  await flushTimers();
  expect(requests.filter(({ request }) => request.startsWith('delete'))).toHaveLength(1);
  expect(screen.queryByText('2015 Quill')).toBeNull();
});

it('fetches the photos again after a failed prefetch', async () => {
  dispatch({ type: fetchSearchLabelsThunk.rejected.type });
  await open();
  expect(screen.getAllByLabelText('delete capture')).toHaveLength(captures.length);
});

it('shows that there are no photos yet, or that they failed to load', async () => {
  mockApi(() => ({ status: 500 }));
  const { unmount } = renderWith(appStore, <LabelSearchResultsScreen />);
  await flushTimers();
  expect(screen.getByText('Unable to Retrieve Label Searches')).toBeVisible();
  mockApi(() => ({ status: 200, body: { Results: [], Summary: { Rows: 0 } } }));
  fireEvent.press(screen.getByText('Try Again'));
  await flushTimers();
  expect(screen.getByText('No Label Searches')).toBeVisible();
  unmount();
});
