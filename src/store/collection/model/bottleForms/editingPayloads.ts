import type { EditConsumedBottlesPayload, UpdateBottlesPayload } from '@/api/records/bottlePayloads';
import { BottleState, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';

import type { Bottle } from '../bottles/bottle';
import { readAmount } from './amounts';
import type { BottleFormValues } from './bottleFormValues';
import { getCommonText } from './commonValues';
import { type ChangedFields, type EachFieldOf, fieldChecker, isChanged } from './fieldChecker';
import { toDayText } from './formDates';

export type EditFormValues = Omit<BottleFormValues, 'quantity'>;
type Changed = ChangedFields<EditFormValues>;

type Edited = EditFormValues & {
  /** Ids of the bottles to change. */
  inventory: number[];
};

const PURCHASE_FIELDS = [
  'purchaseNote',
  'purchaseDate',
  'deliveryDate',
  'bottleCostAndCurrency',
  'storeName',
] as const satisfies (keyof EditFormValues)[];

/** Sent even if unchanged, because bottles that become consumed get the values that the form shows. */
const consumptionFields: Changed = {
  bottleSize: true,
  consumptionType: true,
  consumptionDate: true,
};

/** Sent even if unchanged when bottles arrive in the cellar: the form may suggest a place that they don't have yet. */
const placeFields: Changed = { location: true, bin: true };

/** Fields in `alsoSent` are sent even if the member hasn't touched them. */
function getPurchasePayload(values: EditFormValues, changed: Changed, alsoSent: Changed = {}) {
  const read = fieldChecker({ ...changed, ...alsoSent }, values);
  const price = read('bottleCostAndCurrency');
  const purchaseDate = toDayText(read('purchaseDate'));
  const deliveryDate = toDayText(read('deliveryDate'));
  const areEqual = purchaseDate === deliveryDate;
  const isDeliveryChosen = isChanged(changed.deliveryDate);
  return {
    purchaseDate,
    purchaseNote: read('purchaseNote'),
    deliveryDate: areEqual && !isDeliveryChosen ? undefined : deliveryDate,
    storeName: read('storeName'),
    bottleCost: readAmount(price?.cost),
    bottleCostCurrency: price?.currency,
  };
}

const listCurrencies = (codes: readonly (string | undefined)[]) => [...new Set(codes.map((code) => code || undefined))];

/** If the currencies of the bottles differ, the form shows the member's own. */
const haveOneCurrency = (bottles: readonly Bottle[]) =>
  listCurrencies(bottles.map(({ BottleCostCurrency }) => BottleCostCurrency)).length <= 1;

/** For bottles that are in the cellar or pending after the edit. */
export function getInCellarPendingPayload(
  values: Edited,
  changed: Changed,
  bottles: readonly Bottle[],
): EachFieldOf<UpdateBottlesPayload> {
  const isInCellar = values.status === BottleState.IN_MY_CELLAR;
  const hasArrived = isInCellar && isChanged(changed.status);
  const read = fieldChecker<EditFormValues>(hasArrived ? { ...changed, ...placeFields } : changed, values);
  const purchase = getPurchasePayload(values, changed);
  const isPurchaseChanged = PURCHASE_FIELDS.some((field) => isChanged(changed[field]));
  return {
    inventory: values.inventory,
    deliveryState: isInCellar ? 'delivered' : 'pending',
    iSize: read('bottleSize'),
    bottleNote: read('bottleNote')?.trim(),
    location: isInCellar ? read('location') : undefined,
    bin: isInCellar ? read('bin') : undefined,
    ...purchase,
    bottleCostCurrency:
      isPurchaseChanged || !haveOneCurrency(bottles)
        ? purchase.bottleCostCurrency
        : values.bottleCostAndCurrency.currency,
  };
}

/** Skips a date that differs among the bottles unless it was changed: the form may show a copy of the other date. */
const getSentDates = (changed: Changed, bottles: readonly Bottle[]): Changed => {
  const differs = (field: 'PurchaseDate' | 'DeliveryDate') =>
    getCommonText(bottles, field) === MULTIPLE_BOTTLE_DEFAULT_VALUE;
  return {
    purchaseDate: isChanged(changed.purchaseDate) || !differs('PurchaseDate'),
    deliveryDate: isChanged(changed.deliveryDate) || !differs('DeliveryDate'),
  };
};

/** For bottles that are consumed after the edit. */
export function getEditConsumedBottlesPayload(
  values: Edited,
  changed: Changed,
  bottles: readonly Bottle[],
): EachFieldOf<Omit<EditConsumedBottlesPayload, 'consumptionRevenue'>> {
  const read = fieldChecker<EditFormValues>({ ...changed, ...consumptionFields }, values);
  const { currency } = values.bottleCostAndCurrency;
  const isCurrencyKnown = isChanged(changed.bottleCostAndCurrency) || haveOneCurrency(bottles);
  const revenueCurrencies = listCurrencies(bottles.map((bottle) => bottle.ConsumptionRevenueCurrency)).filter(Boolean);
  return {
    inventory: values.inventory,
    iSize: read('bottleSize'),
    consumptionNote: read('consumptionNote'),
    consumptionType: read('consumptionType'),
    consumptionDate: toDayText(read('consumptionDate')),
    ...getPurchasePayload(values, changed, getSentDates(changed, bottles)),
    bottleCostCurrency: isCurrencyKnown ? currency : undefined,
    consumptionRevenueCurrency: revenueCurrencies.length > 1 ? undefined : (revenueCurrencies[0] ?? currency),
  };
}
