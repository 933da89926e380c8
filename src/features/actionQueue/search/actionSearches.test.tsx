import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { testSearchInput, testViewActionQueueButton } from '@/constants/testIds';
import { goBack, openedScreen } from '@/navigation/testing/expoRouter';
import { renderWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { openRoute } from '@/navigation/testing/openRoute';
import {
  addQueueItem,
  reset,
  selectTotalItemsInQueue,
  lockQueueItems,
  unlockQueueItems,
} from '@/store/actionQueue/actionQueueSlice';
import { createAddItem, createConsumeItem } from '@/store/actionQueue/testing/testQueueItems';
import { cellarScopeSearchImageThunk, fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { appStore } from '@/store/testing/appStore';

import { AcceptDeliveryActionSearchScreen } from './AcceptDeliveryActionSearchScreen';
import { ConsumeBottlesActionSearchScreen } from './ConsumeBottlesActionSearchScreen';
import { RelocateBottlesActionSearchScreen } from './RelocateBottlesActionSearchScreen';

const { dispatch, getState } = appStore;
const { IN_MY_CELLAR, PENDING } = BottleState;

const row = (iBottle: number, iWine: number, BottleState: number, more = {}) => ({
  ...{ iBottle, iWine, BottleState, Size: '750ml', Vintage: 2000 + iWine, Wine: 'Quill', SortWine: 'Quill' },
  ...{ Keywords: `quill ${2000 + iWine}`, ...more },
});
const ROWS = [
  row(1, 5, IN_MY_CELLAR, { Location: 'Cellar', Bin: 'A2' }),
  row(2, 5, IN_MY_CELLAR, { Size: '1.5L' }),
  row(3, 5, IN_MY_CELLAR),
  row(4, 6, IN_MY_CELLAR),
  row(5, 5, PENDING, { DeliveryDate: '2025-07-02' }),
  row(6, 7, PENDING),
  row(7, 7, PENDING),
];

const SCREENS = {
  consume: ConsumeBottlesActionSearchScreen,
  relocate: RelocateBottlesActionSearchScreen,
  accept: AcceptDeliveryActionSearchScreen,
};

async function open(
  name: keyof typeof SCREENS,
  params = {},
  response: MockResponse = { status: 200, body: { Results: ROWS } },
) {
  const requests = mockApi(() => response);
  await dispatch(fetchBottlesThunk());
  openedScreen.params = params;
  const Screen = SCREENS[name];
  const { rerender } = renderWith(appStore, <Screen />);
  await flushTimers();
  return {
    requests,
    /** Passes a camera result to the search, which is open below the camera. */
    async receive(result: object) {
      openedScreen.params = result;
      rerender(<Screen />);
      await flushTimers();
    },
  };
}

const scan = (key: string, upcSearchiWines: string, iBottle?: string) => ({
  ...{ key, initialSearchMethod: 'upc', initialSearch: '077', upcSearchiWines },
  ...(iBottle && { iBottle }),
});
async function type(text: string) {
  fireEvent.changeText(screen.getByTestId(testSearchInput), text);
  await flushTimers();
}
/** Sorted, because the list recycles its rows in any order. */
const getTitles = () =>
  screen
    .queryAllByText(/^20\d\d Quill$/)
    .map((title) => title.props.children as string)
    .sort();
const press = async (title: string) => {
  fireEvent.press(screen.getByText(title));
  await flushTimers();
};
const opened = () => openRoute.mock.calls.map(([, params]) => params as Record<string, string>);

// The list updates a frame after the text.
jest.useFakeTimers({ now: new Date('2025-06-14') });

beforeEach(() => {
  jest.clearAllMocks();
  dispatch(reset());
});

it.each([
  ['consume', 'a bottle', scan('1', '5', '2'), { iBottles: '2', iBottleFromScannedBarcode: '2' }],
  ['consume', 'a product of one wine', scan('2', '5,99'), {}],
  ['relocate', 'a bottle', scan('3', '5', '2'), { bottleIds: '2' }],
  ['relocate', 'a bottle that no longer exists', scan('4', '5', '77'), { bottleIds: '1,2,3' }],
  ['accept', 'a product', scan('5', '7'), { bottleIds: '6,7' }],
  ['accept', 'a bottle in the cellar', scan('6', '5', '1'), { bottleIds: '5' }],
] as const)('opens the %s form for the result of scanning %s, and only once', async (name, _, result, params) => {
  const { receive } = await open(name);
  expect(opened()).toEqual([]);
  await receive(result);
  const iWine = result.upcSearchiWines[0];
  expect(opened()).toEqual([expect.objectContaining({ wineId: iWine, ...params })]);

  act(() => void dispatch(addQueueItem(createConsumeItem([1], { iWine: Number(iWine) }))));
  await receive({ ...result });
  expect(opened()).toHaveLength(1);
  await receive({ ...result, key: 'again' });
  expect(opened()).toHaveLength(2);
});

it.each([
  ['several wines', '5,6', ['2005 Quill', '2006 Quill']],
  ['a wine that is not in the collection', '99', []],
])('opens no form for the code of %s, and lists the matches until the member types', async (_, iWines, titles) => {
  const { receive } = await open('consume');
  await receive(scan('7', iWines));
  expect(opened()).toEqual([]);
  expect(getTitles()).toEqual(titles);
  expect(screen.getByText(/identified .* from your scan/)).toBeVisible();

  await type('quill');
  expect(getTitles()).toEqual(['2005 Quill', '2006 Quill', '2007 Quill']);
  expect(screen.queryByText(/from your scan/)).toBeNull();
  await type('077');
  expect(getTitles()).toEqual([]);
  await receive(scan('8', iWines));
  expect(getTitles()).toEqual(titles);
  expect(screen.getByText(/from your scan/)).toBeVisible();
});

it('matches a photo with the wine that is selected next, but with no later one', async () => {
  const response = { iCapture: 3, captureUrl: 'photo', labelSearchTerm: 'Quil 2005', summary: {}, data: [] };
  mockApi(() => ({ status: 200, body: response }));
  await dispatch(cellarScopeSearchImageThunk(new FormData()));
  const { requests, receive } = await open('relocate');
  await receive({ key: '3', iCapture: '3', initialSearchMethod: 'label', initialSearch: 'quil' });
  expect(screen.getByText(/from your image/)).toBeVisible();
  const matches = () => requests.filter(({ request }) => request.endsWith('match')).map(({ body }) => body);

  await type('quill');
  await press('2006 Quill');
  expect(matches()).toEqual([JSON.stringify({ iWine: 6, iCapture: 3 })]);
  await type('quill 2005');
  await press('2005 Quill');
  expect(matches()).toHaveLength(1);
  expect(opened().map(({ bottleIds }) => bottleIds)).toEqual(['4', '1,2,3']);
});

it('opens the form for the queued bottles and the scanned one', async () => {
  dispatch(addQueueItem(createConsumeItem([1, 3], { iWine: 5 })));
  const { receive } = await open('consume');
  await receive(scan('9', '5', '2'));
  await press('2005 Quill');
  const form = { wineId: '5', flow: 'streamlined', iBottles: '1,3,2' };
  expect(opened()).toEqual([form, form]);
});

it('asks before discarding the queue, whatever it contains', async () => {
  await open('consume');
  fireEvent.press(screen.getByLabelText('go back'));
  expect(goBack).toHaveBeenCalledTimes(1);

  act(() => void dispatch(addQueueItem(createAddItem())));
  expect(screen.getByTestId(testViewActionQueueButton)).toHaveTextContent(/View Queue0$/);
  await flushTimers();
  fireEvent.press(screen.getByLabelText('go back'));
  fireEvent.press(screen.getByText('Return to Finish'));
  expect(selectTotalItemsInQueue(getState())).toBe(1);
  await flushTimers();
  fireEvent.press(screen.getByLabelText('go back'));
  fireEvent.press(screen.getByText('Leave'));
  expect(selectTotalItemsInQueue(getState())).toBe(0);
  expect(goBack).toHaveBeenCalledTimes(2);
});

it('asks only if there are items that have not been sent', async () => {
  const ids = ['sent'];
  dispatch(addQueueItem(createAddItem({ queueItemId: 'sent' })));
  dispatch(addQueueItem(createAddItem({ queueItemId: 'kept' })));
  dispatch(lockQueueItems({ ids }));
  await open('consume');
  fireEvent.press(screen.getByLabelText('go back'));
  fireEvent.press(screen.getByText('Leave'));
  expect(goBack).toHaveBeenCalledTimes(1);
  await flushTimers();
  fireEvent.press(screen.getByLabelText('go back'));
  expect(goBack).toHaveBeenCalledTimes(2);
  act(() => void dispatch(unlockQueueItems({ ids, areDone: true })));
});

it('shows when pending bottles arrive, and whether nothing matches or none is left', async () => {
  await open('accept');
  expect(screen.getByText('1 Bottle Pending (750ml)')).toBeVisible();
  expect(screen.getByText('Scheduled to deliver 07/02/2025')).toBeVisible();
  expect(screen.getByText('Not Specified')).toBeVisible();
  await type('merlot');
  expect(screen.getByText('No matches found.')).toBeVisible();
  await act(async () => {
    mockApi(() => ({ status: 200, body: { Results: ROWS.slice(0, 4) } }));
    await dispatch(fetchBottlesThunk());
  });
  expect(screen.getByText('No Pending Bottles Found')).toBeVisible();
});

it('tracks a search without results once, and a scan as a barcode search', async () => {
  const { receive } = await open('consume');
  await type('merlot');
  expect(track.mock.calls.filter(([event]) => event === 'view no results')).toEqual([
    ['view no results', expect.objectContaining({ query: 'merlot', variant: 'manual' })],
  ]);
  await type('');
  await receive(scan('10', '5,6'));
  expect(track).toHaveBeenCalledWith(
    'view search results',
    expect.objectContaining({ variant: 'barcode', query: '077', screen_name: '/action/consumeBottlesActionSearch' }),
  );
});

it('shows the landing page without bottles, and offers a retry after a failed load', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await open('relocate', {}, { status: 200, body: { Results: [] } });
  expect(screen.getByText(/relocate them to another location/)).toBeVisible();
  await act(async () => {
    mockApi(() => ({ status: 500 }));
    await dispatch(fetchBottlesThunk());
  });
  mockApi(() => ({ status: 200, body: { Results: ROWS } }));
  fireEvent.press(screen.getByText('Try Again'));
  await flushTimers();
  expect(getTitles()).toEqual(['2005 Quill', '2006 Quill']);
});
