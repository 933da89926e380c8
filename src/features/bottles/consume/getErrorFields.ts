import type { ConsumptionTypeKey } from '@/constants/bottles';
import {
  checkIfIsConsumptionNoteConsumptionType,
  checkIfIsPriceAndCurrencyConsumptionType,
  checkIfIsPurchaseNoteConsumptionType,
} from '@/store/collection/model/bottleForms/consumptionPredicates';

import type { ConsumptionFormValues } from './useConsumptionSchema';

type ErrorFields = { [parameter: string]: keyof ConsumptionFormValues | undefined };

/** The fields that show the service's errors, by parameter. Omits those that the reason hides. */
export function getErrorFields(iConsumptionType: ConsumptionTypeKey): ErrorFields {
  const kind = { iConsumptionType };
  const price = checkIfIsPriceAndCurrencyConsumptionType(kind) ? 'bottleCostAndCurrency' : undefined;
  return {
    consumptionDate: 'consumptionDate',
    consumptionType: 'consumptionType',
    consumptionNote: checkIfIsConsumptionNoteConsumptionType(kind) ? 'consumptionNote' : undefined,
    purchaseNote: checkIfIsPurchaseNoteConsumptionType(kind) ? 'purchaseNote' : undefined,
    bottleCost: price,
    bottleCostCurrency: price,
  };
}
