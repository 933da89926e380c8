import type { purchaseDetails } from '@/api/records/purchase';
import type { CurrencyRecord } from '@/api/records/referenceLists';
import { newDateWithoutTime } from '@/localisation/dates';
import type { PurchaseFormValues } from '@/store/collection/model/bottleForms/buyingPayloads';
import type { Infer } from '@/utils/parsing/schema';
import { parseCalendarDay } from '@/utils/isoDates';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

/** A purchase without its bottles. */
export type PurchaseToEdit = Infer<typeof purchaseDetails>;

type Start = {
  purchase: PurchaseToEdit;
  currencies: readonly CurrencyRecord[];
  defaultStoreName: string;
  defaultCurrency: CurrencyRecord;
};

const toDate = (text?: string) => {
  const day = parseCalendarDay(text);
  return day === undefined ? undefined : new Date(day);
};

/** Falls back to the member's default store and currency if the purchase has none. */
export function getDefaultValues({
  purchase,
  currencies,
  defaultStoreName,
  defaultCurrency,
}: Start): PurchaseFormValues {
  const { BottleCost, BottleCostCurrency: code } = purchase;
  const deliveryDate = toDate(purchase.DeliveryDate);
  return {
    storeName: purchase.StoreName || defaultStoreName,
    purchaseDate: toDate(purchase.PurchaseDate) ?? deliveryDate ?? newDateWithoutTime(),
    deliveryDate,
    // The service also sends 0 for an unknown price.
    bottleCost: BottleCost ? String(BottleCost) : undefined,
    bottleCostCurrency: code
      ? (currencies.find(({ CurrencyCode }) => CurrencyCode === code) ?? { CurrencyCode: code, CurrencyName: code })
      : defaultCurrency,
    purchaseNote: decodeHtmlEntities(purchase.PurchaseNote ?? ''),
  };
}
