import { useIntl } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import type { BottleGroup } from '@/store/collection/model/bottles/bottleLines';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { selectShownAmounts } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';

import { getLocationBinString } from '../texts/getLocationBinString';
import { useDateString, usePriceValueString, useQuantityAndSizesString } from '../texts/wineStrings';
import { bottleListMessages } from './bottleListMessages';

type Counts = Pick<BottleGroup, 'pendingCount' | 'cellarCount' | 'consumedCount'>;

/** "Pending (1), In Stock (2)" */
const describeCounts = ({ pendingCount = 0, cellarCount = 0, consumedCount = 0 }: Partial<Counts>) =>
  Object.entries({ Pending: pendingCount, 'In Stock': cellarCount, Consumed: consumedCount })
    .filter(([, count]) => count > 0)
    .map(([state, count]) => `${state} (${count})`)
    .join(', ');

type BottleInfoOptions = {
  bottleData: Partial<BottleGroup>;
  scope: CollectionScope;
  /** For prices that the service hasn't converted into the member's currency. */
  priceCurrency?: string;
};

/** The text of a line of bottles in a scope: "2 Bottles (750ml) · Cellar (B2) · $45 Price". */
export function useBottleInfo({ bottleData, scope, priceCurrency }: BottleInfoOptions) {
  const { formatMessage } = useIntl();
  const { currency: defaultCurrency, showPrice, showValue } = useAppSelector(selectShownAmounts);
  // After the member has chosen another currency, the amounts are in the old one until they are refetched.
  const currency = bottleData.Currency || defaultCurrency;

  const { size, storeName, purchaseNote, consumptionNote } = bottleData;
  const isPendingInCellar = scope === 'cellar' && bottleData.BottleState === BottleState.PENDING;
  // Formats only the date that the line shows: formatting dates takes longer than everything else here.
  const isConsumed = scope === 'consumed';
  const isPurchase = scope === 'pending' || scope === 'purchased' || isPendingInCellar;
  const quantity = useQuantityAndSizesString(bottleData.quantity, size);
  const price = usePriceValueString(showPrice ? bottleData.price : undefined, priceCurrency || currency, 'price');
  const value = usePriceValueString(showValue ? bottleData.value : undefined, currency, 'value');
  const purchase = [isPurchase ? bottleData.purchaseDate : undefined, 'purchase', bottleData.deliveryDate] as const;
  const consumption = [bottleData.consumedDate, bottleData.consumptionType] as const;
  const date = useDateString(...(isConsumed ? consumption : purchase));
  const counts = describeCounts(bottleData);

  const parts: Partial<Record<CollectionScope, (string | undefined)[]>> = {
    cellar: [quantity, getLocationBinString(bottleData.locations), value, price],
    pending: [quantity, formatMessage(bottleListMessages.pending), date, storeName, price],
    consumed: [size, formatMessage(bottleListMessages.consumed), date, value, price],
    purchased: [quantity, counts, date, storeName, value, price],
    drinkability: [quantity, counts, value, price],
  };
  const notes: Partial<Record<CollectionScope, string>> = {
    pending: purchaseNote,
    consumed: consumptionNote,
    purchased: purchaseNote,
  };
  return {
    bottleInfo: parts[isPendingInCellar ? 'pending' : scope]?.filter(Boolean).join(' · '),
    note: notes[scope],
  };
}
