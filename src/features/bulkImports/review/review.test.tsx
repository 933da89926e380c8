import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import type { BulkImport } from '@/api/records/bulkImport';
import { respondManually, mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { testBulkImportReviewDone, testCancelButton } from '@/constants/testIds';
import { renderWith } from '@/design-system/testing/renderWith';
import { getMenuLabels, pressInMenu } from '@/design-system/testing/selectSheet';
import { openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { deleteBulkImportThunk, editBulkImportsThunk } from '@/store/bulkImports/bulkImportThunks';
import { appStore } from '@/store/testing/appStore';
import { BulkEditModeProvider } from '@/widgets/selection/BulkEditModeProvider';

import { BulkImportReviewScreen } from './BulkImportReviewScreen';
import { ImportReviewScreenHeader } from './ImportReviewScreenHeader';

jest.mock('@/design-system/sheets/choices/useSelectSheet', () =>
  jest.requireActual('@/design-system/testing/selectSheet'),
);

const createLine = (iBulkImport: number, fields: Partial<BulkImport> = {}) => ({
  iBulkImport,
  ImportBatchId: 'a',
  BottleState: BottleState.IN_MY_CELLAR,
  Quantity: 1,
  BottleSize: '750ml',
  UserWine1: 'QUILL 15',
  ...fields,
});
const quill = { iWine: 5, Vintage: 2015, WineMap: 'Quill Red' };

/** The lines at the service. A request may change them and still be rejected or lose its response. */
let lines: ReturnType<typeof createLine>[];
let messages: string[];

async function open(
  start: typeof lines,
  change: (request: string) => MockResponse = () => ({ status: 200, body: {} }),
) {
  jest.spyOn(console, 'warn').mockImplementation();
  openRoute.mockClear();
  openedScreen.params = { importBatchId: 'a' };
  lines = start;
  messages = [];
  appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
  const requests = mockApi(({ request }) => {
    if (request === 'get /bulk-imports') return { status: 200, body: { Results: lines } };
    if (request.startsWith('get ')) return { status: 200, body: { Results: [] } };
    return change(request);
  });
  renderWith(
    appStore,
    <BulkEditModeProvider>
      <ImportReviewScreenHeader title="Receipt" />
      <BulkImportReviewScreen />
    </BulkEditModeProvider>,
  );
  await waitFor(() => expect(screen.getByTestId(testBulkImportReviewDone)).toBeOnTheScreen());
  return requests;
}

it('offers bulk editing only if there are lines', () => {
  mockApi(() => ({}));
  openedScreen.params = { importBatchId: 'unknown' };
  renderWith(appStore, <ImportReviewScreenHeader title="Receipt" />);
  expect(screen.getByText('Receipt')).toBeOnTheScreen();
  expect(screen.queryByTestId('bulk-edit-mode-button')).toBeNull();
});

const readRoutes = () => openRoute.mock.calls.map(([route]) => route as string);

it.each([
  ['a guess', { ...quill, PremapScore: 64, PremapTopWine: 'Quill' }, ['We found Quill', '64% Match', '2015 Quill Red']],
  ['a wine without a score', { ...quill, PremapScore: 0 }, ['We found Quill Red', '100% Match']],
  [
    'the wine that the member chose',
    { ...quill, Reviewed: true, PremapScore: 38, PremapTopWine: 'Roe Hill' },
    ['You found Quill Red', 'Identified'],
  ],
  ['an unknown wine', {}, ['We found QUILL 15', 'Unidentified Wine', 'Identify Wine']],
  ['a price', { ...quill, BottleCost: 78, BottleCostCurrency: 'EUR' }, ['€78 Price']],
])('describes %s', async (_, fields, texts) => {
  await open([createLine(1, fields)]);
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
});

it('adds all identified wines, and returns to the queue after the last line', async () => {
  const requests = await open([createLine(1, quill)], () => {
    lines = [];
    return { status: 200, body: {} };
  });
  fireEvent.press(screen.getByTestId(testBulkImportReviewDone));
  fireEvent.press(screen.getByTestId(testBulkImportReviewDone));
  await waitFor(() => expect(readRoutes()).toEqual(['bulkImportsQueue']));
  expect(messages).toContain('Successfully imported wines');
  const sent = requests.map(({ request }) => request);
  expect(sent.filter((request) => request === 'post /bulk-imports/batches/import')).toHaveLength(1);
  expect(sent).toContain('get /wines/report/drinkability');
});

it('offers to select all only while there are identified wines', async () => {
  const unknown = createLine(2);
  await open([createLine(1, quill), unknown], () => {
    lines = [unknown];
    return { status: 200, body: {} };
  });
  fireEvent.press(screen.getByTestId('bulk-edit-mode-button'));
  fireEvent.press(screen.getByText('Select All'));
  fireEvent.press(screen.getByText('Add to Cellar (1)'));
  await waitFor(() => expect(screen.queryByText('2015 Quill Red')).toBeNull());
  expect(screen.getByText('Unidentified Wine')).toBeOnTheScreen();
  expect(screen.queryByText('Select All')).toBeNull();
});

it('disables adding until all changes of lines have completed', async () => {
  await open([createLine(1, quill), createLine(2, quill)]);
  const respond = respondManually();
  const imports = [{ iBulkImport: 1, BottleState: BottleState.PENDING }];
  act(() => {
    void appStore.dispatch(editBulkImportsThunk({ imports }));
    void appStore.dispatch(deleteBulkImportThunk(2));
  });
  const addButton = screen.getByTestId(testBulkImportReviewDone);
  expect(addButton).toBeBusy();
  await act(() => respond(0, { status: 400 }));
  expect(addButton).toBeBusy();
  await act(() => respond(1, { status: 400 }));
  expect(addButton).not.toBeBusy();
});

it('opens no line while it is being added, because changes would be lost', async () => {
  await open([createLine(1, quill)]);
  const respond = respondManually();
  fireEvent.press(screen.getByTestId(testBulkImportReviewDone));
  fireEvent.press(screen.getByText('2015 Quill Red'));
  expect(openRoute).not.toHaveBeenCalled();
  expect(screen.getByRole('menu')).toBeDisabled();
  await act(() => respond(0, { status: 400 }));
  fireEvent.press(screen.getByText('2015 Quill Red'));
  expect(readRoutes()).toEqual(['bulkImport/editBulkImport']);
  expect(screen.getByRole('menu')).toBeEnabled();
});

it.each([
  ['rejected because of a deleted line', { status: 400, body: {} }, [2], 'Unable to save. Please try again.'],
  ['lost before it was processed', {}, [1, 2], 'Unable to save. Please try again.'],
  ['processed, but lost its response', {}, [], 'Successfully imported wines'],
])('shows the remaining lines after an import that was %s', async (_, response, left, message) => {
  const start = [createLine(1, quill), createLine(2, quill), createLine(3)];
  await open(start, () => {
    lines = start.filter(({ iBulkImport }) => iBulkImport === 3 || left.includes(iBulkImport));
    return response;
  });
  fireEvent.press(screen.getByTestId(testBulkImportReviewDone));
  await waitFor(() => expect(messages).toContain(message));
  await waitFor(() => expect(screen.queryAllByText('2015 Quill Red')).toHaveLength(left.length));
  expect(screen.getByText('Unidentified Wine')).toBeOnTheScreen();
  expect(readRoutes()).toEqual([]);
});

it('counts lines as added if only the retry is rejected', async () => {
  const unknown = createLine(12);
  await open([createLine(11, quill), unknown]);
  mockApi(() => ({}));
  fireEvent.press(screen.getByTestId(testBulkImportReviewDone));
  await waitFor(() => expect(messages).toContain('Unable to save. Please try again.'));
  await waitFor(() => expect(screen.getByTestId(testBulkImportReviewDone)).not.toBeBusy());

  mockApi(({ request }) =>
    request.startsWith('get ') ? { status: 200, body: { Results: [unknown] } } : { status: 400, body: {} },
  );
  fireEvent.press(screen.getByTestId(testBulkImportReviewDone));
  await waitFor(() => expect(messages).toContain('Successfully imported wines'));
});

it.each([
  ['even if it is confirmed repeatedly', { status: 200, body: {} }],
  ['even if the response is lost', {}],
])('removes a line only once, %s', async (_, response) => {
  const start = [createLine(1, quill), createLine(2)];
  const requests = await open(start, () => {
    lines = start.slice(1);
    return response;
  });
  fireEvent.press(screen.getAllByTestId('action-menu-button')[0]!);
  expect(getMenuLabels()).toEqual(['Edit', 'Replace', 'Remove']);
  pressInMenu('Remove');
  for (let press = 0; press < 3; press++) fireEvent.press(screen.getByTestId(testCancelButton));
  await waitFor(() => expect(messages).toContain('Removed bottles.'));
  expect(screen.queryByText('2015 Quill Red')).toBeNull();
  expect(requests.filter(({ request }) => request.startsWith('delete '))).toHaveLength(1);
});
