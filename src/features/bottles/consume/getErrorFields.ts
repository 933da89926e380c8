import type { ConsumptionTypeKey } from '@/constants/bottles';
import {
  checkIfIsConsumptionNoteConsumptionType,
  checkIfIsPriceAndCurrencyConsumptionType,
  checkIfIsPurchaseNoteConsumptionType,
} from '@/store/collection/model/bottleForms/consumptionPredicates';

import type { ConsumptionFormValues } from './useConsumptionSchema';

type RefusedFields = { [parameter: string]: keyof ConsumptionFormValues | undefined };

/** Where the form shows what the service says about a parameter: fields that the reason hides can't. */
export function getErrorFields(iConsumptionType: ConsumptionTypeKey): RefusedFields {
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
