import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { testConfirmButton } from '@/constants/testIds';
import { renderWith } from '@/design-system/testing/renderWith';
import { openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { sendMessage } from '@/store/messages/sendMessage';
import { logoutThunk } from '@/store/session/sessionThunks';
import { appStore } from '@/store/testing/appStore';
import { BulkEditModeProvider } from '@/widgets/selection/BulkEditModeProvider';

import { YourBottles } from '../YourBottles';

const { PENDING, CONSUMED, IN_MY_CELLAR } = BottleState;

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));
jest.mock('@/widgets/wine/useWine', () => ({ useWine: () => ({ card: {} }) }));

let mockAction: () => ReactElement<{ onPress: () => void }>;
jest.mock('@/widgets/wine/useAnimatedScreenHeader', () => ({
  useAnimatedScreenHeader: ({ rightActions }: { rightActions: typeof mockAction }) => {
    mockAction = rightActions;
    return {};
  },
}));
/** The button on the right of the header: it enters bulk-edit mode, or is "Done". */
const pressHeader = () => act(() => mockAction().props.onPress());

const createRow = (iBottle: number, state: BottleState) => ({
  iBottle,
  iWine: 7,
  BottleState: state,
  Location: `Rack ${iBottle}`,
  ConsumptionDate: state === CONSUMED ? '2024-03-01' : undefined,
});
const ROWS = [createRow(1, IN_MY_CELLAR), createRow(2, IN_MY_CELLAR), createRow(3, PENDING), createRow(4, CONSUMED)];

function open(params: object = {}, respond: (request: string) => MockResponse | undefined = () => undefined) {
  const requests = mockApi(
    ({ request }) => respond(request) ?? { status: 200, body: request === 'post /my/wines' ? { Results: ROWS } : {} },
  );
  openedScreen.params = { iWine: '7', ...params };
  renderWith(
    appStore,
    <BulkEditModeProvider>
      <YourBottles />
    </BulkEditModeProvider>,
  );
  return requests;
}

const chooseTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const select = (name: RegExp | string) => fireEvent.press(screen.getByRole('checkbox', { name }));

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  // Empties the store, as after a reload.
  act(() => void appStore.dispatch(logoutThunk.fulfilled(undefined, '')));
});

it('shows the empty state only after a successful response', async () => {
  let response: MockResponse = {};
  open({}, () => response);
  expect(screen.queryByText('Add Bottles')).toBeNull();
  await screen.findByText('Try Again');
  expect(screen.getByRole('tab', { name: 'In Stock' })).toBeSelected();

  response = { status: 200, body: { Results: [] } };
  fireEvent.press(screen.getByText('Try Again'));
  fireEvent.press(await screen.findByText('Add Bottles'));
  expect(openRoute).toHaveBeenCalledWith('bottles/addBottles', { wineId: '7' });
  expect(screen.getByRole('tab', { name: 'In Stock 0' })).toBeOnTheScreen();
});

it.each([
  ['PENDING', 'Pending 1', 'more options 3'],
  ['', 'In Stock 2', 'more options 1'],
  ['nonsense', 'In Stock 2', 'more options 1'],
])('with the URL param "%s", opens on the tab "%s"', async (initialCollectionTab, tab, menu) => {
  open({ initialCollectionTab });
  expect(await screen.findByLabelText(menu)).toBeOnTheScreen();
  expect(screen.getByRole('tab', { name: tab })).toBeSelected();
});

it('leaves bulk-edit mode on another tab, and reenters it without a selection', async () => {
  open();
  await screen.findByText('Rack 1');
  pressHeader();
  select('Select All');
  expect(screen.getByText('Remove (2)')).toBeOnTheScreen();
  chooseTab('Pending 1');
  expect(screen.getByLabelText('more options 3')).toBeOnTheScreen();
  chooseTab('In Stock 2');
  expect(screen.queryByRole('checkbox')).toBeNull();

  pressHeader();
  expect(screen.queryByText(/^Remove/)).toBeNull();
  select(/Rack 2/);
  pressHeader();
  pressHeader();
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull();
});

it('opens the form for the selected bottles, and then leaves bulk-edit mode', async () => {
  open();
  await screen.findByText('Rack 1');
  jest.useFakeTimers();
  pressHeader();
  select(/Rack 2/);
  fireEvent.press(screen.getByText('Edit (1)'));
  expect(openRoute).toHaveBeenCalledWith('bottles/editBottles', { wineId: '7', bottleIds: '2', bottleState: '1' });
  expect(screen.getByText('Edit (1)')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.queryByRole('checkbox')).toBeNull();
  jest.useRealTimers();
});

it.each([
  ['', /Rack 2/, 'delete /bottles/wine/7', { inventory: [2] }],
  ['CONSUMED', /03\/01\/24/, 'put /bottles/wine/7/consume', { inventory: [4], consumptionType: 0 }],
])('deletes bottles (URL param "%s"), and keeps the selection if that fails', async (tab, bottle, request, body) => {
  let status = 500;
  const requests = open({ initialCollectionTab: tab }, (name) => (name === request ? { status, body: {} } : undefined));
  await screen.findByText(bottle);
  pressHeader();
  select(bottle);
  fireEvent.press(screen.getByText('Remove (1)'));
  await act(async () => fireEvent.press(screen.getByTestId(testConfirmButton)));
  await waitFor(() => expect(sendMessage).toHaveBeenLastCalledWith(expect.objectContaining({ type: 'error' })));
  expect(screen.getByText('Remove (1)')).toBeOnTheScreen();

  status = 200;
  // Presses are debounced.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1600)));
  await act(async () => fireEvent.press(screen.getByTestId(testConfirmButton)));
  await waitFor(() => expect(sendMessage).toHaveBeenLastCalledWith(expect.objectContaining({ type: 'success' })));
  expect(screen.queryByTestId(testConfirmButton)).toBeNull();
  expect(screen.queryByRole('checkbox')).toBeNull();
  expect(screen.queryByText(bottle)).toBeNull();
  const deletions = requests.filter((one) => one.request === request);
  expect(deletions.map((one) => JSON.parse(String(one.body)))).toEqual(Array(2).fill(expect.objectContaining(body)));
});

it('closes the question about a consumed bottle once it is back in the cellar, although its row is gone', async () => {
  open({ initialCollectionTab: 'CONSUMED' });
  fireEvent.press(await screen.findByLabelText('more options 4'));
  fireEvent.press(screen.getByText('Un-Drink'));
  await act(async () => fireEvent.press(screen.getByTestId(testConfirmButton)));
  await waitFor(() => expect(screen.queryByLabelText('more options 4')).toBeNull());
  expect(screen.queryByTestId(testConfirmButton)).toBeNull();
});
