import type { BulkImport } from '@/api/records/bulkImport';
import { BottleState, ConsumptionTypeKey, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { getBottleSizeFromSize } from '@/constants/bottleSizes';
import { CONSUMPTION_TYPES } from '@/constants/consumptionTypes';
import type { ImportFormValues } from '@/store/bulkImports/model/getEditBulkImportsPayload';
import type { FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';
import { getCommonText } from '@/store/collection/model/bottleForms/commonValues';
import { selectUserDefaultLocation, selectUserDefaultStoreName } from '@/store/members/usersSlice';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { getDefaultValueForCollection } from '@/utils/getDefaultValueForCollection';
import { parseCalendarDay } from '@/utils/isoDates';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { validateBottleState } from '@/widgets/bottles/form/validators';

const readKind = (text?: string) =>
  CONSUMPTION_TYPES.find(({ ConsumptionType }) => ConsumptionType === text)?.iConsumptionType ??
  ConsumptionTypeKey.DRANK_FROM_CELLAR;

export function useEditBulkImportDefaults(imports: readonly BulkImport[] = []): ImportFormValues {
  const defaultLocation = useAppSelector(selectUserDefaultLocation);
  const defaultStore = useAppSelector(selectUserDefaultStoreName);
  const defaultCurrency = useAppSelector(selectDefaultCurrencyCode);

  const readNote = (field: 'BottleNote' | 'ConsumptionNote' | 'PurchaseNote') =>
    decodeHtmlEntities(getCommonText(imports, field));
  const readDay = (field: 'ConsumptionDate' | 'DeliveryDate' | 'PurchaseDate'): FormDate => {
    const text = getCommonText(imports, field);
    if (text === MULTIPLE_BOTTLE_DEFAULT_VALUE) return text;
    const day = parseCalendarDay(text);
    return day === undefined ? undefined : new Date(day);
  };

  const [line] = imports;
  return {
    // Only shown for a single line.
    quantity: line?.Quantity || 1,
    bottleSize: getBottleSizeFromSize(line?.BottleSize).iSize,
    bottleNote: readNote('BottleNote'),
    consumptionType: readKind(line?.ConsumptionType),
    consumptionDate: readDay('ConsumptionDate'),
    consumptionNote: readNote('ConsumptionNote'),
    bottleCostAndCurrency: {
      cost: String(line?.BottleCost ?? ''),
      // The service assumes the member's default currency for a price without one.
      currency: line?.BottleCostCurrency || defaultCurrency,
    },

    status: getDefaultValueForCollection(imports, 'BottleState', undefined, (state) =>
      validateBottleState(state) ? state : BottleState.PENDING,
    ),
    location: getCommonText(imports, 'Location') || defaultLocation,
    bin: getCommonText(imports, 'Bin') || undefined,
    storeName: getCommonText(imports, 'Store') || defaultStore,
    purchaseDate: readDay('PurchaseDate'),
    deliveryDate: readDay('DeliveryDate'),
    purchaseNote: readNote('PurchaseNote'),
  };
}
