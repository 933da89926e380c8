import type { ConsumeInCellarPayload, ConsumeNotInCellarPayload } from '@/api/records/bottlePayloads';
import { ConsumptionTypeKey, type BottleSizeKey } from '@/constants/bottles';
import { readAmount } from '@/store/collection/model/bottleForms/amounts';
import { checkIfIsMoneyGatheredConsumptionType } from '@/store/collection/model/bottleForms/consumptionPredicates';
import { getConsumeInCellarPayload } from '@/store/collection/model/bottleForms/drinkingPayloads';
import type { EachFieldOf } from '@/store/collection/model/bottleForms/fieldChecker';
import { toDayText } from '@/store/collection/model/bottleForms/formDates';

import type { AddBottleQueueItem, ConsumeBottleQueueItem } from '../queueItems';

/** For an item that is added as consumed: the service creates a single bottle. */
export function getAddAndConsumeWinePayload(item: AddBottleQueueItem): EachFieldOf<ConsumeNotInCellarPayload> {
  const { cost, currency } = item.bottleCostAndCurrency;
  return {
    iSize: item.bottleSize as BottleSizeKey,
    consumptionType: (item.consumptionType as ConsumptionTypeKey) || ConsumptionTypeKey.RESTAURANT_PURCHASE,
    consumptionDate: toDayText(item.consumptionDate) ?? '',
    consumptionNote: item.consumptionNote,
    purchaseNote: item.purchaseNote,
    bottleCost: readAmount(cost) ?? 0,
    bottleCostCurrency: currency,
    consumptionRevenueCurrency: currency,
  };
}

/** Body of one request, with the wine and the queue items that it is for. */
export type QueuedConsumption = ConsumeInCellarPayload & { wineId: number; queueItemIds: string[] };

const isSale = ({ consumptionType }: ConsumeBottleQueueItem) =>
  checkIfIsMoneyGatheredConsumptionType({ iConsumptionType: consumptionType });

/** The form's payload without fields that the consumption type hides. A sale without an amount has no revenue. */
function describeConsumption(item: ConsumeBottleQueueItem, defaultCurrency: string) {
  const { inventory, ...consumption } = getConsumeInCellarPayload(item, defaultCurrency);
  return isSale(item)
    ? {
        ...consumption,
        consumptionNote: undefined,
        consumptionRevenue: readAmount(item.consumptionRevenueCostAndCurrency.cost),
      }
    : { ...consumption, consumptionRevenueCurrency: defaultCurrency };
}

/** Merges equal consumptions of a wine into one request, except for sales: each has its own revenue. */
export function getConsumeBottlesPayload(
  items: readonly ConsumeBottleQueueItem[],
  defaultCurrency: string,
): QueuedConsumption[] {
  const groups = new Map<string, QueuedConsumption>();
  for (const item of items) {
    const consumption = describeConsumption(item, defaultCurrency);
    const key = isSale(item) ? item.queueItemId : JSON.stringify([item.iWine, consumption]);
    const group = groups.get(key);
    groups.set(key, {
      ...consumption,
      wineId: item.iWine,
      queueItemIds: [...(group?.queueItemIds ?? []), item.queueItemId],
      inventory: [...new Set([...(group?.inventory ?? []), ...item.iBottles])],
    });
  }
  return [...groups.values()];
}
