import { CONSUMPTION_TYPES } from '@/constants/consumptionTypes';
import { ROUTES } from '@/constants/routes';
import { checkIfIsNotMyBottleConsumptionType } from '@/store/collection/model/bottleForms/consumptionPredicates';

import { getDropDownMeta } from './getDropDownMeta';

export type ExcludedConsumptionTypes = {
  /** Keeps only the reasons for bottles that were never the member's. Takes precedence over the other one. */
  excludeInCellarConsumptionTypes?: boolean;
  excludeNotMyBottleConsumptionTypes?: boolean;
};

const analyticsMeta = getDropDownMeta({
  label: 'Removal Reason',
  component_name: 'removal reason dropdown',
  screen_name: ROUTES.CONSUME_BOTTLES,
});

export function useConsumptionTypeInput({
  excludeInCellarConsumptionTypes = false,
  excludeNotMyBottleConsumptionTypes = false,
}: ExcludedConsumptionTypes = {}) {
  const options = CONSUMPTION_TYPES.filter((type) => {
    if (excludeInCellarConsumptionTypes) return checkIfIsNotMyBottleConsumptionType(type);
    return !excludeNotMyBottleConsumptionTypes || !checkIfIsNotMyBottleConsumptionType(type);
  }).map(({ ConsumptionType, iConsumptionType }) => ({ label: ConsumptionType, value: iConsumptionType }));
  return { options, analyticsMeta };
}
