import { z } from 'zod';

import type { BulkImport, ImportBatch } from '@/api/records/bulkImport';
import { BottleSizeKey, type BottleSizeLabel } from '@/constants/bottles';
import { getConsumptionTypeDisplayForKey } from '@/constants/consumptionTypes';

import { labelThumbnailUrl } from '../responses/pictures';
import { findWine, wineIdentity } from '../responses/wineIdentity';
import { checkConsumptionDate, checkDeliveryDate } from '../changes/changeBottles';
import { importLine } from '../changes/importLine';
import { id, type Resource, type Viewer } from '../http/api';
import {
  bottleNote,
  bottleState,
  consumptionNote,
  currency,
  dateOrNone,
  kindOfConsumed,
  price,
  purchaseNote,
  quantity,
  recordId,
} from '../http/fields';
import { badRequest, orNotFound } from '../http/httpErrors';
import type { ImportLine, StoredBatch } from '../store/records';

const lineParams = z.strictObject({ id });
/** Doesn't filter: the app sends it with both lists, and expects imports from every source. */
const Source = z.literal('BRISK').optional();

const isSize = (label: unknown): label is BottleSizeLabel => typeof label === 'string' && label in BottleSizeKey;

const edit = z.strictObject({
  iBulkImport: recordId,
  BottleState: bottleState,
  BottleNote: bottleNote.optional(),
  BottleSize: z.custom<BottleSizeLabel>(isSize, 'There is no such bottle size.').optional(),
  Quantity: quantity.optional(),
  BottleCost: price.optional(),
  BottleCostCurrency: currency.optional(),
  ConsumptionType: kindOfConsumed.optional(),
  ConsumptionDate: dateOrNone.optional(),
  ConsumptionNote: consumptionNote.optional(),
  PurchaseDate: dateOrNone.optional(),
  DeliveryDate: dateOrNone.optional(),
  PurchaseNote: purchaseNote.optional(),
  Store: z.string().optional(),
  Location: z.string().optional(),
  Bin: z.string().optional(),
});

const bodySchema = z.union([
  z.strictObject({ ImportBatchIds: z.array(z.string()).min(1) }),
  z.strictObject({ BulkImportIds: z.array(recordId).min(1) }),
]);

/** Purchases from receipts and spreadsheets that wait for the member's review. */
export const bulkImports: Resource = (api, { store }) => {
  const findLine = ({ iUser }: Viewer, iBulkImport: number) => {
    const line = store.importLines.get(iBulkImport);
    return orNotFound(line?.iUser === iUser ? line : undefined, 'There is no such import.');
  };

  function lineRecord({ origin }: Viewer, { hasIdOnly, ...line }: ImportLine) {
    const { iWine, ImportBatchId } = line;
    const record = { ...line, Source: store.importBatches.get(ImportBatchId)?.Source };
    if (iWine === undefined || hasIdOnly) return record;
    const wine = findWine(store, iWine);
    const { Wine, Locale, MasterVarietal, ...identity } = wineIdentity(store, wine);
    const label = wine.labels[0]?.FileName;
    return {
      ...identity,
      ...record,
      WineMap: Wine,
      LocaleMap: Locale,
      UPCCode: wine.upcCodes[0]?.UPCCode,
      ImageName: label && labelThumbnailUrl({ origin }, label, 'static/labels'),
    };
  }

  const batchRecord = ({ iUser, ...batch }: StoredBatch): ImportBatch => ({
    ...batch,
    ImportCount: store.importLines.where('ImportBatchId', batch.ImportBatchId).length,
  });

  const list = <Row extends ImportBatch | BulkImport>(Results: Row[]) => ({
    Summary: { Count: Results.length },
    Results,
  });

  api.get('/bulk-imports/batches', { schema: { querystring: z.object({ Source }) } }, async ({ viewer }) =>
    list(
      store.importBatches
        .where('iUser', viewer.iUser)
        .map(batchRecord)
        .filter(({ ImportCount }) => ImportCount > 0),
    ),
  );

  const linesOfBatch = ({ iUser }: Viewer, batch: string) =>
    store.importLines.where('ImportBatchId', batch).filter((line) => line.iUser === iUser);

  api.get(
    '/bulk-imports',
    { schema: { querystring: z.object({ Source, ImportBatchId: z.string() }) } },
    async ({ viewer, query }) =>
      list(linesOfBatch(viewer, query.ImportBatchId).map((line) => lineRecord(viewer, line))),
  );

  api.get('/bulk-imports/:id', { schema: { params: lineParams } }, async ({ viewer, params }) =>
    lineRecord(viewer, findLine(viewer, params.id)),
  );

  api.patch(
    '/bulk-imports',
    { schema: { body: z.strictObject({ imports: z.array(edit).min(1) }) } },
    async ({ viewer, body }) => {
      const edited = body.imports.map(({ ConsumptionType, ...changes }) => ({
        ...findLine(viewer, changes.iBulkImport),
        ...changes,
        ...(ConsumptionType && { ConsumptionType: getConsumptionTypeDisplayForKey(ConsumptionType) }),
      }));
      for (const { PurchaseDate, DeliveryDate, ConsumptionDate } of edited) {
        checkDeliveryDate(PurchaseDate, DeliveryDate, 'DeliveryDate');
        checkConsumptionDate(store, ConsumptionDate, 'ConsumptionDate');
      }
      return { data: edited.map((line) => lineRecord(viewer, store.importLines.put(line))) };
    },
  );

  api.delete('/bulk-imports/:id', { schema: { params: lineParams } }, async ({ viewer, params }) => {
    store.importLines.remove(findLine(viewer, params.id).iBulkImport);
    return {};
  });

  api.post(
    '/bulk-imports/:id/map',
    { schema: { params: lineParams, body: z.strictObject({ iWine: recordId }) } },
    async ({ viewer, params, body }) => {
      const line = findLine(viewer, params.id);
      const { iWine, Vintage } = findWine(store, body.iWine);
      return lineRecord(viewer, store.importLines.put({ ...line, iWine, Vintage, Reviewed: true, hasIdOnly: false }));
    },
  );

  api.post('/bulk-imports/batches/import', { schema: { body: bodySchema } }, async ({ viewer, body }) => {
    const lines =
      'ImportBatchIds' in body
        ? body.ImportBatchIds.flatMap((batch) => linesOfBatch(viewer, batch))
        : body.BulkImportIds.map((key) => store.importLines.get(key));
    if (lines.some((line) => line?.iUser !== viewer.iUser)) {
      throw badRequest({ BulkImportIds: 'Some of these imports have changed. Please choose again.' });
    }
    for (const line of new Set(lines)) if (line?.iWine !== undefined) importLine(viewer, line, line.iWine);
    return {};
  });
};
