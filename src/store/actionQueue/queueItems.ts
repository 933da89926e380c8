import { BottleSizeKey, BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { isDate } from '@/localisation/dates';
import type { BottleFormValues, ConsumeBottlesFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';

type Queued<Flow extends string> = { queueItemId: string; flow: Flow; iWine: number };

export type AddBottleQueueItem = Queued<'addBottles'> & Omit<BottleFormValues, 'iBottles'> & { quantity: number };

export type ConsumeBottleQueueItem = Queued<'consumeBottles'> &
  ConsumeBottlesFormValues & {
    bottles: CellarBottle[];
  };

export type QueueItem = AddBottleQueueItem | ConsumeBottleQueueItem;

const isOneOf = (values: Record<string, number>, value: unknown) => Object.values<unknown>(values).includes(value);

export const isAddBottleQueueItem = (item?: Partial<QueueItem>): item is AddBottleQueueItem =>
  item?.flow === 'addBottles' &&
  !!item.iWine &&
  Number.isInteger(item.quantity) &&
  isOneOf(BottleSizeKey, item.bottleSize) &&
  isOneOf(BottleState, item.status);

export const isConsumeBottleQueueItem = (item?: Partial<QueueItem>): item is ConsumeBottleQueueItem =>
  item?.flow === 'consumeBottles' &&
  Array.isArray(item.iBottles) &&
  isDate(item.consumptionDate) &&
  Array.isArray(item.bottles) &&
  !!item.iWine &&
  isOneOf(ConsumptionTypeKey, item.consumptionType);
