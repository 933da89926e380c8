import type { AddBottlesPayload, UpdatePurchasePayload } from '@/api/records/bottlePayloads';
import type { CurrencyRecord } from '@/api/records/referenceLists';
import { BottleState } from '@/constants/bottles';

import { readAmount } from './amounts';
import type { BottleFormValues, FormDate } from './bottleFormValues';
import { type ChangedFields, type EachFieldOf, isChanged } from './fieldChecker';
import { toDayText } from './formDates';

export function getAddBottlesPayload(values: BottleFormValues): EachFieldOf<AddBottlesPayload> {
  const { bottleCostAndCurrency: price } = values;
  const isPending = values.status === BottleState.PENDING;
  return {
    iSize: Number(values.bottleSize),
    quantity: Number(values.quantity),
    // Pending bottles have no location and bin yet.
    location: isPending ? undefined : values.location,
    bin: isPending ? undefined : values.bin,
    storeName: values.storeName,
    bottleNote: values.bottleNote.trim(),
    purchaseNote: values.purchaseNote,
    bottleCost: readAmount(price.cost) ?? 0,
    bottleCostCurrency: price.currency ?? '',
    deliveryState: isPending ? 'pending' : 'delivered',
    purchaseDate: toDayText(values.purchaseDate) ?? '',
    deliveryDate: toDayText(values.deliveryDate),
  };
}

export type PurchaseFormValues = {
  storeName?: string;
  purchaseDate: Date;
  deliveryDate?: FormDate;
  /** As typed. */
  bottleCost?: string;
  bottleCostCurrency: CurrencyRecord;
  purchaseNote: string;
};

export const getUpdatePurchasePayload = (
  values: PurchaseFormValues,
  changed: ChangedFields<PurchaseFormValues>,
): EachFieldOf<UpdatePurchasePayload> => ({
  storeName: values.storeName ?? '',
  purchaseDate: toDayText(values.purchaseDate) ?? '',
  // Only sent if changed, because it applies to all bottles of the purchase: some may have arrived on another day.
  deliveryDate: isChanged(changed.deliveryDate) ? toDayText(values.deliveryDate) : undefined,
  bottleCost: readAmount(values.bottleCost),
  bottleCostCurrency: values.bottleCostCurrency.CurrencyCode,
  purchaseNote: values.purchaseNote,
});
