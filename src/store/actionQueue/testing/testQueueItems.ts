import { ConsumptionTypeKey } from '@/constants/bottles';
import { createFormValues } from '@/store/collection/model/bottleForms/testFormValues';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';

import type { AddBottleQueueItem, ConsumeBottleQueueItem } from '../queueItems';

const price = { cost: '', currency: 'USD' };

export const createAddItem = (item: Partial<AddBottleQueueItem> = {}): AddBottleQueueItem => ({
  queueItemId: 'added',
  flow: 'addBottles',
  iWine: 7,
  ...createFormValues(),
  quantity: 1,
  ...item,
});

export const createConsumeItem = (
  iBottles: number[],
  item: Partial<ConsumeBottleQueueItem> = {},
): ConsumeBottleQueueItem => ({
  queueItemId: iBottles.join(),
  flow: 'consumeBottles',
  iWine: 7,
  iBottles,
  bottles: iBottles.map((iBottle) => ({ iBottle, iWine: 7 }) as CellarBottle),
  consumptionType: ConsumptionTypeKey.DRANK_FROM_CELLAR,
  consumptionDate: new Date('2025-06-14'),
  consumptionNote: '',
  consumptionRevenueCostAndCurrency: price,
  bottleCostAndCurrency: price,
  purchaseNote: '',
  ...item,
});
