import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { convertDateToStringWithoutTime, newDateWithoutTime } from '@/localisation/dates';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { deleteBottlesThunk, editConsumedBottlesThunk } from '@/store/collection/bottleThunks';
import { removeBottles } from '@/store/collection/cellarSlice';

type BottlesToDelete = { bottleIds: number[]; wineId: number; bottleState: BottleState };

/** Returns the function that deletes bottles of one wine. Rejects if that fails or can't be confirmed. */
export function useBottleDeletion() {
  const dispatch = useAppDispatch();
  const currency = useAppSelector(selectDefaultCurrencyCode);

  return async ({ bottleIds, wineId, bottleState }: BottlesToDelete) => {
    // The service deletes consumed bottles through a special consumption type.
    const request =
      bottleState === BottleState.CONSUMED
        ? dispatch(
            editConsumedBottlesThunk({
              wineId,
              bottlesPayload: {
                inventory: bottleIds,
                consumptionDate: convertDateToStringWithoutTime(newDateWithoutTime()),
                consumptionType: ConsumptionTypeKey.DELETE_BOTTLE,
                consumptionRevenueCurrency: currency,
                bottleCostCurrency: currency,
              },
            }),
          ).unwrap()
        : dispatch(deleteBottlesThunk({ wineId, inventory: bottleIds })).unwrap();
    await request;
    void dispatch(fetchWineByIdThunk(wineId));
    dispatch(removeBottles({ bottleIds }));
  };
}
