import { getSessionId } from '@/api/client/apiClient';
import { BottleSizeKey, ConsumptionTypeKey } from '@/constants/bottles';
import { getWallClockText } from '@/localisation/dates';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { consumeBottleNotInCellarThunk } from '@/store/collection/bottleThunks';
import { cutToDay } from '@/utils/isoDates';

/** Records a taste of a wine of which the member has no bottle. */
export function useQuickConsume() {
  const dispatch = useAppDispatch();
  const currency = useAppSelector(selectDefaultCurrencyCode);

  /** Resolves to `undefined` if the response doesn't contain the new bottle and looking it up fails. */
  const quickConsumeWine = ({ wineId }: { wineId: number }) => {
    const consumptionDate = getWallClockText();
    return dispatch(
      consumeBottleNotInCellarThunk({
        // Idempotency key: a retry may come after the page was opened again.
        id: [getSessionId(), wineId, cutToDay(consumptionDate)].join(' '),
        wineId,
        payload: {
          iSize: BottleSizeKey['750ml'],
          consumptionType: ConsumptionTypeKey.HAD_A_TASTE,
          consumptionDate,
          consumptionRevenueCurrency: currency,
          bottleCostCurrency: currency,
        },
      }),
    ).unwrap();
  };

  return { quickConsumeWine };
}
