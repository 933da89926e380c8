import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { testBottleCostInput, testStickyFormSubmitButton } from '@/constants/testIds';
import { chooseInSheet } from '@/design-system/testing/selectSheet';
import { openedScreen } from '@/navigation/testing/expoRouter';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { sendMessage } from '@/store/messages/sendMessage';
import { appStore } from '@/store/testing/appStore';

import { EditConsumedBottles } from './EditConsumedBottles';
import { getDefaultValues } from './getDefaultValues';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

jest.mock('@/design-system/sheets/choices/useSelectSheet', () =>
  jest.requireActual('@/design-system/testing/selectSheet'),
);

const { DRANK_FROM_CELLAR, HAD_A_TASTE, RESTAURANT_PURCHASE, SOLD_OR_TRADED } = ConsumptionTypeKey;
const wine = { iWine: 7, Wine: 'Brackenfold Estate', Size: '1.5L', NativePriceCurrency: 'EUR' };
const drunk = { ...wine, BottleState: BottleState.CONSUMED, ConsumptionDate: '2026-01-30' };

/** Returns a getter for the requests that change bottles. */
async function open(rows: Partial<Bottle>[], responses: MockResponse[] = []) {
  openedScreen.params = { wineId: '7', iBottles: rows.map(({ iBottle }) => iBottle).join(), iNote: '5' };
  const requests = mockApi(({ request }) => {
    if (request.startsWith('put')) return responses.shift() ?? { status: 200, body: {} };
    return { status: 200, body: request === 'post /my/wines' ? { Results: rows } : wine };
  });
  renderWith(appStore, <EditConsumedBottles />);
  await screen.findByTestId(testStickyFormSubmitButton);
  return () =>
    requests
      .filter(({ request }) => request.startsWith('put'))
      .map(({ request, body }) => [request, JSON.parse(body as string) as object]);
}

const press = () => fireEvent.press(screen.getByTestId(testStickyFormSubmitButton));
async function choose(shown: string, value: unknown) {
  fireEvent.press(screen.getByText(shown, { includeHiddenElements: true }));
  await chooseInSheet(value);
}
const expectReturn = () =>
  waitFor(() =>
    expect(openRoute).toHaveBeenCalledWith(
      ROUTES.WHAT_DID_YOU_THINK_SHEET,
      { ...openedScreen.params, showUpdatedBottleDetails: 'true' },
      'dismissTo',
    ),
  );

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it('saves the price of sold bottles, and skips one that another device has restored', async () => {
  const rows: Partial<Bottle>[] = [
    { ...drunk, iBottle: 1, iConsumptionType: DRANK_FROM_CELLAR },
    { ...drunk, iBottle: 2, iConsumptionType: DRANK_FROM_CELLAR },
  ];
  const readBodies = await open(rows);
  expect(screen.getByText('2 Bottles Consumed (1.5L)')).toBeOnTheScreen();
  await choose('Drank from my cellar', SOLD_OR_TRADED);
  fireEvent.changeText(screen.getByTestId(testBottleCostInput), '12,50');
  rows[1]!.BottleState = BottleState.IN_MY_CELLAR;
  press();
  await expectReturn();
  expect(readBodies()).toEqual([
    [
      'put /bottles/cellar/wine/7/consume',
      {
        inventory: [1],
        consumptionType: SOLD_OR_TRADED,
        consumptionDate: '2026-01-30',
        consumptionRevenue: 12.5,
        consumptionRevenueCurrency: 'USD',
      },
    ],
  ]);
  expect(sendMessage).toHaveBeenCalledWith(expect.objectContaining({ message: 'Saved bottle details.' }));
});

it('shows why a restaurant bottle was rejected, and saves it after a correction', async () => {
  const errorBody = { error: 'bad_request', error_data: { 0: { param: 'bottleCost', msg: 'Too much.' } } };
  const rows: Partial<Bottle>[] = [{ ...drunk, iBottle: 3, iConsumptionType: HAD_A_TASTE }];
  const readBodies = await open(rows, [{ status: 400, body: errorBody }]);
  await act(() => appStore.dispatch(fetchBottlesThunk()));
  await choose('Had a taste', RESTAURANT_PURCHASE);
  fireEvent.changeText(screen.getByTestId(testBottleCostInput), '90');
  press();
  await screen.findByText('Too much.');
  expect(openRoute).not.toHaveBeenCalled();
  fireEvent.changeText(screen.getByTestId(testBottleCostInput), '80');
  // Converted by the service.
  rows[0]!.Price = 88;
  press();
  await expectReturn();
  await waitFor(() => expect(appStore.getState().mycellar.bottles.entities[3]).toMatchObject({ price: 88 }));
  expect(readBodies().at(-1)).toEqual([
    'put /bottles/wine/7/consume',
    {
      inventory: [3],
      consumptionType: RESTAURANT_PURCHASE,
      iSize: 1,
      bottleCost: 80,
      bottleCostCurrency: 'EUR',
      consumptionRevenueCurrency: 'EUR',
    },
  ]);
});

it('leaves without saving when all bottles are back in the cellar', async () => {
  const row: Partial<Bottle> = { ...drunk, iBottle: 4, iConsumptionType: DRANK_FROM_CELLAR };
  const readBodies = await open([row]);
  row.BottleState = BottleState.IN_MY_CELLAR;
  press();
  await expectReturn();
  expect(readBodies()).toEqual([]);
  expect(sendMessage).not.toHaveBeenCalled();
});

it('shows the wine when its bottles fail to load, and the bottles after a retry', async () => {
  const row = { ...drunk, iBottle: 5, iConsumptionType: DRANK_FROM_CELLAR };
  let rows: MockResponse = { status: 500, body: {} };
  mockApi(({ request }) => (request === 'post /my/wines' ? rows : { status: 200, body: wine }));
  openedScreen.params = { wineId: '7', iBottles: '5' };
  renderWith(appStore, <EditConsumedBottles />);
  expect(await screen.findByText('Unable to Retrieve Bottles')).toBeOnTheScreen();
  expect(await screen.findByText('Brackenfold Estate')).toBeOnTheScreen();
  rows = { status: 200, body: { Results: [row] } };
  fireEvent.press(screen.getByText('Try Again'));
  expect(await screen.findByText('1 Bottle Consumed (1.5L)')).toBeOnTheScreen();
});

it.each<[string, boolean, Partial<Bottle>[], object]>([
  [
    'different bottles',
    false,
    [
      { iConsumptionType: HAD_A_TASTE, ConsumptionNote: 'One', iSize: 1, BottleCost: 0 },
      { iConsumptionType: RESTAURANT_PURCHASE, iSize: 4 },
    ],
    {
      consumptionType: HAD_A_TASTE,
      consumptionNote: '',
      bottleSize: 1,
      bottleCostAndCurrency: { cost: '', currency: 'USD' },
    },
  ],
  [
    'a sold bottle',
    true,
    [
      {
        iConsumptionType: SOLD_OR_TRADED,
        ConsumptionRevenue: 9.5,
        ConsumptionRevenueCurrency: 'EUR',
        ConsumptionNote: 'Caf&#233;',
      },
    ],
    {
      consumptionType: SOLD_OR_TRADED,
      consumptionNote: 'Café',
      consumptionRevenueCostAndCurrency: { cost: '9.5', currency: 'EUR' },
    },
  ],
])('starts with the values of %s', (_, isFromCellar, bottles, values) =>
  expect(getDefaultValues(bottles as Bottle[], 'USD', isFromCellar)).toMatchObject(values),
);
