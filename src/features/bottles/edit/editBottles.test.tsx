import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import {
  testBottleCostInput,
  testBottleLocationInput,
  testBottleNoteInput,
  testConfirmButton,
  testConsumptionNoteInput,
  testDeleteBottleButton,
  testPurchaseNoteInput,
  testStickyFormSubmitButton,
} from '@/constants/testIds';
import { renderWith } from '@/design-system/testing/renderWith';
import { chooseInSheet } from '@/design-system/testing/selectSheet';
import { goBack, openedScreen, pressClose } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { appStore } from '@/store/testing/appStore';

import { BottleDetailsRedesign } from './BottleDetailsRedesign';
import { EditBottlesScreen } from './EditBottlesScreen';

const { IN_MY_CELLAR, PENDING, CONSUMED } = BottleState;

// The wine card has its own tests.
jest.mock('@/widgets/wine/useWine', () => ({ useWine: () => ({ card: { wineName: 'Quill' } }) }));

jest.mock('@/design-system/sheets/choices/useSelectSheet', () =>
  jest.requireActual('@/design-system/testing/selectSheet'),
);

const createRow = (iBottle: number, fields: object) => ({ iBottle, iWine: 7, Wine: 'Quill', Size: '750ml', ...fields });

/** Returns a getter for the requests that change bottles. */
async function open(
  Screen: () => React.JSX.Element,
  rows: object[],
  respond: (request: string) => MockResponse = () => ({}),
) {
  const getState = () =>
    requests.some(({ request }) => request.endsWith('undrink')) ? { BottleState: IN_MY_CELLAR } : {};
  const requests = mockApi(({ request }) => {
    if (request === 'post /my/wines') {
      return { status: 200, body: { Results: rows.map((row) => ({ ...row, ...getState() })) } };
    }
    if (request.startsWith('get /bottles/')) return { status: 200, body: { ...rows[0], iSize: 4, ConsumptionType: 0 } };
    if (request.startsWith('get')) return { status: 200, body: { iWine: 7 } };
    return { status: 200, body: {}, ...respond(request) };
  });
  openedScreen.params = { wineId: '7', bottleIds: rows.map((row) => (row as { iBottle: number }).iBottle).join() };
  renderWith(appStore, <Screen />);
  await screen.findByText(/^Purchase Information/);
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).not.toBeBusy());
  return () =>
    requests
      .filter(({ request }) => !/^get|my\/wines/.test(request))
      .map(({ request, body }) => [request, JSON.parse(String(body)) as object] as const);
}

const choose = async (field: string, value: unknown) => {
  fireEvent.press(screen.getByLabelText(`${field} dropdown`));
  await chooseInSheet(value);
};
const save = () => fireEvent.press(screen.getByTestId(testStickyFormSubmitButton));
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

let lastId = 10;

it.each([
  [IN_MY_CELLAR, PENDING, 'Move to Pending', ['put /bottles/bulk'], { deliveryState: 'pending' }],
  [IN_MY_CELLAR, CONSUMED, '', ['put /bottles/wine/7/consume'], { consumptionType: 1 }],
  [PENDING, IN_MY_CELLAR, '', ['put /bottles/bulk'], { deliveryState: 'delivered' }],
  [PENDING, CONSUMED, '', ['put /bottles/wine/7/consume'], { consumptionType: 1 }],
  [
    CONSUMED,
    IN_MY_CELLAR,
    'Un-Drink Bottles',
    ['post /bottles/wine/7/undrink', 'put /bottles/bulk'],
    { deliveryState: 'delivered' },
  ],
  [
    CONSUMED,
    PENDING,
    'Move to Pending',
    ['post /bottles/wine/7/undrink', 'put /bottles/bulk'],
    { deliveryState: 'pending' },
  ],
])('moves bottles from state %s to %s', async (from, to, question, requests, body) => {
  // Each case has its own bottles, because the store keeps them.
  const ids = [lastId++, lastId++];
  const rows = ids.map((iBottle) => createRow(iBottle, { BottleState: from }));
  const getSent = await open(EditBottlesScreen, rows);
  await choose('Status', to);
  if (question) {
    expect(screen.getByText(question)).toBeOnTheScreen();
    fireEvent.press(screen.getByTestId(testConfirmButton));
  }
  save();
  save();
  await waitFor(() =>
    expect(openRoute).toHaveBeenCalledWith('wine/bottleDetailsRedesign', { wineId: '7', bottleIds: ids.join() }),
  );
  expect(getSent().map(([request]) => request)).toEqual(requests);
  expect(getSent().at(-1)?.[1]).toMatchObject({ inventory: ids, ...body });
  expect(appStore.getState().bottles.bottles.entities[lastId - 1]?.BottleState).toBe(to);
});

it('sends only the changed fields of several bottles, and no note that was typed and cleared', async () => {
  const getSent = await open(EditBottlesScreen, [
    createRow(1, { BottleState: IN_MY_CELLAR, Location: 'Cellar', BottleNote: 'Signed', NativePrice: 12 }),
    createRow(2, { BottleState: IN_MY_CELLAR, Location: 'Fridge', Size: '1.5L', StoreName: 'Corkwell' }),
  ]);
  expect(screen.getByText('2 bottles selected (750ml, 1.5L)')).toBeOnTheScreen();
  expect(screen.getByTestId(testBottleLocationInput)).toHaveAccessibilityValue({ text: 'Multiple' });
  for (const note of ['S', ' ']) fireEvent.changeText(screen.getByTestId(testBottleNoteInput), note);
  fireEvent.changeText(screen.getByTestId(testBottleCostInput), 'free');
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).toBeDisabled());
  fireEvent.changeText(screen.getByTestId(testBottleCostInput), '12,50');
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).toBeEnabled());
  save();
  await waitFor(() => expect(getSent()).toHaveLength(1));
  expect(getSent()[0]?.[1]).toEqual({
    inventory: [1, 2],
    deliveryState: 'delivered',
    bottleCost: 12.5,
    bottleCostCurrency: 'USD',
  });
});

it.each([
  [IN_MY_CELLAR, [testBottleNoteInput, testPurchaseNoteInput]],
  [CONSUMED, [testConsumptionNoteInput, testPurchaseNoteInput]],
])('keeps the notes of bottles in state %s when a shared note is typed and cleared', async (state, fields) => {
  const getSent = await open(BottleDetailsRedesign, [
    createRow(lastId++, {
      BottleState: state,
      BottleNote: 'Signed',
      PurchaseNote: 'Order 1',
      ConsumptionNote: 'Alone',
    }),
    createRow(lastId++, { BottleState: state }),
  ]);
  fireEvent.press(screen.getByText('Edit...'));
  for (const field of fields) {
    for (const note of ['By mistake', '']) {
      fireEvent.press(screen.getByTestId(`${field}-edit-button`));
      fireEvent.changeText(screen.getByTestId(field), note);
      await act(async () => void fireEvent.press(screen.getAllByText('Save').at(-1)!));
    }
  }
  save();
  await waitFor(() => expect(getSent()).toHaveLength(1));
  expect(Object.keys(getSent()[0]![1]).filter((field) => field.endsWith('Note'))).toEqual([]);
});

it.each([
  ["doesn't restore a bottle twice", IN_MY_CELLAR, 'put /bottles/bulk', { location: 'Attic' }],
  ['can consume the bottle again', CONSUMED, 'put /bottles/wine/7/consume', { consumptionNote: 'Alone' }],
])('keeps the form after a rejection, and %s', async (_, status, request, body) => {
  const errorBodies = [{ error: 'bad_request', error_data: { 0: { param: 'location', msg: 'The attic is full.' } } }];
  const getSent = await open(
    EditBottlesScreen,
    [createRow(lastId++, { BottleState: CONSUMED, Location: 'Attic', ConsumptionNote: 'Alone' })],
    (sent) => (sent === 'put /bottles/bulk' && errorBodies.length ? { status: 400, body: errorBodies.pop() } : {}),
  );
  await choose('Status', IN_MY_CELLAR);
  fireEvent.press(screen.getByTestId(testConfirmButton));
  save();
  expect(await screen.findByText('The attic is full.')).toBeOnTheScreen();
  await choose('Status', status);
  save();
  await waitFor(() => expect(openRoute).toHaveBeenCalled());
  expect(getSent().map(([sent]) => sent)).toEqual(['post /bottles/wine/7/undrink', 'put /bottles/bulk', request]);
  expect(getSent().at(-1)?.[1]).toMatchObject(body);
});

it('warns before closing that rejected changes will be lost', async () => {
  const response = { status: 400 };
  const getSent = await open(EditBottlesScreen, [createRow(lastId++, { BottleState: IN_MY_CELLAR })], () => response);
  fireEvent.changeText(screen.getByTestId(testBottleNoteInput), 'Signed');
  save();
  await waitFor(() => expect(getSent()).not.toEqual([]));
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).not.toBeBusy());
  await act(pressClose);
  expect(screen.getByText(/will not be applied/)).toBeOnTheScreen();
});

it("doesn't consume a bottle again that another device has restored", async () => {
  const rows = [6, 7, 8].map((iBottle) => createRow(iBottle, { BottleState: CONSUMED }));
  const getSent = await open(EditBottlesScreen, rows);
  rows[0] = createRow(6, { BottleState: IN_MY_CELLAR });
  save();
  await screen.findByText('2 bottles selected (750ml)');
  expect(getSent()).toEqual([]);
  save();
  await waitFor(() => expect(openRoute).toHaveBeenCalled());
  expect(getSent()).toEqual([['put /bottles/wine/7/consume', expect.objectContaining({ inventory: [7, 8] })]]);
});

it("deletes the form's bottles, and closes the screen that showed them", async () => {
  const getSent = await open(EditBottlesScreen, [createRow(4, { BottleState: CONSUMED })]);
  fireEvent.press(screen.getByTestId(testDeleteBottleButton));
  fireEvent.press(screen.getByTestId(testConfirmButton));
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(2));
  expect(getSent()).toEqual([['put /bottles/wine/7/consume', expect.objectContaining({ consumptionType: 0 })]]);
});

it.each([
  ['consume a bottle in the cellar', IN_MY_CELLAR, [ROUTES.CONSUME_BOTTLES, { wineId: '7', iBottles: '3' }]],
  ['review a consumed bottle', CONSUMED, [ROUTES.ADD_TASTING_NOTE, { wineId: '7' }]],
] as const)('offers in the details to %s', async (_, state, opened) => {
  await open(BottleDetailsRedesign, [createRow(3, { BottleState: state })]);
  fireEvent.press(screen.getByTestId(testStickyFormSubmitButton));
  expect(openRoute).toHaveBeenCalledWith(...opened);
});

it('edits the details in place', async () => {
  let response: MockResponse = { status: 400 };
  const row = createRow(5, { BottleState: PENDING, PurchaseNote: 'Order 1' });
  const getSent = await open(BottleDetailsRedesign, [row], () => response);
  expect(screen.getByText('Order 1')).toBeOnTheScreen();
  expect(screen.queryByText('Location')).not.toBeOnTheScreen();
  fireEvent.press(screen.getByText('Edit...'));
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).not.toBeBusy());
  expect(screen.getByLabelText('Store dropdown')).toHaveAccessibilityValue({ text: 'Please Select...' });
  await choose('Store', 'Harbour');
  save();
  await waitFor(() => expect(getSent()).toHaveLength(1));
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).not.toBeBusy());
  expect(screen.getByText('Save')).toBeOnTheScreen();

  response = {};
  // The service moves the bottle to a purchase of its own.
  Object.assign(row, { StoreName: 'Harbour', iPurchase: 2 });
  save();
  expect(await screen.findByText('Edit...')).toBeOnTheScreen();
  expect(screen.getByText('Harbour')).toBeOnTheScreen();
  await waitFor(() => expect(appStore.getState().mycellar.bottles.entities[5]).toMatchObject({ iPurchase: 2 }));
});

it('keeps what the member chooses while the bottle loads', async () => {
  const rows = [createRow(lastId++, { BottleState: PENDING, StoreName: 'Corkwell' })];
  const getSent = await open(BottleDetailsRedesign, rows);
  fireEvent.press(screen.getByText('Edit...'));
  expect(screen.getByTestId(testStickyFormSubmitButton)).toBeBusy();
  await choose('Store', 'Harbour');
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).not.toBeBusy());
  save();
  await waitFor(() => expect(getSent()[0]?.[1]).toMatchObject({ storeName: 'Harbour' }));
});

it('reopens the form with the current values of the bottles, not with those of the last edit', async () => {
  // The service keeps returning the former `StoreName`, as after a change elsewhere.
  const rows = [createRow(9, { BottleState: PENDING, StoreName: 'Corkwell' })];
  const startToEdit = async () => {
    fireEvent.press(await screen.findByText('Edit...'));
    await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).not.toBeBusy());
    expect(screen.getByLabelText('Store dropdown')).toHaveAccessibilityValue({ text: 'Corkwell' });
    await choose('Store', 'Harbour');
  };
  const getSent = await open(BottleDetailsRedesign, rows);
  await startToEdit();
  save();
  await waitFor(() => expect(getSent()).toHaveLength(1));
  await startToEdit();
  screen.unmount();
  await open(BottleDetailsRedesign, rows);
  await startToEdit();
});

it('reopens unlocked after a lost response if only the state was changed, which no draft keeps', async () => {
  const rows = [createRow(lastId++, { BottleState: IN_MY_CELLAR })];
  await open(EditBottlesScreen, rows, () => ({ status: undefined }));
  await choose('Status', CONSUMED);
  save();
  await screen.findByText(/form is locked until you try again/);
  screen.unmount();
  await open(EditBottlesScreen, rows);
  expect(screen.queryByText(/form is locked until you try again/)).toBeNull();
});

it('shows the details unlocked after a lost response, and sends the same changes again from there', async () => {
  const locked = /form is locked until you try again/;
  const rows = [createRow(lastId++, { BottleState: PENDING })];
  await open(EditBottlesScreen, rows, () => ({ status: undefined }));
  await choose('Store', 'Harbour');
  save();
  await screen.findByText(locked);
  screen.unmount();

  const getSent = await open(BottleDetailsRedesign, rows);
  expect(screen.queryByText(locked)).toBeNull();
  fireEvent.press(screen.getByText('Edit...'));
  expect(screen.getByText(locked)).toBeOnTheScreen();
  save();
  await waitFor(() =>
    expect(getSent()).toEqual([['put /bottles/bulk', expect.objectContaining({ storeName: 'Harbour' })]]),
  );
});

it.each([EditBottlesScreen, BottleDetailsRedesign])(
  'shows the wine while its bottles load, and if that fails',
  async (Screen) => {
    mockApi(() => ({ status: 500, body: {} }));
    openedScreen.params = { wineId: '7', bottleIds: '999' };
    renderWith(appStore, <Screen />);
    expect(screen.getByText('Quill')).toBeOnTheScreen();
    expect(await screen.findByText('Unable to Retrieve Bottles')).toBeOnTheScreen();
    expect(screen.getByText('Quill')).toBeOnTheScreen();
  },
);

it.each([
  ['form', EditBottlesScreen],
  ['details', BottleDetailsRedesign],
])('keeps what was typed in the %s if the bottle was drunk on another device meanwhile', async (_, Screen) => {
  const row = { ...createRow(lastId++, {}), BottleState: IN_MY_CELLAR as BottleState };
  await open(Screen, [row], () => {
    row.BottleState = CONSUMED;
    return { status: 400, body: { error: 'bad_request', error_data: { 0: { param: 'inventory', msg: 'Changed' } } } };
  });
  screen.queryAllByText('Edit...').forEach((button) => fireEvent.press(button));
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).not.toBeBusy());
  fireEvent.changeText(screen.getByTestId(testBottleCostInput), '33');
  save();
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).toBeDisabled());
  expect(screen.getByTestId(testBottleCostInput)).toHaveDisplayValue('33');
});
