import type {
  ConsumeInCellarPayload,
  ConsumeNotInCellarPayload,
  EditConsumedBottlesPayload,
} from '@/api/records/bottlePayloads';
import { BottleSizeKey } from '@/constants/bottles';
import { getDefaultValueForCollection } from '@/utils/getDefaultValueForCollection';

import type { Bottle } from '../bottles/bottle';
import { readAmount } from './amounts';
import type { ConsumeBottlesFormValues, CostAndCurrency } from './bottleFormValues';
import { checkIfIsMoneyGatheredConsumptionType } from './consumptionPredicates';
import { type ChangedFields, type EachFieldOf, fieldChecker } from './fieldChecker';
import { toDayText } from './formDates';

/** Some forms clear the currency together with the amount. */
const readCurrency = ({ currency }: CostAndCurrency, defaultCurrency: string) => currency || defaultCurrency;

/** For bottles that the member has in the cellar or on order. */
export const getConsumeInCellarPayload = (
  values: Omit<ConsumeBottlesFormValues, 'bottleCostAndCurrency' | 'purchaseNote'>,
  defaultCurrency: string,
): EachFieldOf<ConsumeInCellarPayload> => ({
  inventory: values.iBottles,
  consumptionType: values.consumptionType,
  consumptionDate: toDayText(values.consumptionDate) ?? '',
  consumptionNote: values.consumptionNote,
  consumptionRevenue: checkIfIsMoneyGatheredConsumptionType({ iConsumptionType: values.consumptionType })
    ? (readAmount(values.consumptionRevenueCostAndCurrency.cost) ?? 0)
    : undefined,
  consumptionRevenueCurrency: readCurrency(values.consumptionRevenueCostAndCurrency, defaultCurrency),
});

/** For a bottle that was drunk elsewhere: the service creates it. */
export function getConsumeNotInCellarPayload(
  values: Omit<ConsumeBottlesFormValues, 'iBottles' | 'consumptionRevenueCostAndCurrency'>,
  defaultCurrency: string,
): EachFieldOf<ConsumeNotInCellarPayload> {
  const currency = readCurrency(values.bottleCostAndCurrency, defaultCurrency);
  return {
    iSize: BottleSizeKey['750ml'],
    purchaseNote: values.purchaseNote,
    bottleCost: readAmount(values.bottleCostAndCurrency.cost) ?? 0,
    bottleCostCurrency: currency,
    consumptionNote: values.consumptionNote,
    consumptionDate: toDayText(values.consumptionDate) ?? '',
    consumptionType: values.consumptionType,
    consumptionRevenueCurrency: currency,
  };
}

type CellarConsumptionDetails = Omit<ConsumeBottlesFormValues, 'iBottles' | 'bottleCostAndCurrency' | 'purchaseNote'>;
export type NonCellarConsumptionDetails = Omit<
  ConsumeBottlesFormValues,
  'iBottles' | 'consumptionRevenueCostAndCurrency'
> & { bottleSize?: BottleSizeKey };

/** Edits can change everything that was sent when the bottles were consumed. */
type Correction<Sent extends keyof EditConsumedBottlesPayload> = EachFieldOf<
  Pick<EditConsumedBottlesPayload, 'inventory' | Sent>
>;

type CellarEdit = {
  data: CellarConsumptionDetails;
  bottleIds: number[];
  dirtyFields: ChangedFields<CellarConsumptionDetails>;
};

export function getEditCellarConsumedBottlesPayload(edit: CellarEdit): Correction<keyof ConsumeInCellarPayload> {
  const { data, bottleIds, dirtyFields } = edit;
  const read = fieldChecker(dirtyFields, data);
  const revenue = read('consumptionRevenueCostAndCurrency');
  return {
    inventory: bottleIds,
    consumptionType: read('consumptionType'),
    consumptionNote: read('consumptionNote'),
    consumptionDate: toDayText(data.consumptionDate),
    consumptionRevenue: revenue && (readAmount(revenue.cost) ?? 0),
    consumptionRevenueCurrency: revenue?.currency,
  };
}

/** Always sends size, price and consumption type: all bottles get the values that the form shows. */
export function getEditConsumedNonCellarBottlesPayload(
  values: NonCellarConsumptionDetails & { inventory: number[] },
  dirtyFields: ChangedFields<NonCellarConsumptionDetails>,
): Correction<keyof ConsumeNotInCellarPayload> {
  const read = fieldChecker<NonCellarConsumptionDetails>(dirtyFields, values);
  const { cost, currency } = values.bottleCostAndCurrency;
  return {
    inventory: values.inventory,
    consumptionType: values.consumptionType,
    iSize: values.bottleSize,
    bottleCost: readAmount(cost) ?? 0,
    bottleCostCurrency: currency,
    consumptionRevenueCurrency: currency,
    consumptionNote: read('consumptionNote'),
    purchaseNote: read('purchaseNote'),
    consumptionDate: toDayText(read('consumptionDate')),
  };
}

const getCommonCurrency = (bottles: readonly Bottle[], field: 'BottleCostCurrency' | 'ConsumptionRevenueCurrency') =>
  getDefaultValueForCollection(bottles, field, undefined) || undefined;

/** Changes only the note: the currencies are those that the bottles have. */
export const getConsumptionNotePayload = (
  bottles: readonly Bottle[],
  consumptionNote: string,
): EditConsumedBottlesPayload => ({
  inventory: bottles.map(({ iBottle }) => iBottle),
  consumptionNote,
  bottleCostCurrency: getCommonCurrency(bottles, 'BottleCostCurrency'),
  consumptionRevenueCurrency: getCommonCurrency(bottles, 'ConsumptionRevenueCurrency'),
});
