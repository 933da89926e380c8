import { mapValues } from 'es-toolkit/object/mapValues';
import { omitBy } from 'es-toolkit/object/omitBy';
import { pick } from 'es-toolkit/object/pick';

import { BottleState, MIXED_CODE, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import type { AddBottleQueueItem } from '@/store/actionQueue/queueItems';
import { isChanged, type ChangedFields } from '@/store/collection/model/bottleForms/fieldChecker';
import { getDirtyValues } from '@/utils/getDirtyValues';

import type { QueueItemValues } from './useEditBulkBottlesDefaults';

/** A sign that the items differ: they keep what they have. */
const isMixed = (value: unknown) => value === MULTIPLE_BOTTLE_DEFAULT_VALUE || value === MIXED_CODE;

/** What the form changes in the queued items: what the member has changed, and the status that it shows. */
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
    // Each item becomes one bottle that was drunk as the form says, whatever it was before.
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
