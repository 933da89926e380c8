import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { testCancelButton, testConfirmButton, testStickyFormSubmitButton } from '@/constants/testIds';
import { goBack, openedScreen } from '@/navigation/testing/expoRouter';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { addBottleThunk } from '@/store/collection/bottleThunks';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { appStore } from '@/store/testing/appStore';

import { BottleDetailsScreen } from './BottleDetailsScreen';

const { PENDING, CONSUMED, IN_MY_CELLAR } = BottleState;

// The wine card has its own tests.
jest.mock('@/widgets/wine/useWine', () => ({ useWine: () => ({ card: { wineName: 'Quill' } }) }));

const createBottle = (iBottle: number, fields: Partial<Bottle>): Bottle => ({
  iBottle,
  iWine: 7,
  BottleState: IN_MY_CELLAR,
  Size: '750ml',
  Barcode: `00${iBottle}`,
  ...fields,
});

function open(bottles: Bottle[], respond: (request: string) => MockResponse = () => ({})) {
  const requests = mockApi(({ request }) =>
    request === 'get wines/7' ? { status: 200, body: { iWine: 7 } } : respond(request),
  );
  act(() => void appStore.dispatch(addBottleThunk.fulfilled(bottles, '', {} as never)));
  openedScreen.params = { wineId: '7', bottleIds: bottles.map(({ iBottle }) => iBottle).join(',') };
  renderWith(appStore, <BottleDetailsScreen />);
  return requests;
}

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it('lists the wine and the values of all bottles, and omits rows without any', () => {
  const cost = { BottleCost: 85, BottleCostCurrency: 'USD' };
  open([
    createBottle(1, { Location: 'Cellar', BottleNote: 'Signed', PurchaseDate: '2024-05-03', ...cost }),
    createBottle(2, { Location: 'none', BottleCost: 0, BottleCostCurrency: 'USD' }),
    createBottle(3, { Location: 'Cellar', BottleNote: 'Chilled', PurchaseDate: '2024-12-31T00:00:00', ...cost }),
  ]);
  expect(screen.getByText('Quill')).toBeOnTheScreen();
  for (const text of ['001, 002, 003', 'Cellar, Cellar', 'Signed\nChilled', '05/03/24, 12/31/24', '$85.00, $85.00']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.queryByText('Bin')).not.toBeOnTheScreen();
});

it.each([
  [IN_MY_CELLAR, 'Relocate', ['bottles/relocateBottles', { wineId: '7', bottleIds: '4,5', source: 'cellar' }]],
  [PENDING, 'Accept Delivery', ['bottles/acceptDelivery', { wineId: '7', bottleIds: '4,5' }]],
  [CONSUMED, 'Un-Drink', undefined],
])('offers the actions for the state of the first bottle: %s', (state, action, opened) => {
  open([createBottle(4, { BottleState: state }), createBottle(5, { BottleState: PENDING })]);
  expect(screen.queryAllByText('Consumption Information')).toHaveLength(state === CONSUMED ? 1 : 0);
  expect(screen.queryAllByTestId(testStickyFormSubmitButton)).toHaveLength(state === IN_MY_CELLAR ? 1 : 0);
  fireEvent.press(screen.getByText(action));
  if (opened) expect(openRoute).toHaveBeenCalledWith(...opened);
  else expect(screen.getByText('Un-Drink Bottles')).toBeOnTheScreen();
});

it('closes all screens of deleted bottles, but none if the deletion fails', async () => {
  let status = 500;
  const requests = open([createBottle(6, {})], () => ({ status, body: {} }));
  fireEvent.press(screen.getByText('Delete'));
  fireEvent.press(screen.getByTestId(testConfirmButton));
  await waitFor(() => expect(requests.map(({ request }) => request)).toContain('delete /bottles/wine/7'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 1600)));
  expect(goBack).not.toHaveBeenCalled();

  status = 200;
  fireEvent.press(screen.getByTestId(testConfirmButton));
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(2));
  expect(screen.queryByTestId(testCancelButton)).not.toBeOnTheScreen();
  expect(screen.getByText('006')).toBeOnTheScreen();
});

it('loads missing bottles, shows a failure, and keeps the wine visible', async () => {
  let response: MockResponse = {};
  open([], () => response);
  screen.unmount();
  openedScreen.params = { wineId: '7', bottleIds: '8' };
  renderWith(appStore, <BottleDetailsScreen />);
  expect(screen.getByText('Quill')).toBeOnTheScreen();
  expect(await screen.findByText('Unable to Retrieve Bottles')).toBeOnTheScreen();
  expect(screen.getByText('Quill')).toBeOnTheScreen();

  response = { status: 200, body: { Results: [createBottle(8, {})] } };
  fireEvent.press(screen.getByText('Try Again'));
  expect(await screen.findByText('008')).toBeOnTheScreen();
});
