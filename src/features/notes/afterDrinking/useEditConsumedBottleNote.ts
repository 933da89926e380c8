import { isConsumedBottle } from '@/constants/bottles';
import { selectBottlesByIds } from '@/store/collection/bottlesSlice';
import { editConsumedBottlesThunk, fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { getConsumptionNotePayload } from '@/store/collection/model/bottleForms/drinkingPayloads';
import { type AppDispatch, type RootState, useAppDispatch } from '@/store/store';

type ConsumptionNote = { wineId: number; iBottles: readonly number[]; consumptionNote: string };

/** Resolves to nothing when the bottles are no longer drunk: the service would consume them once more. */
const editNote =
  ({ wineId, iBottles, consumptionNote }: ConsumptionNote) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const getHeld = () => selectBottlesByIds(getState(), iBottles);
    if (getHeld().length < iBottles.length) await dispatch(fetchMyBottlesByWineThunk(wineId)).unwrap();
    const bottles = getHeld().filter(isConsumedBottle);
    if (!bottles.length) return undefined;
    const bottlesPayload = getConsumptionNotePayload(bottles, consumptionNote);
    return dispatch(editConsumedBottlesThunk({ wineId, bottlesPayload })).unwrap();
  };

/** Puts one private note on bottles that were drunk together. */
export function useEditConsumedBottleNote() {
  const dispatch = useAppDispatch();
  return { editConsumedBottleNote: (note: ConsumptionNote) => dispatch(editNote(note)) };
}
