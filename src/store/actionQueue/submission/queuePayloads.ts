import type { ConsumeInCellarPayload, ConsumeNotInCellarPayload } from '@/api/records/bottlePayloads';
import { ConsumptionTypeKey, type BottleSizeKey } from '@/constants/bottles';
import { readAmount } from '@/store/collection/model/bottleForms/amounts';
import {
  checkIfIsConsumptionNoteConsumptionType,
  checkIfIsMoneyGatheredConsumptionType,
} from '@/store/collection/model/bottleForms/consumptionPredicates';
import { toDayText } from '@/store/collection/model/bottleForms/formDates';

import type { AddBottleQueueItem, ConsumeBottleQueueItem } from '../queueItems';

/** For an item to add that is consumed already: the service makes a record of one bottle. */
export function getAddAndConsumeWinePayload(item: AddBottleQueueItem): ConsumeNotInCellarPayload {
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

/** Items that say the same of one wine go together. Each sale has a sum of its own. */
function getGroupKey({
  queueItemId,
  iWine,
  consumptionType,
  consumptionDate,
  consumptionNote,
}: ConsumeBottleQueueItem) {
  const isSale = checkIfIsMoneyGatheredConsumptionType({ iConsumptionType: consumptionType });
  return isSale ? queueItemId : JSON.stringify([iWine, toDayText(consumptionDate), consumptionType, consumptionNote]);
}

function describeConsumption(item: ConsumeBottleQueueItem, defaultCurrency: string) {
  const { consumptionType, consumptionNote, consumptionRevenueCostAndCurrency: revenue } = item;
  const kind = { iConsumptionType: consumptionType };
  const isSale = checkIfIsMoneyGatheredConsumptionType(kind);
  return {
    consumptionType,
    consumptionDate: toDayText(item.consumptionDate) ?? '',
    consumptionNote: checkIfIsConsumptionNoteConsumptionType(kind) ? consumptionNote : undefined,
    consumptionRevenue: isSale ? readAmount(revenue.cost) : undefined,
    consumptionRevenueCurrency: (isSale && revenue.currency) || defaultCurrency,
  };
}

export function getConsumeBottlesPayload(
  items: readonly ConsumeBottleQueueItem[],
  defaultCurrency: string,
): QueuedConsumption[] {
  const groups = new Map<string, QueuedConsumption>();
  for (const item of items) {
    const key = getGroupKey(item);
    const group = groups.get(key);
    groups.set(key, {
      ...(group ?? describeConsumption(item, defaultCurrency)),
      wineId: item.iWine,
      queueItemIds: [...(group?.queueItemIds ?? []), item.queueItemId],
      inventory: [...new Set([...(group?.inventory ?? []), ...item.iBottles])],
    });
  }
  return [...groups.values()];
}
