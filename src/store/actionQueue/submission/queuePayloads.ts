import type { ConsumeInCellarPayload, ConsumeNotInCellarPayload } from '@/api/records/bottlePayloads';
import { ConsumptionTypeKey, type BottleSizeKey } from '@/constants/bottles';
import { readAmount } from '@/store/collection/model/bottleForms/amounts';
import { checkIfIsMoneyGatheredConsumptionType } from '@/store/collection/model/bottleForms/consumptionPredicates';
import { getConsumeInCellarPayload } from '@/store/collection/model/bottleForms/drinkingPayloads';
import type { EachFieldOf } from '@/store/collection/model/bottleForms/fieldChecker';
import { toDayText } from '@/store/collection/model/bottleForms/formDates';

import type { AddBottleQueueItem, ConsumeBottleQueueItem } from '../queueItems';

/** For an item to add that is consumed already: the service makes a record of one bottle. */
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

/** The body of one request, with what the device needs to know of it. */
export type QueuedConsumption = ConsumeInCellarPayload & { wineId: number; queueItemIds: string[] };

const isSale = ({ consumptionType }: ConsumeBottleQueueItem) =>
  checkIfIsMoneyGatheredConsumptionType({ iConsumptionType: consumptionType });

/** What the form sends, but for fields that the reason has hidden from the member, and for a sale without a sum. */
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

/** Items that say the same of one wine go together. Each sale has a sum of its own. */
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
