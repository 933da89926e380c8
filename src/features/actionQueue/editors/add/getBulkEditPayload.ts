import { mapValues } from 'es-toolkit/object/mapValues';
import { omitBy } from 'es-toolkit/object/omitBy';
import { pick } from 'es-toolkit/object/pick';

import { BottleState, MIXED_CODE, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import type { AddBottleQueueItem } from '@/store/actionQueue/queueItems';
import { isChanged, type ChangedFields } from '@/store/collection/model/bottleForms/fieldChecker';
import { getDirtyValues } from '@/utils/getDirtyValues';

import type { QueueItemValues } from './useEditBulkBottlesDefaults';

/** Whether the value is the placeholder for values that differ between the items: each item keeps its own. */
const isMixed = (value: unknown) => value === MULTIPLE_BOTTLE_DEFAULT_VALUE || value === MIXED_CODE;

/**
 * Returns the updates of the queued items: the fields that the member has changed, and the status that the form shows.
 */
export function getBulkEditPayload(
  ids: readonly string[],
  values: QueueItemValues,
  changed: ChangedFields<QueueItemValues>,
) {
  const { status, bottleCostAndCurrency: price } = values;
  const dirty = getDirtyValues(changed, values);
  const place = pick(dirty, ['location', 'bin']);

  const ofSingleItem = {
    ...pick(dirty, ['quantity', 'bottleSize', 'bottleNote']),
    ...(isChanged(changed.bottleCostAndCurrency) && price.currency && { bottleCostAndCurrency: price }),
  };
  const ofConsumption = {
    ...pick(dirty, ['consumptionType', 'consumptionDate', 'consumptionNote']),
    // A newly consumed item is a single bottle, with the form's type and date even if the member didn't change them.
    ...(isChanged(changed.status) && { quantity: 1, ...pick(values, ['consumptionType', 'consumptionDate']) }),
  };
  const written = {
    ...pick(dirty, ['deliveryDate', 'purchaseDate', 'purchaseNote', 'storeName']),
    ...(status === BottleState.IN_MY_CELLAR ? place : mapValues(place, () => '')),
    ...(ids.length === 1 && ofSingleItem),
    ...(status === BottleState.CONSUMED && ofConsumption),
  };
  const changes = {
    ...omitBy(written, isMixed),
    ...(status !== undefined && { status }),
  } as Partial<AddBottleQueueItem>;
  return ids.map((id) => ({ id, changes }));
}
