import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import type { WinePurchase } from '@/api/records/purchase';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { testConfirmButton, testMyBottlesFlowButton, testNavigateToPurchaseButton } from '@/constants/testIds';
import { renderWith } from '@/design-system/testing/renderWith';
import { openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { fetchMyBottlesByWineThunk, getWinePurchasesThunk } from '@/store/collection/bottleThunks';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { setLocale } from '@/store/preferences/preferencesSlice';
import { appStore } from '@/store/testing/appStore';

import type { Flow } from './flows';
import { MyBottles } from './MyBottles';
import { getPurchaseSections } from './purchaseSections';

const { PENDING, CONSUMED, IN_MY_CELLAR } = BottleState;

// The wine card has its own tests.
jest.mock('@/widgets/wine/useWine', () => ({ useWine: () => ({ card: {} }) }));

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

const createPurchase = (iPurchase: number, states: BottleState[], fields: Partial<WinePurchase> = {}) =>
  ({
    iPurchase,
    iWine: 7,
    Size: '750ml',
    PurchaseDate: `2024-05-0${iPurchase}`,
    PurchaseQuantity: states.length,
    Remaining: states.filter((state) => state !== CONSUMED).length,
    Pending: states.filter((state) => state === PENDING).length,
    Bottles: states.map((state, index) => ({ iInventory: iPurchase * 10 + index, BottleState: state })),
    ...fields,
  }) as WinePurchase;

const purchases = [
  createPurchase(3, [IN_MY_CELLAR, PENDING]),
  createPurchase(2, [IN_MY_CELLAR, IN_MY_CELLAR, CONSUMED]),
  createPurchase(1, [CONSUMED]),
];

describe('bottles listed for the flow', () => {
  const deleted = { iBottle: 29, iPurchase: 2, BottleState: IN_MY_CELLAR } as Bottle;
  const bottles = purchases.flatMap(({ iPurchase, Bottles }) =>
    Bottles.map((row) => ({ iPurchase, iBottle: row.iInventory, BottleState: row.BottleState }) as Bottle),
  );

  it.each<[Flow, string]>([
    ['edit', '3: 30 31, 2: 20 21 22, 1: 10'],
    ['accept delivery', '3: 31'],
    ['consume', '3: 30 31, 2: 20 21'],
    ['relocate', '2: 20 21'],
    ['undrink', '2: 22, 1: 10'],
  ])('%s', (flow, listed) => {
    const sections = getPurchaseSections(purchases, [...bottles, deleted], flow);
    const texts = sections.map(
      ({ purchase, data }) => `${purchase.iPurchase}: ${data.map((row) => row.iBottle).join(' ')}`,
    );
    expect(texts.join(', ')).toBe(listed);
  });
});

async function open(
  flow: string,
  response: WinePurchase[] | null = purchases,
  undrink: MockResponse = {},
  state: BottleState | null = CONSUMED,
) {
  Object.assign(openedScreen, { pathname: '/bottles', params: { wineId: '7', flow } });
  const requests = mockApi(({ request }) => {
    if (request.endsWith('/undrink')) return undrink;
    if (request === 'post /my/wines')
      return state === null ? {} : { status: 200, body: { Results: [{ iBottle: 22, iWine: 7, BottleState: state }] } };
    if (request.endsWith('/purchase'))
      return response ? { status: 200, body: { wine: { iWine: 7 }, purchases: response } } : {};
    return { status: 200, body: { iWine: 7, Wine: 'Brackenfold Estate' } };
  });
  renderWith(appStore, <MyBottles />);
  await waitFor(() => expect(screen.queryAllByText(/Purchased|Unable to Retrieve|No Bottles/)).not.toHaveLength(0));
  return requests;
}

const pressFlow = (flow: string) => fireEvent.press(screen.getByTestId(testMyBottlesFlowButton(flow)));
const toggle = (testID: string, index = 0) => fireEvent.press(screen.getAllByTestId(testID)[index]!);

it('passes on the selected bottles in list order, and only if they share one state', async () => {
  await open('edit');
  pressFlow('edit');
  expect(openRoute).not.toHaveBeenCalled();

  toggle('bottle-1-1-input');
  toggle('bottle-1-0-input');
  toggle('bottle--1-1-input');
  pressFlow('edit');
  expect(screen.getByText('Update Selections')).toBeOnTheScreen();
  expect(track).not.toHaveBeenCalledWith('press confirm', expect.anything());
  expect(openRoute).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Got it'));

  toggle('bottle--1-1-input');
  pressFlow('edit');
  const params = { wineId: '7', bottleIds: '30,21', bottleState: '1' };
  expect(openRoute).toHaveBeenCalledWith('bottles/editBottles', params);
  const reported = { label: 'edit', number_of_bottles: 2, iWine: '7', screen_name: '/bottles' };
  expect(track).toHaveBeenCalledWith('press confirm', expect.objectContaining(reported));
});

it('keeps the bottles while those of another wine are open above', async () => {
  await open('edit');
  const others = [createPurchase(4, [IN_MY_CELLAR], { iWine: 8 })];
  await act(async () => {
    appStore.dispatch(getWinePurchasesThunk.pending('', 8));
    appStore.dispatch(getWinePurchasesThunk.fulfilled({ purchases: others, bottles: [] }, '', 8));
  });
  expect(screen.getAllByText(/^Purchased/)).toHaveLength(purchases.length);
});

it.each([
  ['accept delivery', 'bottle--1-0-input', ROUTES.ACCEPT_DELIVERY, { bottleIds: '31' }],
  ['relocate', 'bottle-1-1-input', ROUTES.RELOCATE_BOTTLES, { bottleIds: '21', source: 'cellar' }],
])('continues to %s with the selected bottle', async (flow, testID, route, params) => {
  await open(flow);
  toggle(testID);
  pressFlow(flow);
  expect(openRoute).toHaveBeenCalledWith(route, { wineId: '7', ...params });
});

it.each([
  [{ status: 200 }, CONSUMED, '', { wineId: '7', bottleIds: '22' }],
  [{}, IN_MY_CELLAR, '', { wineId: '7', bottleIds: '22' }],
  [{}, CONSUMED, 'There was an error restoring your bottles.', undefined],
  [{ status: 400 }, IN_MY_CELLAR, '', { wineId: '7', bottleIds: '22' }],
  [{}, null, 'This may have been saved already. Please try again before you change anything.', undefined],
])(
  'restores consumed bottles after a confirmation (response %j, then state %s)',
  async (response, state, message, params) => {
    const messages: string[] = [];
    const unsubscribe = appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
    const requests = await open('undrink', purchases, response, state);
    toggle('bottle-0-0-input');
    pressFlow('undrink');
    expect(screen.getByText('Un-Drink Bottle')).toBeOnTheScreen();
    await act(async () => fireEvent.press(screen.getByTestId(testConfirmButton)));
    unsubscribe();
    // The dialog stays open for a retry with the same bottle while it is unclear whether that was restored.
    expect(screen.queryAllByText('Un-Drink Bottle')).toHaveLength(state === null ? 1 : 0);

    expect(requests.map(({ request }) => request)).toContain('post /bottles/wine/7/undrink');
    expect(messages.find(Boolean) ?? '').toBe(message);
    if (params) expect(openRoute).toHaveBeenCalledWith('bottles/bottleDetails', params);
    else expect(openRoute).not.toHaveBeenCalled();
    expect(screen.queryAllByTestId('bottle-0-0-input')).toHaveLength(params ? 1 : 2);
  },
);

it('consumes without a selection, and opens a purchase without its bottles in the URL', async () => {
  await open('consume');
  pressFlow('consume');
  expect(openRoute).toHaveBeenCalledWith('bottles/consumeBottles', { wineId: '7', iBottles: '' });

  fireEvent.press(screen.getAllByTestId(testNavigateToPurchaseButton)[0]!);
  const [route, { purchase }] = openRoute.mock.lastCall as [string, { purchase: string }];
  expect([route, JSON.parse(purchase)]).toEqual(['bottles/editPurchase', { ...purchases[0], Bottles: undefined }]);
});

const paid = { BottleCost: 85, BottleCostCurrency: 'USD' };

it.each<[string, Partial<WinePurchase>, string]>([
  ['delivered later', { DeliveryDate: '2024-05-20' }, '1 bottle (750ml) purchased on 05/03/24, delivered on 05/20/24.'],
  ['delivered on the day', { DeliveryDate: '2024-05-03T00:00:00' }, '1 bottle (750ml) purchased on 05/03/24.'],
  ['pending', { Pending: 1, DeliveryDate: '2024-05-20' }, '1 bottle (750ml) purchased on 05/03/24 pending delivery.'],
  ['from a store without a price', { StoreName: 'Corkwell' }, '1 bottle (750ml) purchased on 05/03/24.'],
  [
    'paid',
    { StoreName: 'Corkwell', ...paid },
    '1 bottle (750ml) purchased on 05/03/24 from Corkwell for $85.00 per bottle.',
  ],
  ['with a note', { PurchaseNote: 'Order 1' }, '1 bottle (750ml) purchased on 05/03/24.\nOrder 1'],
  ['without a date', { PurchaseDate: undefined }, '1 bottle (750ml) purchased.'],
  ['without a size', { Size: undefined }, '1 bottle purchased on 05/03/24.'],
])('describes a purchase %s', async (_, fields, text) => {
  await open('edit', [createPurchase(3, [IN_MY_CELLAR], fields)]);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

it('lists a bottle that moves to a new purchase while the list is open', async () => {
  await open('edit');
  const moved = { ...createPurchase(4, [IN_MY_CELLAR]), Bottles: [{ iInventory: 30, BottleState: IN_MY_CELLAR }] };
  const Results = [{ iBottle: 30, iWine: 7, iPurchase: 4, BottleState: IN_MY_CELLAR }];
  mockApi(({ request }) => ({
    status: 200,
    body: request === 'post /my/wines' ? { Results } : { wine: { iWine: 7 }, purchases: [moved, ...purchases] },
  }));
  await act(() => appStore.dispatch(fetchMyBottlesByWineThunk(7)));
  expect(await screen.findByText('Purchased on 05/04/24')).toBeOnTheScreen();
});

it('distinguishes a failed request from a wine without bottles', async () => {
  await open('edit', []);
  expect(screen.getByText('No Bottles')).toBeOnTheScreen();

  screen.unmount();
  await open('edit', null);
  expect(screen.queryByLabelText('loading')).toBeNull();
  mockApi(() => ({ status: 200, body: { wine: { iWine: 7 }, purchases } }));
  fireEvent.press(screen.getByText('Try Again'));
  expect(await screen.findByText('Purchased on 05/03/24')).toBeOnTheScreen();
});

it("shows both dates of a purchase in the member's format", async () => {
  appStore.dispatch(setLocale('en-GB'));
  await open('edit', [createPurchase(3, [IN_MY_CELLAR], { DeliveryDate: '2024-06-05' })]);
  expect(screen.getByText('1 bottle (750ml) purchased on 03/05/24, delivered on 05/06/24.')).toBeOnTheScreen();
});
