import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import type { BulkImport, BulkImportEdit } from '@/api/records/bulkImport';
import { respondManually, mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import {
  testBottleCostInput,
  testDatePickerTextInput,
  testDeliveryDateInputId,
  testStickyFormSubmitButton,
} from '@/constants/testIds';
import { chooseInSheet } from '@/design-system/testing/selectSheet';
import { goBack, openedScreen } from '@/navigation/testing/expoRouter';
import { renderWith } from '@/design-system/testing/renderWith';
import { convertDateToStringWithoutTime, newDateWithoutTime } from '@/localisation/dates';
import { editBulkImportsThunk, fetchBulkImportsThunk, mapBulkImportThunk } from '@/store/bulkImports/bulkImportThunks';
import { manuallyUpdateMyProfile } from '@/store/members/usersSlice';
import { appStore } from '@/store/testing/appStore';

import { EditBulkImportScreen } from './EditBulkImportScreen';

const { IN_MY_CELLAR, PENDING, CONSUMED } = BottleState;

jest.mock('@/widgets/wine/useWine', () => ({ useWine: () => ({ card: {} }) }));

jest.mock('@/design-system/sheets/choices/useSelectSheet', () =>
  jest.requireActual('@/design-system/testing/selectSheet'),
);

let lines: BulkImport[];
let edits: BulkImportEdit[][];
let messages: string[];

/** Opens the form by its URL: the lines aren't loaded yet. */
async function open(
  start: Partial<BulkImport>[],
  respondToEdit: () => MockResponse = () => ({ status: 200, body: {} }),
) {
  jest.spyOn(console, 'warn').mockImplementation();
  goBack.mockClear();
  const common = { ImportBatchId: 'a', iWine: 5, WineMap: 'Quill', BottleState: IN_MY_CELLAR, Quantity: 1 };
  lines = start.map((line, index) => ({ ...common, iBulkImport: index + 1, ...line }) as BulkImport);
  edits = [];
  messages = [];
  // Removes the lines that an earlier test has left in the store.
  mockApi(() => ({ status: 200, body: { Results: [] } }));
  await appStore.dispatch(fetchBulkImportsThunk('a'));
  appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
  mockApi(({ request, body }) => {
    if (request === 'get /bulk-imports') return { status: 200, body: { Results: lines } };
    if (request !== 'patch /bulk-imports') return { status: 200, body: [] };
    edits.push((JSON.parse(String(body)) as { imports: BulkImportEdit[] }).imports);
    return respondToEdit();
  });
  openedScreen.params = { bulkImportIds: lines.map(({ iBulkImport }) => iBulkImport).join(), importBatchId: 'a' };
  renderWith(appStore, <EditBulkImportScreen />);
  await screen.findByTestId(testStickyFormSubmitButton);
}

const submitButton = () => screen.getByTestId(testStickyFormSubmitButton);

async function submit() {
  const { length } = edits;
  await waitFor(() => expect(submitButton()).toBeEnabled());
  fireEvent.press(submitButton());
  fireEvent.press(submitButton());
  await waitFor(() => expect(edits).toHaveLength(length + 1));
}

async function choose(field: string, value: unknown) {
  fireEvent.press(screen.getByLabelText(`${field} dropdown`));
  await chooseInSheet(value);
}

async function typeDay(testID: string, text: string) {
  const field = screen.getByTestId(testDatePickerTextInput(testID));
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
  await act(async () => void fireEvent(field, 'blur'));
}

it('sends only the changes and the place of a line, not the suggested date', async () => {
  await open([{ Location: 'Attic', Bin: 'A1', DeliveryDate: '2025-06-01' }]);
  expect(screen.getByTestId(testDatePickerTextInput(testDeliveryDateInputId))).toHaveDisplayValue('06/01/2025');
  expect(submitButton()).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Quantity'), '');
  expect(await screen.findByText('The minimum value is 1')).toBeOnTheScreen();
  expect(submitButton()).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Quantity'), '3');
  fireEvent.changeText(screen.getByTestId(testBottleCostInput), '12.50');
  await choose('Bin', '');
  await submit();
  const price = { BottleCost: 12.5, BottleCostCurrency: 'USD' };
  const place = { BottleState: IN_MY_CELLAR, Location: 'Attic', Bin: '' };
  expect(edits).toEqual([[{ iBulkImport: 1, Quantity: 3, ...price, ...place }]]);
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(messages).toContain('Your bottle has been updated.');
});

it('sends picked values even if they equal the suggested ones, and omits the bin if the line has none', async () => {
  await open([{ Location: 'Attic', PurchaseDate: '2025-06-01', Store: 'Harbour' }]);
  await choose('Store', 'Harbour');
  await waitFor(() => expect(submitButton()).toBeEnabled());
  const today = convertDateToStringWithoutTime(newDateWithoutTime()) as string;
  const [year, month, day] = today.split('-');
  await typeDay(testDeliveryDateInputId, `${month}/${day}/${year}`);
  await submit();
  const place = { BottleState: IN_MY_CELLAR, Location: 'Attic' };
  expect(edits).toEqual([[{ iBulkImport: 1, ...place, Store: 'Harbour', DeliveryDate: today }]]);
});

it('saves the default store that it suggests for a line without one', async () => {
  appStore.dispatch(manuallyUpdateMyProfile({ Preferences: { DefaultStoreName: 'Harbour' } }));
  await open([{ BottleState: PENDING }]);
  expect(submitButton()).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Quantity'), '3');
  await submit();
  expect(edits).toEqual([[{ iBulkImport: 1, Quantity: 3, BottleState: PENDING, Store: 'Harbour' }]]);
  act(() => void appStore.dispatch(manuallyUpdateMyProfile({ Preferences: {} })));
});

it('keeps values that differ between lines, and stays open when a line has left the batch', async () => {
  await open([{ BottleState: PENDING }, { BottleState: CONSUMED }], () => ({ status: 404, body: {} }));
  expect(screen.getByLabelText('Status dropdown')).toHaveAccessibilityValue({ text: 'Multiple' });
  await choose('Store', 'Harbour');
  lines = lines.slice(1);
  await submit();
  await waitFor(() => expect(submitButton()).not.toBeBusy());
  expect(messages).toContain('Unable to save. Please try again.');
  expect(goBack).not.toHaveBeenCalled();
  await submit();
  const [first, second] = [PENDING, CONSUMED].map((state, index) => ({
    iBulkImport: index + 1,
    BottleState: state,
    Store: 'Harbour',
  }));
  expect(edits).toEqual([[first, second], [second]]);
});

it('shows the vintage as loading while a new one is saved, but not during other edits', async () => {
  await open([{}]);
  const countTexts = () => screen.queryAllByText('Select vintage', { includeHiddenElements: true }).length;
  const respond = respondManually();
  act(() => void appStore.dispatch(editBulkImportsThunk({ imports: [] })));
  expect(countTexts()).toBe(1);
  act(() => void appStore.dispatch(mapBulkImportThunk({ bulkImportId: 1, iWine: 6 })));
  expect(countTexts()).toBe(0);
  await act(() => respond(1, { status: 400 }));
  expect(countTexts()).toBe(1);
  await act(() => respond(0, { status: 400 }));
});
