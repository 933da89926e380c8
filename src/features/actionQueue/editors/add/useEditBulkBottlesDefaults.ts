import { useState } from 'react';

import {
  ConsumptionTypeKey,
  MIXED_CODE,
  MULTIPLE_BOTTLE_DEFAULT_VALUE,
  type BottleSizeKey,
  type BottleState,
} from '@/constants/bottles';
import { newDateWithoutTime } from '@/localisation/dates';
import type { AddBottleQueueItem } from '@/store/actionQueue/queueItems';
import type { BottleFormValues, FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';
import { getCommonText } from '@/store/collection/model/bottleForms/commonValues';
import { selectUserDefaultLocation, selectUserDefaultStoreName } from '@/store/members/usersSlice';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { getDefaultValueForCollection } from '@/utils/getDefaultValueForCollection';

export type QueueItemValues = Omit<BottleFormValues, 'status' | 'iBottles' | 'iWine'> & {
  /** `undefined` while the items differ and the member hasn't chosen one. */
  status?: BottleState;
  consumptionNote: string;
};

export function useEditBulkBottlesDefaults(items: readonly AddBottleQueueItem[]): QueueItemValues {
  const defaultLocation = useAppSelector(selectUserDefaultLocation);
  const defaultStore = useAppSelector(selectUserDefaultStoreName);
  const defaultCurrency = useAppSelector(selectDefaultCurrencyCode);
  const [today] = useState(newDateWithoutTime);

  const [item] = items;
  const readDay = (field: 'consumptionDate' | 'deliveryDate' | 'purchaseDate') =>
    getDefaultValueForCollection(items, field, MULTIPLE_BOTTLE_DEFAULT_VALUE) as FormDate;
  const price = item?.bottleCostAndCurrency;
  return {
    // Can only be edited for a single item.
    quantity: item?.quantity ?? 1,
    bottleSize: item?.bottleSize as BottleSizeKey,
    bottleNote: item?.bottleNote ?? '',
    bottleCostAndCurrency: { cost: price?.cost ?? '', currency: price?.currency || defaultCurrency },

    status: getDefaultValueForCollection(items, 'status', undefined),
    location: getCommonText(items, 'location') || defaultLocation,
    bin: getCommonText(items, 'bin'),
    consumptionType: getDefaultValueForCollection(
      items,
      'consumptionType',
      MIXED_CODE,
      (kind) => kind || ConsumptionTypeKey.RESTAURANT_PURCHASE,
    ),
    consumptionDate: readDay('consumptionDate'),
    consumptionNote: getCommonText(items, 'consumptionNote'),
    storeName: getCommonText(items, 'storeName') || defaultStore,
    purchaseDate: readDay('purchaseDate') ?? today,
    deliveryDate: readDay('deliveryDate'),
    purchaseNote: getCommonText(items, 'purchaseNote'),
  };
}
