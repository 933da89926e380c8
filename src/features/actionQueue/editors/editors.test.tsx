import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { mockApi } from '@/api/testing/mockApi';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { testBottleCostInput, testPurchaseNoteInput, testStickyFormSubmitButton } from '@/constants/testIds';
import { renderWith } from '@/design-system/testing/renderWith';
import { chooseInSheet } from '@/design-system/testing/selectSheet';
import { newDateWithoutTime } from '@/localisation/dates';
import { goBack, openedScreen, pressClose } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { addQueueItem, reset, selectAllQueueItems } from '@/store/actionQueue/actionQueueSlice';
import type { QueueItem } from '@/store/actionQueue/queueItems';
import { addQueuedBottles } from '@/store/actionQueue/submission/addQueuedBottles';
import { consumeQueuedBottles } from '@/store/actionQueue/submission/consumeQueuedBottles';
import { createAddItem, createConsumeItem } from '@/store/actionQueue/testing/testQueueItems';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { appStore } from '@/store/testing/appStore';

import { EditQueueItemsScreen } from './add/EditQueueItemsScreen';
import { getBottleSelectionSummaryForConsumeQueueItems } from './bottleSelectionSummary';
import { EditConsumeQueueBottlesSheet } from './consume/EditConsumeQueueBottlesSheet';

const { IN_MY_CELLAR, PENDING, CONSUMED } = BottleState;
const { DRANK_FROM_CELLAR, GAVE_AS_GIFT, SOLD_OR_TRADED, RESTAURANT_PURCHASE } = ConsumptionTypeKey;

jest.mock('@/widgets/wine/useWine', () => ({ useWine: () => ({ card: {} }) }));

jest.mock('@/design-system/sheets/choices/useSelectSheet', () =>
  jest.requireActual('@/design-system/testing/selectSheet'),
);

beforeEach(() => {
  appStore.dispatch(reset());
  // The lists of currencies, places and stores.
  mockApi(() => ({ status: 200, body: [] }));
});

async function open(Screen: () => React.JSX.Element, items: QueueItem[]) {
  for (const item of items) appStore.dispatch(addQueueItem(item));
  openedScreen.params = { queueItemIds: items.map(({ queueItemId }) => queueItemId).join() };
  renderWith(appStore, <Screen />);
  await screen.findByTestId(testStickyFormSubmitButton);
}

async function choose(field: string, value: unknown) {
  fireEvent.press(screen.getByLabelText(`${field} dropdown`));
  await chooseInSheet(value);
}

const submitButton = () => screen.getByTestId(testStickyFormSubmitButton);

async function submit() {
  await waitFor(() => expect(submitButton()).toBeEnabled());
  fireEvent.press(submitButton());
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  return selectAllQueueItems(appStore.getState());
}

const purchaseDate = new Date('2025-06-01');
const stored = { location: 'Cellar', bin: 'A1', storeName: 'Corner Shop', purchaseDate };

describe('the editor of bottles to add', () => {
  const openItems = (...items: Parameters<typeof createAddItem>[0][]) =>
    open(
      EditQueueItemsScreen,
      items.map((item, index) => createAddItem({ ...stored, queueItemId: String(index), ...item })),
    );

  it('saves a price with its currency, and rejects an empty quantity', async () => {
    await openItems({ bottleCostAndCurrency: { cost: '', currency: 'EUR' } });
    expect(submitButton()).toBeDisabled();
    fireEvent.changeText(screen.getByTestId(testBottleCostInput), '12,50');
    await waitFor(() => expect(submitButton()).toBeEnabled());
    fireEvent.changeText(screen.getByLabelText('Quantity'), '');
    expect(await screen.findByText('The minimum value is 1')).toBeOnTheScreen();
    expect(submitButton()).toBeDisabled();
    fireEvent.changeText(screen.getByLabelText('Quantity'), '3');
    expect(await submit()).toMatchObject([
      { ...stored, quantity: 3, bottleCostAndCurrency: { cost: '12,50', currency: 'EUR' } },
    ]);
  });

  it('keeps values that differ between several items, including their status', async () => {
    await openItems({ purchaseNote: 'One' }, { status: PENDING, storeName: 'Other', bin: 'B2', purchaseNote: 'Two' });
    expect(screen.queryByLabelText('Location dropdown')).toBeNull();
    fireEvent.press(screen.getByText('Edit'));
    fireEvent.changeText(await screen.findByTestId(testPurchaseNoteInput), 'Both');
    fireEvent.press(screen.getAllByText('Save').at(-1)!);
    const [first, second] = await submit();
    expect(first).toMatchObject({ ...stored, status: IN_MY_CELLAR, purchaseNote: 'Both' });
    expect(second).toMatchObject({ status: PENDING, storeName: 'Other', bin: 'B2', purchaseNote: 'Both' });
  });

  it.each([
    ['one item', [{ quantity: 6 }]],
    ['several items', [{ quantity: 6 }, { quantity: 2, status: PENDING, storeName: 'Other' }]],
  ])('changes %s to one bottle each, drunk today, when marked as consumed', async (_, items) => {
    await openItems(...items);
    await choose('Status', CONSUMED);
    expect(screen.getByLabelText('Consumption Reason dropdown')).toHaveAccessibilityValue({
      text: 'Restaurant purchase',
    });
    if (items.length > 1) expect(screen.getAllByText('1 Bottle (750ml)')).toHaveLength(items.length);
    const queued = await submit();
    expect(queued).toHaveLength(items.length);
    queued.forEach((item, index) =>
      expect(item).toMatchObject({
        ...stored,
        ...items[index],
        status: CONSUMED,
        quantity: 1,
        consumptionType: RESTAURANT_PURCHASE,
        consumptionDate: newDateWithoutTime(),
      }),
    );
  });

  it('restores the quantity when the status is changed back, and then closes without a question', async () => {
    await openItems({ quantity: 6 });
    await choose('Status', CONSUMED);
    await choose('Status', IN_MY_CELLAR);
    expect(screen.getByLabelText('Quantity')).toHaveDisplayValue('6');
    await waitFor(() => expect(submitButton()).toBeDisabled());
    await act(pressClose);
    expect(openRoute).toHaveBeenCalledWith(ROUTES.ACTION_QUEUE, expect.anything(), 'dismissTo');
  });

  it('shows that the items are no longer queued', () => {
    openedScreen.params = { queueItemIds: 'gone' };
    renderWith(appStore, <EditQueueItemsScreen />);
    expect(screen.getByText('These bottles are no longer in your queue.')).toBeOnTheScreen();
  });
});

it.each<[string, () => React.JSX.Element, QueueItem, () => Promise<unknown>]>([
  ['added', EditQueueItemsScreen, createAddItem(), () => appStore.dispatch(addQueuedBottles())],
  ['consumed', EditConsumeQueueBottlesSheet, createConsumeItem([1]), () => appStore.dispatch(consumeQueuedBottles())],
])('allows no edits while the bottles are being sent, or may have been %s already', async (_, Screen, item, send) => {
  jest.spyOn(console, 'warn').mockImplementation();
  appStore.dispatch(addQueueItem(item));
  mockApi(() => ({}));
  const submission = send();
  openedScreen.params = { queueItemIds: item.queueItemId };
  renderWith(appStore, <Screen />);
  expect(screen.getByText('These bottles are being saved.')).toBeOnTheScreen();
  await act(() => submission);
  expect(screen.getByText(/^This may have been saved already/)).toBeOnTheScreen();

  const bottle = { iBottle: 1, iWine: 7, Wine: 'Quill', BottleState: IN_MY_CELLAR };
  mockApi(({ request }) =>
    request === 'post /my/wines' ? { status: 200, body: { Results: [bottle] } } : { status: 400 },
  );
  await act(send);
  expect(await screen.findByTestId(testStickyFormSubmitButton)).toBeOnTheScreen();
});

describe('the editor of bottles to consume', () => {
  const gift = createConsumeItem([2], { consumptionType: GAVE_AS_GIFT, consumptionNote: 'For Ada' });
  const drunk = createConsumeItem([1], { consumptionDate: new Date('2025-06-02') });

  it('updates only the changed fields of several items', async () => {
    await open(EditConsumeQueueBottlesSheet, [drunk, gift]);
    expect(screen.queryByText(/Private Consumption Note/)).toBeNull();
    await choose('Consumption Reason', DRANK_FROM_CELLAR);
    expect(await submit()).toEqual([drunk, { ...gift, consumptionType: DRANK_FROM_CELLAR }]);
  });

  it('saves the price of a sold bottle, and keeps its hidden note', async () => {
    await open(EditConsumeQueueBottlesSheet, [gift]);
    await choose('Consumption Reason', SOLD_OR_TRADED);
    fireEvent.changeText(await screen.findByTestId(testBottleCostInput), '12,50');
    expect(screen.queryByText(/Private Consumption Note/)).toBeNull();
    expect(await submit()).toEqual([
      {
        ...gift,
        consumptionType: SOLD_OR_TRADED,
        consumptionRevenueCostAndCurrency: { cost: '12,50', currency: 'USD' },
      },
    ]);
  });
});

it('lists each size of an item once, from small to large', () => {
  const sizes = [
    { size: '1.5L', sortSize: 1500 },
    { size: '750ml', sortSize: 750 },
    { size: '1.5L', sortSize: 1500 },
  ] as CellarBottle[];
  expect(getBottleSelectionSummaryForConsumeQueueItems([createConsumeItem([1, 2, 3], { bottles: sizes })])).toEqual([
    { iWine: 7, quantity: 3, bottleSize: '750ml, 1.5L' },
  ]);
});
