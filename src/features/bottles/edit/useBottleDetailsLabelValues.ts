import { useIntl } from 'react-intl';

import { MIXED_CODE, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import { useLocaleDates } from '@/design-system/dates/useLocaleDates';
import { convertDateToStringWithoutTime } from '@/localisation/dates';
import { getFormattedCurrency } from '@/localisation/getFormattedCurrency';
import { getCommonText } from '@/store/collection/model/bottleForms/commonValues';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { getDefaultValueForCollection } from '@/utils/getDefaultValueForCollection';
import { parseCalendarDay } from '@/utils/isoDates';
import { useBottleStatusInput } from '@/widgets/bottles/fields/options/useBottleStatusInput';
import { useConsumptionTypeInput } from '@/widgets/bottles/fields/options/useConsumptionTypeInput';
import { messages } from '@/widgets/bottles/form/messages';

const MIXED = MULTIPLE_BOTTLE_DEFAULT_VALUE;

/** The bottles' common values as texts: "Multiple" where they differ, "" where they have none. */
export function useBottleDetailsLabelValues(bottles: readonly Bottle[]) {
  const { formatMessage, locale } = useIntl();
  const { formatLocaleDate } = useLocaleDates();
  const states = useBottleStatusInput().options;
  const kinds = useConsumptionTypeInput().options;
  const multiple = formatMessage(messages.multiple);

  const read = (field: Parameters<typeof getCommonText<Bottle>>[1]) => {
    const text = getCommonText(bottles, field);
    return text === MIXED ? multiple : text;
  };
  const readDay = (field: 'ConsumptionDate' | 'DeliveryDate' | 'PurchaseDate') => {
    const text = read(field);
    const day = parseCalendarDay(text);
    if (day === undefined) return text === multiple ? text : '';
    return formatLocaleDate(convertDateToStringWithoutTime(new Date(day)));
  };

  const readCost = () => {
    const cost = getDefaultValueForCollection(bottles, 'BottleCost', MIXED, (value) => value ?? undefined);
    const currencyCode = read('BottleCostCurrency');
    if (cost === undefined || !currencyCode) return '';
    return cost === MIXED || currencyCode === multiple
      ? multiple
      : // The short format would round $12.50 to $13.
        getFormattedCurrency({ value: Number(cost), locale, currencyCode, format: 'long' });
  };
  const readKind = () => {
    const kind = getDefaultValueForCollection(bottles, 'iConsumptionType', MIXED_CODE);
    // A single bottle can have a type that isn't among the options.
    const unknown = bottles.length > 1 ? multiple : (bottles[0]?.ConsumptionType ?? '');
    return kinds.find(({ value }) => value === kind)?.label ?? unknown;
  };
  const readSize = () => {
    const iSize = getDefaultValueForCollection(bottles, 'iSize', MIXED_CODE);
    return iSize === MIXED_CODE ? multiple : getBottleSizeFromiSize(iSize).Size;
  };

  return {
    bottleStateLabel: states.find(({ value }) => value === bottles[0]?.BottleState)?.label ?? '',
    consumptionTypeLabel: readKind(),
    consumptionDateLabel: readDay('ConsumptionDate'),
    consumptionNoteLabel: read('ConsumptionNote'),
    locationLabel: read('Location'),
    binLabel: read('Bin'),
    bottleSizeLabel: readSize(),
    iBottleLabel: bottles.map(({ iBottle }) => iBottle).join(', '),
    bottleNoteLabel: read('BottleNote'),
    purchaseDateLabel: readDay('PurchaseDate'),
    deliveryDateLabel: readDay('DeliveryDate'),
    storeNameLabel: read('StoreName'),
    bottleCostLabel: readCost(),
    purchaseNoteLabel: read('PurchaseNote'),
  };
}

export type BottleDetailsLabelValues = ReturnType<typeof useBottleDetailsLabelValues>;
