import type { BulkImport, BulkImportEdit } from '@/api/records/bulkImport';
import { BottleState, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import { readAmount } from '@/store/collection/model/bottleForms/amounts';
import type { BottleFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import { type ChangedFields, fieldChecker } from '@/store/collection/model/bottleForms/fieldChecker';
import { toDayText } from '@/store/collection/model/bottleForms/formDates';
import { getDirtyValues } from '@/utils/getDirtyValues';

export type ImportFormValues = Omit<BottleFormValues, 'status' | 'bin'> & {
  /** Absent while the lines differ and the member has chosen none. */
  status?: BottleState;
  /** `undefined` if the lines have no bin, "" once the member has chosen "None". */
  bin?: string;
};
type Changed = ChangedFields<ImportFormValues>;

const unlessMixed = (text?: string) => (text === MULTIPLE_BOTTLE_DEFAULT_VALUE ? undefined : text);

/** Fields that the form offers for a single line only. */
function getLinePayload(values: ImportFormValues, changed: Changed): Partial<BulkImportEdit> {
  const read = fieldChecker(changed, values);
  const size = read('bottleSize');
  const { bottleCostAndCurrency: price } = getDirtyValues(changed, values);
  return {
    BottleNote: read('bottleNote')?.trim(),
    BottleSize: size && getBottleSizeFromiSize(size).Size,
    Quantity: read('quantity') || undefined,
    BottleCost: readAmount(price?.cost),
    BottleCostCurrency: price?.currency,
    ...(values.status === BottleState.CONSUMED && {
      ConsumptionType: read('consumptionType'),
      ConsumptionDate: toDayText(read('consumptionDate')),
      ConsumptionNote: read('consumptionNote'),
    }),
  };
}

/**
 * Edits from the form for imported lines. `changed` must include dates that the member picked, even if they equal the
 * initial values. `lines` are the cached lines of the ids.
 */
export function getEditBulkImportsPayload(
  bulkImportIds: readonly number[],
  values: ImportFormValues,
  changed: Changed,
  lines: readonly (BulkImport | undefined)[],
): BulkImportEdit[] {
  const read = fieldChecker(changed, values);
  const common = {
    DeliveryDate: toDayText(read('deliveryDate')),
    PurchaseDate: toDayText(read('purchaseDate')),
    PurchaseNote: read('purchaseNote'),
    Store: read('storeName'),
    ...(values.status === BottleState.IN_MY_CELLAR && {
      Location: unlessMixed(values.location) || undefined,
      Bin: unlessMixed(values.bin),
    }),
  };
  return bulkImportIds.map((iBulkImport, index) => ({
    iBulkImport,
    ...(bulkImportIds.length === 1 && getLinePayload(values, changed)),
    BottleState: values.status ?? lines[index]?.BottleState ?? BottleState.PENDING,
    ...common,
  }));
}
