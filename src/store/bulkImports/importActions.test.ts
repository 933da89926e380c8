import type { BulkImport } from '@/api/records/bulkImport';
import { respondManually, mockApi, type MockResponse } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { createAppThunk } from '@/store/createAppThunk';
import { startSlices } from '@/store/testing/startSlices';

import * as slice from './bulkImportsSlice';
import * as thunks from './bulkImportThunks';
import { isMappedImport } from './model/importLines';

const startDevice = () => startSlices({ bulkImports: slice.bulkImportsSlice.reducer });
type Device = ReturnType<typeof startDevice>;

/** A device on which the member has opened the queue and one of its batches. */
async function openBatch(importBatchId?: string) {
  const device = startDevice();
  await device.dispatch(thunks.fetchBulkImportBatchesThunk()).unwrap();
  const [largest] = [...slice.selectImportBatches(device.getState())].sort((a, b) => b.ImportCount - a.ImportCount);
  const id = importBatchId ?? largest!.ImportBatchId;
  await device.dispatch(thunks.fetchBulkImportsThunk(id)).unwrap();
  return { ...device, id, lines: slice.selectBulkImportsByBatchId(device.getState(), id) };
}

const byId = (a: BulkImport, b: BulkImport) => a.iBulkImport - b.iBulkImport;
const read = ({ getState }: Pick<Device, 'getState'>) => ({
  lines: [...slice.selectBulkImports(getState())].sort(byId),
  batches: slice.selectImportBatches(getState()),
});

type Opened = Awaited<ReturnType<typeof openBatch>>;
type Change = (device: Opened) => { unwrap: () => Promise<unknown> };

const map: Change = ({ dispatch, lines }) => {
  const line = lines.find(({ ImageName, Appellation }) => ImageName && Appellation)!;
  const bare = lines.find(({ iWine, ImageName }) => iWine && !ImageName)!;
  return dispatch(thunks.mapBulkImportThunk({ bulkImportId: line.iBulkImport, iWine: bare.iWine! }));
};
const edit: Change = ({ dispatch, lines }) => {
  const { iBulkImport, BottleState = 1 } = lines.find(({ Location }) => Location)!;
  return dispatch(
    thunks.editBulkImportsThunk({ imports: [{ iBulkImport, BottleState, Quantity: 7, Location: '', Bin: '' }] }),
  );
};
const remove: Change = ({ dispatch, lines }) => dispatch(thunks.deleteBulkImportThunk(lines[0]!.iBulkImport));
const importSome: Change = ({ dispatch, lines, id }) => {
  const bulkImportIds = lines
    .filter(isMappedImport)
    .slice(0, 3)
    .map(({ iBulkImport }) => iBulkImport);
  return dispatch(thunks.importBulkImportsThunk({ importBatchId: id, bulkImportIds }));
};
const importAll: Change = ({ dispatch, id }) => dispatch(thunks.importImportBatchThunk({ importBatchId: id }));

const changes: [string, Change][] = [
  ['matching a line to a wine with fewer fields', map],
  ['editing a line', edit],
  ['removing a line', remove],
  ['adding some lines to the cellar', importSome],
  ['adding a batch to the cellar', importAll],
];

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it.each(changes)('%s results in the same state as on another device', async (_, change) => {
  await connectToService();
  const device = await openBatch();
  const before = read(device);
  await change(device).unwrap();
  expect(read(device)).not.toEqual(before);
  expect(read(device)).toEqual(read(await openBatch(device.id)));
});

it('a rejected change leaves all lines as they were', async () => {
  await connectToService();
  const device = await openBatch();
  const before = read(device);
  mockApi(() => ({ status: 400, body: { error: 'bad_request' } }));
  for (const [, change] of changes) await expect(change(device).unwrap()).rejects.toMatchObject({ status: 400 });
  expect(read(device)).toEqual(before);
  expect(slice.selectAreLinesChanging(device.getState())).toBe(false);
});

it.each(changes.slice(-2))('refetches bottles after %s, even if the response is an error', async (_, change) => {
  await connectToService();
  const device = await openBatch();
  mockApi(() => ({ status: 500 }));
  const load = jest.fn(async () => {
    if (load.mock.calls.length === 1) await expect(change(device).unwrap()).rejects.toMatchObject({ status: 500 });
  });
  await device.dispatch(createAppThunk('bottles', load, { reads: ['bottles'] })());
  expect(load).toHaveBeenCalledTimes(2);
});

const line = (iBulkImport: number, fields: Partial<BulkImport> = {}) =>
  ({ iBulkImport, ImportBatchId: 'a', ...fields }) as BulkImport;
const batch = (ImportBatchId: string, ImportCount: number) => ({ ImportBatchId, ImportCount, CreatedDate: '2025' });

const mockResponses = (responses: Record<string, MockResponse>) =>
  mockApi(({ request }) => responses[request] ?? { status: 200, body: {} });
const list = (...Results: unknown[]): MockResponse => ({ status: 200, body: { Results } });

it('removes a batch with its last line, or when the service has no lines for it', async () => {
  mockResponses({
    'get /bulk-imports/batches': list(batch('a', 1), batch('b', 4)),
    'get /bulk-imports': list(line(1)),
  });
  const { dispatch, getState } = await openBatch('a');
  await dispatch(thunks.deleteBulkImportThunk(1));
  await dispatch(thunks.deleteBulkImportThunk(1));
  expect(slice.selectImportBatches(getState())).toEqual([batch('b', 4)]);

  mockResponses({ 'get /bulk-imports': { status: 200, body: { Summary: { Count: 0 } } } });
  await dispatch(thunks.fetchBulkImportsThunk('b'));
  expect(slice.selectImportBatches(getState())).toEqual([]);
});

it('shows each response until a newer one arrives', async () => {
  const { dispatch, getState } = startDevice();
  const respond = respondManually();
  const requests = [1, 2, 3].map(() => dispatch(thunks.fetchBulkImportBatchesThunk()));
  const shown: number[] = [];
  for (const index of [1, 0, 2]) {
    await respond(index, list(batch('a', index)));
    await requests[index];
    shown.push(slice.selectImportBatches(getState())[0]!.ImportCount);
  }
  expect(shown).toEqual([1, 1, 2]);
});

it("shows the batch that was opened last, and doesn't add changed lines of others", async () => {
  const { dispatch, getState } = startDevice();
  const respond = respondManually();
  const [first, second] = ['a', 'b'].map((id) => dispatch(thunks.fetchBulkImportsThunk(id)));
  await respond(0, list(line(1)));
  await first;
  expect(slice.selectBulkImportById(getState(), 1)).toBeUndefined();
  await respond(1, list(line(2, { ImportBatchId: 'b' })));
  await second;
  expect(slice.selectBulkImportById(getState(), 2)).toMatchObject({ ImportBatchId: 'b' });

  const mapping = dispatch(thunks.mapBulkImportThunk({ bulkImportId: 1, iWine: 5 }));
  expect(slice.selectIsMapping(getState())).toBe(true);
  await respond(2, { body: line(1, { iWine: 5, Location: 'none' }) });
  await mapping;
  expect(slice.selectBulkImportById(getState(), 1)).toBeUndefined();
});

it.each([
  ['some malformed rows', list(null, {}, line(3, { Location: 'none' })), [line(3)]],
  ['null', { status: 200, body: null }, [line(1)]],
  ['nothing but malformed rows', list(null), [line(1)]],
  ['an array', { status: 200, body: [] }, [line(1)]],
])('tolerates %s instead of lines', async (_, malformed, expected) => {
  mockResponses({ 'get /bulk-imports/batches': list(batch('a', 1)), 'get /bulk-imports': list(line(1)) });
  const device = await openBatch('a');
  mockResponses({ 'get /bulk-imports': malformed });
  await device.dispatch(thunks.fetchBulkImportsThunk('a'));
  expect(read(device)).toEqual({ lines: expected, batches: [batch('a', 1)] });
});

it('finds a line even if the response has its id as a string', async () => {
  mockResponses({
    'get /bulk-imports/batches': list(batch('a', 1)),
    'get /bulk-imports': list(line(1)),
    'post /bulk-imports/1/map': { status: 200, body: { iBulkImport: '1', ImportBatchId: 'a', iWine: '5' } },
  });
  const { dispatch, getState } = await openBatch('a');
  await dispatch(thunks.mapBulkImportThunk({ bulkImportId: 1, iWine: 5 }));
  expect(slice.selectBulkImports(getState())).toEqual([line(1, { iWine: 5 })]);
});
