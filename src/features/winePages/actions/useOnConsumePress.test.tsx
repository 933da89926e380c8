import { act, renderHook } from '@testing-library/react-native';

import { appStore } from '@/store/testing/appStore';
import { wrapWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { logoutThunk } from '@/store/session/sessionThunks';
import { getDeviceTimeZone } from '@/platform/locale';
import { sendMessage } from '@/store/messages/sendMessage';
import type { SnackbarMessage } from '@/store/messages/snackbarSlice';
import { selectBottleById } from '@/store/collection/bottlesSlice';
import { fetchWineBottlesThunk } from '@/store/collection/bottleThunks';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { BottleState } from '@/constants/bottles';

import { useOnConsumePress } from './useOnConsumePress';

jest.mock('@/platform/locale', () => ({ ...jest.requireActual('@/platform/locale'), getDeviceTimeZone: jest.fn() }));
jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const wrapper = wrapWith(appStore);

const WINE = 'get /wines/5';
const TASTE = 'post /bottles/wine/5/consume';
const COLLECTION = 'post /my/wines';
const DELETION = 'put /bottles/wine/5/consume';

const getResponses = (MyHoldings: object): Record<string, MockResponse> => ({
  [WINE]: { status: 200, body: { iWine: 5, MyHoldings } },
  [TASTE]: { status: 200, body: { data: [{ iBottle: '77' }] } },
  [COLLECTION]: { status: 200, body: { Results: [] } },
  [DELETION]: { status: 200 },
});

/** Presses the button of a wine whose record isn't loaded yet. */
async function press(responses: Record<string, MockResponse>) {
  const sent = mockApi(({ request }) => responses[request] ?? { status: 404 });
  const { result } = renderHook(() => useOnConsumePress(5), { wrapper });
  await act(() => result.current.onConsumePress());
  expect(result.current.loading).toBe(false);
  return sent;
}

const getMessages = () => jest.mocked(sendMessage).mock.calls.map(([message]) => message);
const getBody = ({ body }: { body: unknown }) => JSON.parse(String(body));

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.useFakeTimers({ now: new Date('2025-06-15T12:00:00Z'), doNotFake: ['nextTick', 'setImmediate'] });
  appStore.dispatch(logoutThunk.fulfilled(undefined, ''));
});
afterEach(() => {
  jest.mocked(getDeviceTimeZone).mockReset();
  jest.useRealTimers();
});

it.each([{ Pending: [{ iBottle: 1 }] }, { InCellar: [{ iBottle: 1 }], Pending: [] }])(
  "opens the form if the wine's record has the holdings %j",
  async (holdings) => {
    const sent = await press(getResponses(holdings));
    expect(openRoute.mock.calls).toEqual([['bottles/consumeBottles', { wineId: '5' }]]);
    expect(sent.map(({ request }) => request)).toEqual([WINE]);
  },
);

it.each([
  [BottleState.IN_MY_CELLAR, {}, 'bottles/consumeBottles'],
  [BottleState.IN_MY_CELLAR, { Consumed: [{}, {}, {}] }, 'bottles/consumeBottles'],
  [BottleState.CONSUMED, { InCellar: [{ iBottle: 1 }] }, 'whatDidYouThinkSheet'],
  [BottleState.CONSUMED, { InCellar: [{ Quantity: 9 }] }, 'bottles/consumeBottles'],
])('with a loaded bottle in state %s and the holdings %j in the record, opens %s', async (state, holdings, route) => {
  mockApi(() => ({ status: 200, body: [{ iBottle: 1, iWine: 5, BottleState: state }] }));
  await appStore.dispatch(fetchWineBottlesThunk(5));
  await press(getResponses(holdings));
  expect(openRoute.mock.lastCall?.[0]).toBe(route);
});

it.each([
  ['opens the form for bottles that are only in the collection', [], 'bottles/consumeBottles'],
  [
    'records a taste if the bottles in the collection were consumed on another device',
    [BottleState.CONSUMED],
    'whatDidYouThinkSheet',
  ],
])('%s', async (_, loadedStates, route) => {
  const bottle = { iBottle: 2, iWine: 5, BottleState: BottleState.IN_MY_CELLAR };
  mockApi(({ request }) => ({
    status: 200,
    body:
      request === COLLECTION ? { Results: [bottle] } : loadedStates.map((state) => ({ ...bottle, BottleState: state })),
  }));
  await appStore.dispatch(fetchBottlesThunk());
  await appStore.dispatch(fetchWineBottlesThunk(5));
  await press(getResponses({}));
  expect(openRoute.mock.lastCall?.[0]).toBe(route);
});

it('opens the form offline if the collection has a bottle, though the wine has never been loaded', async () => {
  const bottle = { iBottle: 3, iWine: 5, BottleState: BottleState.IN_MY_CELLAR };
  mockApi(() => ({ status: 200, body: { Results: [bottle] } }));
  await appStore.dispatch(fetchBottlesThunk());
  await press({ [WINE]: {} });
  expect(openRoute.mock.calls).toEqual([['bottles/consumeBottles', { wineId: '5' }]]);
});

it.each([
  ['', 200, 'Europe/London', '2025-06-15T13:00:00.000Z'],
  [', even if the collection fails to load', 500, 'Pacific/Kiritimati', '2025-06-16T02:00:00.000Z'],
])("records a taste of a wine that the member doesn't own%s, and undoes it", async (_, status, zone, moment) => {
  jest.mocked(getDeviceTimeZone).mockReturnValue(zone);
  const sent = await press({ ...getResponses({}), [COLLECTION]: { status, body: {} } });
  expect(sent.map(({ request }) => request)).toEqual([WINE, TASTE, COLLECTION]);
  expect(getBody(sent[1]!)).toMatchObject({
    iSize: 4,
    consumptionType: 6,
    consumptionDate: moment,
  });
  expect(openRoute.mock.calls).toEqual([
    ['whatDidYouThinkSheet', { wineId: '5', iBottles: '77', showUpdatedBottleDetails: 'false' }],
  ]);
  expect(selectBottleById(appStore.getState(), 77)).toMatchObject({ iWine: 5 });
  const [marked] = getMessages() as [SnackbarMessage];
  expect(marked).toMatchObject({ position: 'top', type: 'success', message: 'Marked as consumed' });

  await act(async () => marked.action2?.event?.());
  expect(getBody(sent[3]!)).toMatchObject({
    inventory: [77],
    consumptionType: 0,
    consumptionDate: moment.slice(0, 10),
  });
  expect(selectBottleById(appStore.getState(), 77)).toBeUndefined();
  expect(getMessages()[1]).toMatchObject({ type: 'success', timeout: 2000, message: 'You unmarked as consumed.' });
});

it('records one taste when the response is lost and the member opens the page again', async () => {
  const taste = { iBottle: 77, iWine: 5, iSize: 4, BottleState: BottleState.CONSUMED, PurchaseDate: '2025-06-15' };
  const responses: Record<string, MockResponse> = {
    ...getResponses({}),
    [COLLECTION]: {},
    [TASTE]: {},
  };
  const sent = mockApi(({ request }) => responses[request] ?? { status: 404 });
  const openAndPress = async () => {
    const { result, unmount } = renderHook(() => useOnConsumePress(5), { wrapper });
    await act(() => result.current.onConsumePress());
    unmount();
  };
  await openAndPress();
  expect(getMessages()).toEqual([{ type: 'error', message: 'Error consuming wine' }]);
  responses[COLLECTION] = { status: 200, body: { Results: [taste] } };
  await openAndPress();
  expect(openRoute.mock.lastCall).toEqual(['whatDidYouThinkSheet', expect.objectContaining({ iBottles: '77' })]);
  expect(sent.filter(({ request }) => request === TASTE)).toHaveLength(1);
});

it('keeps the taste if undoing it fails, and allows a retry', async () => {
  const taste = { iBottle: 77, iWine: 5, BottleState: BottleState.CONSUMED };
  const responses: Record<string, MockResponse> = {
    ...getResponses({}),
    [COLLECTION]: { status: 200, body: { Results: [taste] } },
    [DELETION]: { status: 500 },
  };
  await press(responses);
  const undo = () => act(async () => (getMessages().at(-1) as SnackbarMessage).action2?.event?.());
  await undo();
  expect(selectBottleById(appStore.getState(), 77)).toBeDefined();
  expect(getMessages()[1]).toMatchObject({ type: 'error', message: 'Unable to save. Please try again.' });
  responses[DELETION] = { status: 200 };
  await undo();
  expect(selectBottleById(appStore.getState(), 77)).toBeUndefined();
});

it.each([
  ['the wine fails to load', WINE, {}, [WINE]],
  ['the service rejects the taste', TASTE, { status: 400 }, [WINE, TASTE]],
  ['the response names no bottle', TASTE, { status: 200, body: { data: [] } }, [WINE, TASTE, COLLECTION]],
])('opens no screen when %s', async (_, request, response, requests) => {
  const sent = await press({ ...getResponses({}), [request]: response });
  expect(sent.map((each) => each.request)).toEqual(requests);
  expect(openRoute).not.toHaveBeenCalled();
  expect(getMessages()).toEqual([{ type: 'error', message: 'Error consuming wine' }]);
});

it.each([
  [WINE, [WINE]],
  [TASTE, [WINE, TASTE]],
])('records and opens nothing more if the session ends during %s', async (late, requests) => {
  const responses = getResponses({});
  const sent = mockApi(({ request }) => {
    if (request === late) appStore.dispatch(logoutThunk.fulfilled(undefined, ''));
    return responses[request] ?? { status: 404 };
  });
  const { result } = renderHook(() => useOnConsumePress(5), { wrapper });
  await act(() => result.current.onConsumePress());
  expect(sent.map(({ request }) => request)).toEqual(requests);
  expect(openRoute).not.toHaveBeenCalled();
  expect(sendMessage).not.toHaveBeenCalled();
});
