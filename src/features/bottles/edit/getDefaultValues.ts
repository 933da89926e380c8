import {
  BottleSizeKey,
  BottleState,
  ConsumptionTypeKey,
  MIXED_CODE,
  MULTIPLE_BOTTLE_DEFAULT_VALUE,
} from '@/constants/bottles';
import { isDate, newDateWithoutTime } from '@/localisation/dates';
import { getCommonText } from '@/store/collection/model/bottleForms/commonValues';
import type { EditFormValues } from '@/store/collection/model/bottleForms/editingPayloads';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { getDefaultValueForCollection } from '@/utils/getDefaultValueForCollection';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { getDateFormValue } from '@/widgets/bottles/form/getDateFormValue';
import { validateBottleState } from '@/widgets/bottles/form/validators';

export type EditBottlesValues = EditFormValues & { iBottles: number[] };

/** Fallbacks for what the bottles lack. */
type MemberDefaults = { location: string; currency: string };

/** Default values for a form of one or more bottles, which must all be in the same state. */
export function getDefaultValues(bottles: readonly Bottle[], { location, currency }: MemberDefaults) {
  const [first] = bottles;
  const status = validateBottleState(first?.BottleState) ? first.BottleState : BottleState.IN_MY_CELLAR;
  const isSingle = bottles.length === 1;

  const readNote = (field: 'BottleNote' | 'ConsumptionNote' | 'PurchaseNote') =>
    decodeHtmlEntities(getCommonText(bottles, field));
  const readDay = (field: 'ConsumptionDate' | 'DeliveryDate' | 'PurchaseDate') => {
    const text = getCommonText(bottles, field);
    return text === MULTIPLE_BOTTLE_DEFAULT_VALUE || isDate(text) ? getDateFormValue(text) : undefined;
  };
  const today = isSingle ? newDateWithoutTime() : undefined;
  const deliveryDate = readDay('DeliveryDate');
  const ownLocation = getCommonText(bottles, 'Location');
  const cost = getDefaultValueForCollection(bottles, 'BottleCost', undefined, (value) => value ?? undefined);

  return {
    iBottles: bottles.map(({ iBottle }) => iBottle),
    status,
    bottleSize: (getDefaultValueForCollection(bottles, 'iSize', MIXED_CODE) ??
      BottleSizeKey['750ml']) as EditBottlesValues['bottleSize'],
    // A bottle in the cellar without a location shows none, not the member's default.
    location: ownLocation || (status === BottleState.IN_MY_CELLAR ? '' : location),
    bin: getCommonText(bottles, 'Bin'),
    storeName: getCommonText(bottles, 'StoreName'),
    bottleCostAndCurrency: {
      cost: cost === undefined ? '' : String(cost),
      currency: getDefaultValueForCollection(bottles, 'BottleCostCurrency', undefined) || currency,
    },
    bottleNote: readNote('BottleNote'),
    purchaseNote: readNote('PurchaseNote'),
    purchaseDate: readDay('PurchaseDate') ?? (isSingle ? (deliveryDate ?? today) : undefined),
    deliveryDate,
    consumptionType: getDefaultValueForCollection(
      bottles,
      'iConsumptionType',
      MIXED_CODE,
      (kind) => kind || ConsumptionTypeKey.DRANK_FROM_CELLAR,
    ) as EditBottlesValues['consumptionType'],
    consumptionDate: readDay('ConsumptionDate') ?? today,
    consumptionNote: readNote('ConsumptionNote'),
  } satisfies EditBottlesValues;
}
