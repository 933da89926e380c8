import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { testFooterPrimaryButton } from '@/constants/testIds';
import { renderWith } from '@/design-system/testing/renderWith';
import { pressInMenu } from '@/design-system/testing/selectSheet';
import { openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { addQueueItem, reset, selectAllQueueItems } from '@/store/actionQueue/actionQueueSlice';
import type { QueueItem } from '@/store/actionQueue/queueItems';
import { createAddItem, createConsumeItem } from '@/store/actionQueue/testing/testQueueItems';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { appStore } from '@/store/testing/appStore';
import { BulkEditModeProvider } from '@/widgets/selection/BulkEditModeProvider';

import { ActionQueueScreen } from './ActionQueueScreen';
import { ActionQueueScreenHeader } from './ActionQueueScreenHeader';

jest.mock('@/design-system/sheets/choices/useSelectSheet', () =>
  jest.requireActual('@/design-system/testing/selectSheet'),
);

async function open(
  flow: string,
  items: QueueItem[],
  respond: (request: string) => MockResponse | Promise<MockResponse> | undefined,
) {
  jest.spyOn(console, 'warn').mockImplementation();
  openRoute.mockClear();
  appStore.dispatch(reset());
  for (const item of items) appStore.dispatch(addQueueItem(item));
  openedScreen.params = { flow };
  const requests = mockApi(({ request }) => {
    const iWine = Number(/\d+$/.exec(request)?.[0]);
    return respond(request) ?? { status: 200, body: { iWine, Wine: 'Brackenfold Estate', Vintage: 2015 } };
  });
  renderWith(
    appStore,
    <BulkEditModeProvider>
      <ActionQueueScreenHeader title="Queue" />
      <ActionQueueScreen />
    </BulkEditModeProvider>,
  );
  await waitFor(() => expect(screen.getAllByText('2015 Brackenfold Estate')).toHaveLength(items.length));
  return requests;
}

const submit = () => fireEvent.press(screen.getByTestId(testFooterPrimaryButton));
const readIds = () => selectAllQueueItems(appStore.getState()).map(({ queueItemId }) => queueItemId);
const readRoutes = () => openRoute.mock.calls.map(([route]) => route as string);

const purchaseDate = new Date('2025-01-05');

it.each([
  [
    { location: 'Cellar', bin: 'A1', purchaseDate, bottleCostAndCurrency: { cost: '12,50', currency: 'EUR' } },
    ['1 Bottle (750ml)', 'Cellar (A1)', 'Purchased 01/05/25', '€12.50 Price'],
  ],
  [
    { status: BottleState.PENDING, location: 'Cellar', purchaseDate, deliveryDate: new Date('2025-02-01') },
    ['1 Bottle (750ml)', 'Pending', 'Purchased 01/05/25 (Due 02/01/25)'],
  ],
  [
    { status: BottleState.CONSUMED, purchaseDate, consumptionDate: new Date('2025-03-01'), consumptionType: 3 },
    ['1 Bottle (750ml)', 'Consumed', 'Drank 03/01/25'],
  ],
])('summarizes a queued bottle with %j', async (fields, parts) => {
  await open('addBottles', [createAddItem(fields as object)], () => undefined);
  for (const part of parts) expect(screen.getByText(part)).toBeOnTheScreen();
});

it('shows the name from the collection if the wine fails to load', async () => {
  const bottle = { iBottle: 51, iWine: 70, wine: 'Brackenfold Estate', vintage: 2015 } as CellarBottle;
  appStore.dispatch(fetchBottlesThunk.fulfilled({ Results: [bottle] }, ''));
  let finish: (response: MockResponse) => void;
  await open('addBottles', [createAddItem({ iWine: 70 })], () => new Promise((resolve) => (finish = resolve)));
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  await act(async () => finish({ status: 500 }));
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(screen.getByText('2015 Brackenfold Estate')).toBeOnTheScreen();
});

it('submits only once, without the removed items, then opens the home screen', async () => {
  const items = ['a', 'b'].map((queueItemId) => createAddItem({ queueItemId, quantity: 2 }));
  const response = { status: 200, body: { data: [{ iBottle: 901 }, { iBottle: 902 }] } };
  const requests = await open('addBottles', items, (request) =>
    request.startsWith('post /bottles') ? response : undefined,
  );
  expect(screen.getByText('4 bottles of 1 wine')).toBeOnTheScreen();
  fireEvent.press(screen.getAllByTestId('action-menu-button')[0]!);
  pressInMenu('Remove');
  expect(screen.getByText('2 bottles of 1 wine')).toBeOnTheScreen();

  submit();
  submit();
  await waitFor(() => expect(readRoutes()).toEqual(['home']));
  expect(requests.filter(({ request }) => request.startsWith('post /bottles'))).toHaveLength(1);
  expect(readIds()).toEqual([]);
});

it('warns when removing bottles that may have been added already', async () => {
  await open('addBottles', [createAddItem({ queueItemId: 'lost', iWine: 12 })], (request) =>
    request.startsWith('post') ? {} : undefined,
  );
  const messages: string[] = [];
  appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
  submit();
  await waitFor(() => expect(messages).toContain('Unable to add some wines -- please try again/'));
  fireEvent.press(screen.getByTestId('action-menu-button'));
  pressInMenu('Remove');
  expect(readIds()).toEqual([]);
  expect(messages.at(-1)).toMatch(/^This may have been saved already/);
});

it.each([
  ['may have been consumed after a lost response', undefined, /^This may have been saved already/],
  ['were not consumed after a rejection', 403, /^Unable to save/],
])('shows that queued bottles %s', async (_, status, message) => {
  await open('consumeBottles', [createConsumeItem([43])], (request) =>
    request.endsWith('/consume') || !status ? { status } : undefined,
  );
  const messages: string[] = [];
  appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
  submit();
  await waitFor(() => expect(messages.find(Boolean)).toMatch(message));
});

it('submits only the selected items, and keeps the rejected ones in the queue', async () => {
  const items = ['a', 'b', 'c'].map((queueItemId, index) => createAddItem({ queueItemId, iWine: 7 + index }));
  await open('addBottles', items, (request) => {
    if (!request.startsWith('post /bottles')) return undefined;
    return request.endsWith('/8') ? { status: 400, body: {} } : { status: 200, body: { data: [{ iBottle: 903 }] } };
  });
  const messages: string[] = [];
  appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
  fireEvent.press(screen.getByTestId('bulk-edit-mode-button'));
  for (const box of screen.getAllByRole('checkbox').slice(1, 3)) fireEvent.press(box);
  fireEvent.press(screen.getByText('Add to Cellar (2)'));
  await waitFor(() => expect(messages).toContain('Unable to add some wines -- please try again/'));
  expect(readIds()).toEqual(['b', 'c']);
  expect(screen.getByText('Add to Cellar (1)')).toBeOnTheScreen();
  expect(readRoutes()).toEqual([]);
});

it('returns to the search after consuming, and asks for reviews only of wines that were drunk', async () => {
  const bottles = [41, 42].map((iBottle) => ({ iBottle, iWine: 7, bottleState: 1, size: '750ml' }) as CellarBottle);
  const gift = { consumptionType: ConsumptionTypeKey.GAVE_AS_GIFT };
  await open('consumeBottles', [createConsumeItem([41]), createConsumeItem([42], { ...gift, iWine: 8 })], (request) =>
    request.startsWith('post /bottles') ? { status: 200, body: {} } : undefined,
  );
  act(() => void appStore.dispatch(fetchBottlesThunk.fulfilled({ Results: bottles }, '')));
  expect(screen.getByText('1 Bottle (750ml)')).toBeOnTheScreen();
  submit();
  await waitFor(() => expect(readRoutes()).toEqual(['action/consumeBottlesActionSearch', 'leaveAReviewPromptSheet']));
  expect(openRoute.mock.lastCall?.[1]).toEqual({
    bottles: JSON.stringify([
      { iWine: 7, iBottle: 41 },
      { iWine: 8, iBottle: 42 },
    ]),
    wineIds: '[7]',
  });
});
