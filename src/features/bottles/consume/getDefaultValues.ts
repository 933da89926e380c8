import { ConsumptionTypeKey, type BottleSizeKey } from '@/constants/bottles';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { getDefaultValueForCollection } from '@/utils/getDefaultValueForCollection';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { getDateFormValue } from '@/widgets/bottles/form/getDateFormValue';

import type { ConsumptionFormValues } from './useConsumptionSchema';

const readCode = <Code extends number>(code: number | undefined) => code as Code;

/** The service also sends 0 for an unknown amount. */
const readAmount = (amount?: number | null) => (amount ? String(amount) : '');

/** Default values for consumed bottles. If their notes differ, the field starts empty, and leaving it so keeps them. */
export function getDefaultValues(
  bottles: readonly Bottle[],
  defaultCurrency: string,
  isFromCellar: boolean,
): ConsumptionFormValues {
  const [first] = bottles;
  const readNote = (field: 'ConsumptionNote' | 'PurchaseNote') =>
    decodeHtmlEntities(getDefaultValueForCollection(bottles, field, '', (note) => note ?? '') ?? '');
  return {
    iBottles: bottles.map(({ iBottle }) => iBottle),
    bottleSize: readCode<BottleSizeKey>(first?.iSize),
    consumptionType: readCode<ConsumptionTypeKey>(
      isFromCellar
        ? first?.iConsumptionType
        : getDefaultValueForCollection(bottles, 'iConsumptionType', ConsumptionTypeKey.HAD_A_TASTE),
    ),
    consumptionDate: getDateFormValue(first?.ConsumptionDate) as Date,
    consumptionNote: readNote('ConsumptionNote'),
    purchaseNote: readNote('PurchaseNote'),
    bottleCostAndCurrency: {
      cost: readAmount(first?.BottleCost),
      currency: first?.BottleCostCurrency || defaultCurrency,
    },
    consumptionRevenueCostAndCurrency: {
      cost: readAmount(first?.ConsumptionRevenue),
      currency: first?.ConsumptionRevenueCurrency || defaultCurrency,
    },
  };
}
