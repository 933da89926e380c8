import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { testBottleCostInput, testStickyFormSubmitButton } from '@/constants/testIds';
import { goBack, openedScreen } from '@/navigation/testing/expoRouter';
import { renderWith } from '@/design-system/testing/renderWith';
import { selectBottles } from '@/store/collection/cellarSelectors';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { appStore } from '@/store/testing/appStore';

import { EditPurchase } from './EditPurchase';
import { getDefaultValues, type PurchaseToEdit } from './getDefaultValues';

// The wine card has its own tests.
jest.mock('@/widgets/wine/useWine', () => ({ useWine: () => ({ card: { wineName: 'Quill' } }) }));

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

const USD = { CurrencyCode: 'USD', CurrencyName: 'USD (United States Dollar)' };
const EUR = { CurrencyCode: 'EUR', CurrencyName: 'EUR (Euro)' };
const today = new Date('2026-01-31');

it.each<[string, Partial<PurchaseToEdit>, object]>([
  ['no details', {}, { storeName: 'My store', bottleCostCurrency: USD, bottleCost: undefined, purchaseDate: today }],
  ['no price', { BottleCost: 0 }, { bottleCost: undefined }],
  ['a price', { BottleCost: 18.5, BottleCostCurrency: 'EUR' }, { bottleCost: '18.5', bottleCostCurrency: EUR }],
  [
    'a store and a currency that are not in the lists',
    { StoreName: 'Gone', BottleCostCurrency: 'XTS' },
    {
      storeName: 'Gone',
      bottleCostCurrency: { CurrencyCode: 'XTS', CurrencyName: 'XTS' },
    },
  ],
  ['a delivery date but no purchase date', { DeliveryDate: '2024-05-20' }, { purchaseDate: new Date('2024-05-20') }],
  ['a date with a time', { PurchaseDate: '2024-05-03T00:00:00' }, { purchaseDate: new Date('2024-05-03') }],
  ['an encoded note', { PurchaseNote: 'Paul&#8217;s' }, { purchaseNote: 'Paul’s' }],
])('starts with %s', (_, purchase, values) => {
  jest.useFakeTimers({ now: new Date(2026, 0, 31, 12) });
  const start = { currencies: [USD, EUR], defaultStoreName: 'My store', defaultCurrency: USD };
  expect(getDefaultValues({ purchase: { iPurchase: 1, ...purchase }, ...start })).toMatchObject(values);
  jest.useRealTimers();
});

const purchase = {
  iPurchase: 5,
  StoreName: 'Corkwell',
  PurchaseDate: '2024-05-03',
  DeliveryDate: '2024-05-20',
  BottleCostCurrency: 'USD',
};

/** The URL holds the purchase as it was when the form was opened from the list. */
async function open(respond: () => MockResponse, current: MockResponse = {}) {
  const requests = mockApi(({ request }) => {
    if (request.startsWith('put')) return respond();
    return request === 'get /bottles/wine/7/purchase' ? current : { status: 200, body: {} };
  });
  openedScreen.params = { wineId: '7', purchase: JSON.stringify(purchase) };
  renderWith(appStore, <EditPurchase />);
  // Also while the purchase is loading.
  expect(screen.getByText('Quill')).toBeOnTheScreen();
  await screen.findByTestId(testBottleCostInput);
  return () => requests.filter(({ request }) => request.startsWith('put'));
}

const type = (price: string) => act(() => void fireEvent.changeText(screen.getByTestId(testBottleCostInput), price));
const save = () => fireEvent.press(screen.getByTestId(testStickyFormSubmitButton));

it('rejects invalid prices, stays open after an error, and closes with the list below once saved', async () => {
  let response: MockResponse = { status: 400 };
  const getSent = await open(() => response);
  for (const price of ['free', '-1', '1'.repeat(26)]) {
    await type(price);
    save();
  }
  expect(getSent()).toHaveLength(0);

  const messages: string[] = [];
  const unsubscribe = appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
  await type('0');
  save();
  await waitFor(() => expect(messages).toContain('Unable to save. Please try again.'));
  expect(goBack).not.toHaveBeenCalled();

  response = { status: 200, body: { data: [] } };
  save();
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(2));
  unsubscribe();
  expect(messages).toContain('Your purchase info has been updated.');
  const body = {
    storeName: 'Corkwell',
    purchaseDate: '2024-05-03',
    bottleCost: 0,
    bottleCostCurrency: 'USD',
    purchaseNote: '',
  };
  expect(getSent().map((request) => JSON.parse(request.body as string))).toEqual([body, body]);
});

it('starts with the current purchase, and sends the delivery date only if it was changed', async () => {
  const current = { ...purchase, iWine: 7, BottleCost: 30, PurchaseNote: 'New', Bottles: [] };
  const getSent = await open(() => ({ status: 200, body: { data: [] } }), {
    status: 200,
    body: { wine: { iWine: 7 }, purchases: [current] },
  });
  expect(screen.getByTestId(testBottleCostInput)).toHaveDisplayValue('30');
  const deliveryDay = screen.getAllByLabelText('enter text date')[1]!;
  fireEvent(deliveryDay, 'focus');
  await act(async () => fireEvent.changeText(deliveryDay, '05212024'));
  save();
  await waitFor(() => expect(getSent()).toHaveLength(1));
  expect(JSON.parse(getSent()[0]?.body as string)).toMatchObject({ deliveryDate: '2024-05-21', purchaseNote: 'New' });
});

it('shows the new price in the lists while the whole collection is loading, and loads that only once', async () => {
  const bottle = { iBottle: 3, iWine: 7, price: 30 } as CellarBottle;
  appStore.dispatch(fetchBottlesThunk.fulfilled({ Results: [bottle] }, '', undefined));
  await open(() => ({}));
  const requests = mockApi(({ request, body }) => {
    if (request !== 'post /my/wines') return { status: 200, body: { data: [] } };
    return body === '{}'
      ? new Promise(() => {})
      : { status: 200, body: { Results: [{ iBottle: 3, iWine: 7, BottleState: 1, Price: 40 }] } };
  });
  void appStore.dispatch(fetchBottlesThunk());
  await type('40');
  save();
  await waitFor(() => expect(selectBottles(appStore.getState())).toMatchObject([{ price: 40 }]));
  expect(requests.filter(({ body }) => body === '{}')).toHaveLength(1);
});
