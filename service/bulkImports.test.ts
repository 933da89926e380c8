import type { BulkImport, ImportBatch } from '@/api/records/bulkImport';
import type { Wine } from '@/api/records/wine';

import { BULK_BATCH, RECEIPT_BATCH } from './data/imports';
import { signIn, startService, type Client } from './testing/signIn';

let client: Client;

beforeEach(async () => {
  client = await signIn(startService().service);
});

const linesOf = async (batch: string) =>
  (await client.get<{ Results: BulkImport[] }>(`/bulk-imports?Source=BRISK&ImportBatchId=${batch}`)).Results;
const countOf = async (batch: string) =>
  (await client.get<{ Results: ImportBatch[] }>('/bulk-imports/batches?Source=BRISK')).Results.find(
    ({ ImportBatchId }) => ImportBatchId === batch,
  )?.ImportCount;
const holdingsOf = async (iWine: number) => (await client.get<Wine>(`/wines/${iWine}`)).MyHoldings;

test('imports an identified and edited line, and keeps unidentified ones', async () => {
  const line = (await linesOf(RECEIPT_BATCH)).find(({ UserWine1 }) => UserWine1 === 'PELLAM ROE CAB 17');
  expect(line).not.toHaveProperty('iWine');

  const mapped = await client.post<BulkImport>(`/bulk-imports/${line?.iBulkImport}/map`, { iWine: 182017 });
  expect(mapped).toMatchObject({
    iWine: 182017,
    WineMap: 'Roe Hill Cabernet Sauvignon',
    Vintage: 2017,
    Reviewed: true,
  });
  expect(await countOf(RECEIPT_BATCH)).toBe(5);

  const edit = {
    iBulkImport: line?.iBulkImport,
    BottleState: 1,
    Quantity: 4,
    Location: 'Garage',
    Bin: 'G7',
  };
  const { data } = await client.patch<{ data: BulkImport[] }>('/bulk-imports', { imports: [{ ...edit, Store: '' }] });
  expect(data).toMatchObject([{ ...edit, iWine: 182017 }]);
  expect(data[0]).not.toHaveProperty('Store');

  await client.post('/bulk-imports/batches/import', { ImportBatchIds: [RECEIPT_BATCH] });
  expect((await linesOf(RECEIPT_BATCH)).map(({ UserWine1 }) => UserWine1)).toEqual(['old port, no label']);
  expect(await countOf(RECEIPT_BATCH)).toBe(1);
  expect(await holdingsOf(182017)).toMatchObject({
    InCellar: [{ Quantity: 4, Size: '750ml', Location: 'Garage', Bin: 'G7' }],
  });
  expect(await holdingsOf(131001)).toMatchObject({ Summary: { Pending: 2 } });
  expect(await client.get('/bottles/bins')).toContainEqual({ Bin: 'G7', Location: 'Garage', BinSort: 'G0007' });
});

test('imports single lines, consumed ones with their consumption, and omits an empty batch', async () => {
  const [stored, consumed] = await linesOf(BULK_BATCH);
  await client.post('/bulk-imports/batches/import', { BulkImportIds: [consumed?.iBulkImport] });
  expect(await client.post('/my/wines', { iWine: 162016 })).toMatchObject({
    Results: expect.arrayContaining([
      expect.objectContaining({ BottleState: 0, iConsumptionType: 2, ConsumptionDate: '2025-05-26' }),
    ]),
  });

  await client.remove(`/bulk-imports/${stored?.iBulkImport}`);
  expect(await countOf(BULK_BATCH)).toBeUndefined();
  const again = { BulkImportIds: [stored?.iBulkImport] };
  expect(await client.send('POST', '/bulk-imports/batches/import', again)).toMatchObject({ status: 400 });
});
