import { getSessionId } from '@/api/client/apiClient';
import { BottleSizeKey, ConsumptionTypeKey } from '@/constants/bottles';
import { getWallClockText } from '@/localisation/dates';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { consumeBottleNotInCellarThunk } from '@/store/collection/bottleThunks';
import { cutToDay } from '@/utils/isoDates';

/** Records a taste of a wine of which the member holds no bottle. */
export function useQuickConsume() {
  const dispatch = useAppDispatch();
  const currency = useAppSelector(selectDefaultCurrencyCode);

  /** Gives nothing when the answer doesn't name the bottle. */
  const quickConsumeWine = ({ wineId }: { wineId: number }) => {
    const consumptionDate = getWallClockText();
    return dispatch(
      consumeBottleNotInCellarThunk({
        // A second press may come when the page has been opened again.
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
