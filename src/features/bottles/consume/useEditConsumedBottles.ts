import {
  editConsumedBottlesThunk,
  editConsumedCellarBottlesThunk,
  fetchMyBottlesByWineThunk,
} from '@/store/collection/bottleThunks';
import { refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import {
  getEditCellarConsumedBottlesPayload,
  getEditConsumedNonCellarBottlesPayload,
  type NonCellarConsumptionDetails,
} from '@/store/collection/model/bottleForms/drinkingPayloads';
import type { ChangedFields } from '@/store/collection/model/bottleForms/fieldChecker';
import { useAppDispatch } from '@/store/store';

type CellarEdit = Parameters<typeof getEditCellarConsumedBottlesPayload>[0] & { wineId: number };

/** Both functions reject with the service's error. */
export function useEditConsumedBottles() {
  const dispatch = useAppDispatch();

  const updateConsumedCellarBottles = async ({ wineId, ...edit }: CellarEdit) => {
    const bottlesPayload = getEditCellarConsumedBottlesPayload(edit);
    await dispatch(editConsumedCellarBottlesThunk({ wineId, bottlesPayload })).unwrap();
    void dispatch(fetchMyBottlesByWineThunk(wineId));
  };

  const updateConsumedNonCellarBottles = async (
    values: NonCellarConsumptionDetails,
    wineId: number,
    inventory: number[],
    dirtyFields: ChangedFields<NonCellarConsumptionDetails>,
  ) => {
    const bottlesPayload = getEditConsumedNonCellarBottlesPayload({ ...values, inventory }, dirtyFields);
    await dispatch(editConsumedBottlesThunk({ wineId, bottlesPayload })).unwrap();
    void dispatch(fetchMyBottlesByWineThunk(wineId));
    // The service computes the value of another size, and converts the price.
    void dispatch(refetchBottlesOfWineThunk(wineId));
  };

  return { updateConsumedCellarBottles, updateConsumedNonCellarBottles };
}
