import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit/function/noop';

import { trackOutcome } from '@/api/client/trackOutcome';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { DEBOUNCE_TIME_MS } from '@/constants/interaction';
import { ROUTES } from '@/constants/routes';
import {
  testBottleCostInput,
  testBottleSelectionInput,
  testConsumeBottlesAddToQueueButton,
  testConsumeBottlesSubmitButton,
} from '@/constants/testIds';
import { chooseInSheet } from '@/design-system/testing/selectSheet';
import { goBack, openedScreen, pressClose } from '@/navigation/testing/expoRouter';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { isOffline } from '@/platform/network';
import { reset, selectAllQueueItems } from '@/store/actionQueue/actionQueueSlice';
import { resetScopedFilters, setFiltersArray } from '@/store/collection/cellarSlice';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { discardDraft } from '@/store/drafts/draftsSlice';
import { sendMessage } from '@/store/messages/sendMessage';
import { appStore } from '@/store/testing/appStore';

import { ConsumeBottles } from './ConsumeBottles';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

jest.mock('@/design-system/sheets/choices/useSelectSheet', () =>
  jest.requireActual('@/design-system/testing/selectSheet'),
);

const wine = { iWine: 7, Wine: 'Brackenfold Estate', Size: '750ml', Location: 'Cellar', Bin: 'A2' };
const row = (iBottle: number, changes = {}) => ({
  ...wine,
  iBottle,
  BottleState: BottleState.IN_MY_CELLAR,
  ...changes,
});
const consumed = { consumptionDate: '2026-01-31', consumptionNote: '', consumptionRevenueCurrency: 'USD' };

const DRINK = 'post /bottles/cellar/wine/7/consume';
const TASTE = 'post /bottles/wine/7/consume';
const UNDRINK = 'post /bottles/wine/7/undrink';

/** The bottles that the service returns. */
let rows: object[];

type Opened = { params?: object; responses?: Record<string, MockResponse[]> };

/** Returns a getter for the bodies sent with a request. */
async function open({ params, responses = {} }: Opened = {}) {
  openedScreen.params = { wineId: '7', ...params };
  const requests = mockApi(({ request }) => {
    const planned = responses[request]?.shift();
    if (planned) return planned;
    if (request === TASTE) return { status: 200, body: { data: [{ iBottle: 9 }] } };
    return { status: 200, body: request === 'post /my/wines' ? { Results: rows } : wine };
  });
  await appStore.dispatch(fetchBottlesThunk());
  renderWith(appStore, <ConsumeBottles />);
  await screen.findByText(/Brackenfold Estate/);
  return (request: string) =>
    requests.filter((one) => one.request === request).map(({ body }) => JSON.parse(body as string) as object);
}

const press = (testID = testConsumeBottlesSubmitButton) => fireEvent.press(screen.getByTestId(testID));
/** Presses are debounced. */
const pressAgain = () => {
  jest.advanceTimersByTime(DEBOUNCE_TIME_MS);
  press();
};
const expectSelected = (text: string) =>
  expect(screen.getByTestId(testBottleSelectionInput)).toHaveAccessibilityValue({ text });
async function choose(shown: string, value: unknown) {
  fireEvent.press(screen.getByText(shown, { includeHiddenElements: true }));
  await chooseInSheet(value);
}

beforeEach(() => {
  rows = [row(1), row(2), row(3, { BottleState: BottleState.CONSUMED })];
  appStore.dispatch(resetScopedFilters());
  for (const id of ['7', '7 2']) appStore.dispatch(discardDraft({ form: 'consumption', id }));
  jest.spyOn(console, 'warn').mockImplementation();
  jest.useFakeTimers({ now: new Date('2026-01-31T12:00:00Z') });
});

it('consumes one of several identical bottles, asks for a review, and undoes the consumption', async () => {
  const read = await open();
  expectSelected('1 Bottle (750ml)');
  press();
  press();
  const sheet = { wineId: '7', iBottles: '2' };
  await waitFor(() => expect(openRoute).toHaveBeenCalledWith(ROUTES.WHAT_DID_YOU_THINK_SHEET, sheet));
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(read(DRINK)).toEqual([{ ...consumed, inventory: [2], consumptionType: 1 }]);
  const getBottle = () => appStore.getState().mycellar.bottles.entities[2];
  expect(getBottle()).toMatchObject({ bottleState: BottleState.CONSUMED, shortType: 'Drank' });

  await waitFor(() => expect(sendMessage).toHaveBeenCalled());
  const [[message]] = jest.mocked(sendMessage).mock.calls as [[Parameters<typeof sendMessage>[0]]];
  expect(message.message).toBe('You consumed 1 bottle from your cellar.');
  message.action2?.event();
  await waitFor(() =>
    expect(sendMessage).toHaveBeenLastCalledWith({
      type: 'success',
      position: 'bottom',
      message: 'You unmarked as consumed.',
    }),
  );
  expect(read(UNDRINK)).toEqual([{ inventory: [2] }]);
  expect(getBottle()).toMatchObject({ bottleState: BottleState.IN_MY_CELLAR });
});

it('returns a pending bottle to its delivery when its consumption is undone', async () => {
  rows = [row(1, { BottleState: BottleState.PENDING }), row(2)];
  const read = await open({ params: { iBottles: '1,2' } });
  press();
  await waitFor(() => expect(sendMessage).toHaveBeenCalled());
  jest.mocked(sendMessage).mock.lastCall![0].action2?.event();
  await waitFor(() => expect(sendMessage).toHaveBeenCalledTimes(2));
  expect(read(UNDRINK)).toEqual([{ inventory: [1, 2] }]);
  expect(read('put /bottles/bulk')).toEqual([{ inventory: [1], deliveryState: 'pending' }]);
  const { entities } = appStore.getState().mycellar.bottles;
  expect([1, 2].map((id) => entities[id]?.bottleState)).toEqual([BottleState.PENDING, BottleState.IN_MY_CELLAR]);
});

it('undoes the consumption of a pending bottle although responses are lost', async () => {
  const [pending, drunk] = [BottleState.PENDING, BottleState.CONSUMED].map((state) =>
    row(1, { BottleState: state, iConsumptionType: 1, ConsumptionDate: '2026-01-31' }),
  ) as [object, object];
  rows = [pending];
  const BULK = 'put /bottles/bulk';
  const responses: Record<string, MockResponse[]> = { [DRINK]: [{}, { status: 400 }], [BULK]: [{}, {}], [UNDRINK]: [] };
  const read = await open({ params: { iBottles: '1' }, responses });
  responses['post /my/wines'] = [{}];
  press();
  await screen.findByText(/form is locked until you try again/);
  rows = [drunk];
  await act(() => appStore.dispatch(fetchBottlesThunk()));
  pressAgain();
  const waitForMessage = (message: string) =>
    waitFor(() => expect(sendMessage).toHaveBeenLastCalledWith(expect.objectContaining({ message })));
  const undo = () => jest.mocked(sendMessage).mock.lastCall![0].action2?.event();
  await waitForMessage('You consumed 1 bottle from your cellar.');
  undo();
  await waitForMessage('Unable to save. Please try again.');
  expect(read(BULK)).toHaveLength(2);
  // The bottle is pending again, but the app doesn't know. The service only restores consumed ones.
  rows = [pending];
  responses[UNDRINK] = [{ status: 400 }];
  undo();
  await waitForMessage('You unmarked as consumed.');
  expect(appStore.getState().mycellar.bottles.entities[1]).toMatchObject({ bottleState: BottleState.PENDING });
});

it('shows that bottles were consumed elsewhere, and lets the member select others', async () => {
  const errorBody = { error: 'bad_request', error_data: { 0: { param: 'inventory', msg: 'Already consumed.' } } };
  const read = await open({ params: { iBottles: '1,3' }, responses: { [DRINK]: [{ status: 400, body: errorBody }] } });
  expectSelected('1 Bottle (750ml)');
  rows = [row(1, { BottleState: BottleState.CONSUMED }), row(2)];
  await choose('Drank from my cellar', ConsumptionTypeKey.GAVE_AS_GIFT);
  press();
  await screen.findByText('Already consumed.');
  await waitFor(() => expectSelected('Make a selection'));
  pressAgain();
  await screen.findByText('A bottle selection is require to continue.');
  await choose('Make a selection', [2]);
  pressAgain();
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(read(DRINK)).toMatchObject([
    { inventory: [1], consumptionType: 2 },
    { inventory: [2], consumptionType: 2 },
  ]);
  expect(openRoute).not.toHaveBeenCalled();
});

it('treats a rejected retry as a success if the first request had consumed the bottle', async () => {
  const errorBody = { error: 'bad_request', error_data: { 0: { param: 'inventory', msg: 'Already consumed.' } } };
  await open({ responses: { [DRINK]: [{}, { status: 400, body: errorBody }] } });
  press();
  await screen.findByText('Sorry, there was an issue processing your request!');
  rows = [row(1), row(2, { BottleState: BottleState.CONSUMED, iConsumptionType: 1, ConsumptionDate: '2026-01-31' })];
  pressAgain();
  const sheet = { wineId: '7', iBottles: '2' };
  await waitFor(() => expect(openRoute).toHaveBeenCalledWith(ROUTES.WHAT_DID_YOU_THINK_SHEET, sheet));
});

it('opens unlocked once the collection shows that a lost response has consumed the bottle', async () => {
  const others = [row(2, { Bin: 'A3' }), row(4, { Bin: 'A4' })];
  rows = [row(1), ...others];
  const responses: Record<string, MockResponse[]> = { [DRINK]: [{}] };
  await open({ responses });
  await choose('Make a selection', [1]);
  responses['post /my/wines'] = [{}];
  press();
  await screen.findByText(/form is locked until you try again/);
  screen.unmount();
  rows = [row(1, { BottleState: BottleState.CONSUMED }), ...others];
  await open();
  expect(screen.queryByText(/form is locked until you try again/)).toBeNull();
});

it('keeps the reason when a failed attempt turns out to have consumed the last bottle', async () => {
  rows = [row(1)];
  const responses: Record<string, MockResponse[]> = { [DRINK]: [{}] };
  await open({ responses });
  responses['post /my/wines'] = [{}];
  press();
  await screen.findByText(/form is locked until you try again/);
  rows = [row(1, { BottleState: BottleState.CONSUMED })];
  await act(() => appStore.dispatch(fetchBottlesThunk()));
  expect(screen.getByLabelText('Consumption Reason dropdown')).toHaveAccessibilityValue({
    text: 'Drank from my cellar',
  });
  expectSelected('1 Bottle (750ml)');
});

it('takes a consumption date up to a week ahead', async () => {
  const read = await open();
  const typeDate = async (text: string) => {
    const field = screen.getByLabelText('enter text date');
    fireEvent(field, 'focus');
    fireEvent.changeText(field, text);
    await act(async () => void fireEvent(field, 'blur'));
  };
  await typeDate('02/08/2026');
  await screen.findByText('The consumption date cannot be that far in the future.');
  await act(async () => press());
  expect(read(DRINK)).toEqual([]);
  await typeDate('02/07/2026');
  pressAgain();
  await waitFor(() => expect(read(DRINK)).toMatchObject([{ consumptionDate: '2026-02-07' }]));
});

it('asks before it closes with changes', async () => {
  await open();
  await choose('Drank from my cellar', ConsumptionTypeKey.GAVE_AS_GIFT);
  await act(pressClose);
  expect(goBack).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Leave'));
  expect(goBack).toHaveBeenCalledTimes(1);
});

it('can be changed or queued after a failure offline, but not after a lost response', async () => {
  const responses: Record<string, MockResponse[]> = {};
  await open({ params: { flow: 'streamlined' }, responses });
  const fail = async (device: 'online' | 'offline') => {
    jest.mocked(isOffline).mockResolvedValue(device === 'offline');
    Object.assign(responses, { [DRINK]: [{}], 'post /my/wines': [{}] });
    pressAgain();
    await waitFor(() => expect(responses[DRINK]).toEqual([]));
    await waitFor(() => expect(screen.getByTestId(testConsumeBottlesSubmitButton)).not.toBeBusy());
    const isLocked = !!screen.queryByText(/form is locked until you try again/);
    expect(screen.getByTestId(testConsumeBottlesAddToQueueButton).props.accessibilityState.disabled).toBe(isLocked);
    return isLocked ? 'locked' : 'open';
  };
  expect([await fail('offline'), await fail('online'), await fail('offline')]).toEqual(['open', 'locked', 'locked']);
  jest.mocked(isOffline).mockResolvedValue(false);
});

it('records a bottle drunk elsewhere only once when the first response is lost', async () => {
  rows = [];
  const read = await open({ responses: { [TASTE]: [{}] } });
  expect(screen.queryByTestId(testBottleSelectionInput)).not.toBeOnTheScreen();
  fireEvent.changeText(screen.getByTestId(testBottleCostInput), 'ten');
  press();
  await screen.findByText(/Please enter an amount/);
  // This reason has no price field.
  await choose('Restaurant purchase', ConsumptionTypeKey.HAD_A_TASTE);
  press();
  await screen.findByText('Sorry, there was an issue processing your request!');

  rows = [row(9, { BottleState: BottleState.CONSUMED, PurchaseDate: '2026-01-31' })];
  pressAgain();
  const sheet = { wineId: '7', iBottles: '9' };
  await waitFor(() => expect(openRoute).toHaveBeenCalledWith(ROUTES.WHAT_DID_YOU_THINK_SHEET, sheet));
  expect(read(TASTE)).toMatchObject([{ consumptionType: 6, bottleCost: 0, iSize: 4 }]);
});

it('records a bottle drunk elsewhere only once if the unchanged form is reopened after a lost response', async () => {
  rows = [];
  const responses: Record<string, MockResponse[]> = { [TASTE]: [{}] };
  await open({ responses });
  responses['post /my/wines'] = [{}];
  press();
  await screen.findByText(/form is locked until you try again/);
  screen.unmount();

  rows = [row(10, { BottleState: BottleState.CONSUMED, PurchaseDate: '2026-01-31' })];
  const read = await open();
  press();
  const sheet = { wineId: '7', iBottles: '10' };
  await waitFor(() => expect(openRoute).toHaveBeenCalledWith(ROUTES.WHAT_DID_YOU_THINK_SHEET, sheet));
  expect(read(TASTE)).toEqual([]);
});

it('queues the bottles of a wine, and updates them in the queue', async () => {
  appStore.dispatch(reset());
  const params = { flow: 'streamlined', iBottles: '1', iBottleFromScannedBarcode: '2' };
  const read = await open({ params });
  await choose('Drank from my cellar', ConsumptionTypeKey.GAVE_AS_GIFT);
  press(testConsumeBottlesAddToQueueButton);
  await waitFor(() =>
    expect(openRoute).toHaveBeenCalledWith(ROUTES.CONSUME_BOTTLES_ACTION_SEARCH, undefined, 'dismissTo'),
  );
  const [item] = selectAllQueueItems(appStore.getState());
  expect(item).toMatchObject({ iWine: 7, flow: 'consumeBottles', iBottles: [2], bottles: [{ iBottle: 2 }] });

  screen.unmount();
  await open({ params: { flow: 'streamlined', iBottles: '2' } });
  await choose('1 Bottle (750ml)', [1, 2]);
  press(testConsumeBottlesAddToQueueButton);
  await waitFor(() =>
    expect(selectAllQueueItems(appStore.getState())).toEqual([
      expect.objectContaining({
        queueItemId: item?.queueItemId,
        iBottles: [1, 2],
        consumptionType: ConsumptionTypeKey.GAVE_AS_GIFT,
      }),
    ]),
  );
  expect(read(DRINK)).toEqual([]);

  const lose = () => Promise.reject(Object.assign(new Error('lost'), { outcome: 'unclear' }));
  await trackOutcome([item!.queueItemId], lose).catch(noop);
  jest.advanceTimersByTime(DEBOUNCE_TIME_MS);
  press(testConsumeBottlesAddToQueueButton);
  const message = expect.stringContaining('This may have been saved already') as string;
  await waitFor(() => expect(sendMessage).toHaveBeenCalledWith(expect.objectContaining({ message })));
});

it('queues no bottle that turns out to be consumed', async () => {
  appStore.dispatch(reset());
  await open({ params: { flow: 'streamlined', iBottles: '2' } });
  mockApi(() => ({ status: 200, body: { Results: [row(1)] } }));
  await act(() => appStore.dispatch(fetchBottlesThunk()));
  press(testConsumeBottlesAddToQueueButton);
  const message = expect.stringContaining('This may have been saved already') as string;
  await waitFor(() => expect(sendMessage).toHaveBeenCalledWith(expect.objectContaining({ message })));
  expect(selectAllQueueItems(appStore.getState())).toEqual([]);
});

it('preselects none of several different bottles, unless a filter matches one', async () => {
  rows = [row(1, { Bin: 'B1' }), row(2)];
  await open();
  expectSelected('Make a selection');
  screen.unmount();
  appStore.dispatch(setFiltersArray({ cellarFilters: { locationBin: ['Cellar|B1'] } }));
  const read = await open();
  press();
  await waitFor(() => expect(read(DRINK)).toMatchObject([{ inventory: [1] }]));
});

it('waits until the collection has loaded, and keeps its input while an empty collection is refetched', async () => {
  rows = [];
  await open({ params: { flow: 'streamlined' } });
  // The queue doesn't support bottles that were drunk elsewhere.
  expect(screen.queryByTestId(testConsumeBottlesAddToQueueButton)).not.toBeOnTheScreen();
  fireEvent.changeText(screen.getByTestId(testBottleCostInput), '12');
  rows = [row(1)];
  await act(async () => void (await appStore.dispatch(fetchBottlesThunk())));
  expect(screen.getByTestId(testBottleCostInput)).toHaveDisplayValue('12');
  screen.unmount();

  rows = [];
  await appStore.dispatch(fetchBottlesThunk());
  rows = [row(1)];
  const loading = appStore.dispatch(fetchBottlesThunk());
  renderWith(appStore, <ConsumeBottles />);
  expect(screen.queryByTestId(testConsumeBottlesSubmitButton)).not.toBeOnTheScreen();
  expect(screen.getByText(/Brackenfold Estate/)).toBeOnTheScreen();
  await act(async () => void (await loading));
  expectSelected('1 Bottle (750ml)');
});
