import { useId } from 'react';

import { BottleSizeKey, ConsumptionTypeKey } from '@/constants/bottles';
import { getWallClockText } from '@/localisation/dates';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { consumeBottleNotInCellarThunk } from '@/store/collection/bottleThunks';

/** Records a taste of a wine of which the member holds no bottle. */
export function useQuickConsume() {
  const dispatch = useAppDispatch();
  const currency = useAppSelector(selectDefaultCurrencyCode);
  // Names the taste to the store, so that no second press records it twice.
  const id = useId();

  /** Gives nothing when the answer doesn't name the bottle. */
  const quickConsumeWine = ({ wineId }: { wineId: number }) =>
    dispatch(
      consumeBottleNotInCellarThunk({
        id: `${id} ${wineId}`,
        wineId,
        payload: {
          iSize: BottleSizeKey['750ml'],
          consumptionType: ConsumptionTypeKey.HAD_A_TASTE,
          consumptionDate: getWallClockText(),
          consumptionRevenueCurrency: currency,
          bottleCostCurrency: currency,
        },
      }),
    ).unwrap();

  return { quickConsumeWine };
}
