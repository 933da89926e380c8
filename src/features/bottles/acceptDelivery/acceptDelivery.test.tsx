import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import {
  testBottleNoteInput,
  testBottleSelectionInput,
  testDatePickerTextInput,
  testDeliveryDateInputId,
  testStickyFormSubmitButton,
} from '@/constants/testIds';
import { goBack, openedScreen } from '@/navigation/testing/expoRouter';
import { chooseInSheet } from '@/design-system/testing/selectSheet';
import { renderWith } from '@/design-system/testing/renderWith';
import { updateBottlesThunk } from '@/store/collection/bottleThunks';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { appStore } from '@/store/testing/appStore';

import { AcceptDelivery } from './AcceptDelivery';
import { getMaxDateFromArray, getSelectedNote } from './deliveryDefaults';

jest.mock('@/design-system/sheets/choices/useSelectSheet', () =>
  jest.requireActual('@/design-system/testing/selectSheet'),
);

const wine = { iWine: 7, Wine: 'Brackenfold Estate', Size: '750ml' };
const pending = { ...wine, BottleState: BottleState.PENDING, PurchaseDate: '2026-01-10' };
const rows = [
  { ...pending, iBottle: 1, DeliveryDate: '2026-02-20', BottleNote: 'Signed' },
  { ...pending, iBottle: 2, DeliveryDate: '2026-02-14', BottleNote: 'Torn label' },
  { ...wine, iBottle: 3, BottleState: BottleState.IN_MY_CELLAR },
];

/** Returns a getter for the bodies of the requests that accept a delivery. */
async function open(bottleIds: string, responses: MockResponse[] = []) {
  openedScreen.params = { wineId: '7', bottleIds };
  const requests = mockApi(({ request }) => {
    if (request === 'put /bottles/bulk') return responses.shift() ?? { status: 200, body: {} };
    return { status: 200, body: request === 'post /my/wines' ? { Results: rows } : wine };
  });
  await appStore.dispatch(fetchBottlesThunk());
  renderWith(appStore, <AcceptDelivery />);
  await screen.findByText(/Brackenfold Estate/);
  return () =>
    requests.filter(({ request }) => request.startsWith('put')).map(({ body }) => JSON.parse(body as string) as object);
}

const press = () => fireEvent.press(screen.getByTestId(testStickyFormSubmitButton));
const typeNote = (note: string) => fireEvent.changeText(screen.getByTestId(testBottleNoteInput), note);
async function typeDate(text: string) {
  const field = screen.getByTestId(testDatePickerTextInput(testDeliveryDateInputId));
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
  await act(async () => void fireEvent(field, 'blur'));
}

it('accepts the bottles that are still pending once the date is valid, and can retry after a rejection', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const errorBody = { error: 'bad_request', error_data: { 0: { param: 'bin', msg: 'This bin is full.' } } };
  const readBodies = await open('1,2,3', [{ status: 400, body: errorBody }, { status: 400 }]);
  const messages: string[] = [];
  const unsubscribe = appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
  expect(screen.getByText('2 Bottles Pending')).toBeOnTheScreen();
  expect(screen.getByText('Scheduled to deliver 02/14/2026')).toBeOnTheScreen();
  expect(screen.getByTestId(testBottleNoteInput)).toHaveDisplayValue('Multiple');
  expect(screen.getByTestId(testStickyFormSubmitButton)).toBeEnabled();

  await typeDate('01/09/2026');
  await screen.findByText(
    'Delivery date cannot be before the newest purchase date of the selected bottles: 01/10/2026',
  );
  expect(screen.getByTestId(testStickyFormSubmitButton)).toBeDisabled();
  await typeDate('01/10/2026');
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).toBeEnabled());

  press();
  await screen.findByText('This bin is full.');
  press();
  await screen.findByText('Sorry, there was an issue processing your request!');
  expect(goBack).not.toHaveBeenCalled();
  typeNote('Under the stairs');
  press();
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  unsubscribe();

  const body = { inventory: [1, 2], location: '', bin: '', deliveryDate: '2026-01-10', deliveryState: 'delivered' };
  expect(readBodies()).toEqual([body, body, { ...body, bottleNote: 'Under the stairs' }]);
  expect(messages).toContain('You accepted delivery of 2 bottles.');
  expect(appStore.getState().mycellar.bottles.entities[1]).toMatchObject({ bottleState: BottleState.IN_MY_CELLAR });
});

it('omits bottles that an earlier form has accepted since it was opened', async () => {
  const readBodies = await open('1,2');
  const accepted = { inventory: [1], location: 'Cellar', deliveryState: 'delivered' as const };
  await act(() => appStore.dispatch(updateBottlesThunk(accepted)));
  press();
  await waitFor(() => expect(readBodies()).toEqual([accepted, expect.objectContaining({ inventory: [2] })]));
});

it('disables the button while no bottles are selected', async () => {
  await open('');
  expect(screen.getByText('0 Bottles Pending')).toBeOnTheScreen();
  expect(screen.getByTestId(testStickyFormSubmitButton)).toBeDisabled();
});

it.each([
  ['Signed', [1], [{ bottleNote: 'Signed' }]],
  ['', [1, 2], [{ bottleNote: '' }, {}]],
  ['Multiple', [1, 2], [{ bottleNote: 'Signed' }, {}]],
  ['Multiple', [1, 2], [{ bottleNote: 'Signed' }]],
])('starts with the note "%s" for bottles %j if the collection contains %j', (note, ids, bottles) =>
  expect(getSelectedNote(ids, bottles as never)).toBe(note),
);

it('validates the date against the selected bottles', async () => {
  // An old order whose delivery is confirmed late, and a new one of the same wine.
  Object.assign(rows[0]!, { PurchaseDate: '2026-03-01T00:00:00', BottleNote: 'Paul&#8217;s' });
  await open('1,2');
  await screen.findByText(/cannot be before the newest purchase date of the selected bottles: 03\/01\/2026/);
  expect(screen.getByTestId(testStickyFormSubmitButton)).toBeDisabled();
  fireEvent.press(screen.getByTestId(testBottleSelectionInput));
  await chooseInSheet([2]);
  await waitFor(() => expect(screen.getByTestId(testStickyFormSubmitButton)).toBeEnabled());
  expect(screen.queryByText(/cannot be before/)).toBeNull();
  await chooseInSheet([1]);
  await screen.findByText(/cannot be before the purchase date of the selected bottle: 03\/01\/2026/);
  expect(screen.getByTestId(testBottleNoteInput)).toHaveDisplayValue('Paul’s');
});

it('finds the latest date, ignoring other texts', () => {
  const texts = ['2026-01-10', 'soon', undefined, '2026-01-12T23:30:00', ''];
  expect(getMaxDateFromArray(texts)).toEqual(new Date('2026-01-12'));
  expect(getMaxDateFromArray(['soon'])).toBeUndefined();
});
