import { makeCorrectable } from '@/api/client/makeCorrectable';
import { editConsumedBottlesThunk } from '@/store/collection/bottleThunks';
import { findConsumed } from '@/store/collection/findConsumed';
import { getConsumptionNotePayload } from '@/store/collection/model/bottleForms/drinkingPayloads';
import { type AppDispatch, useAppDispatch } from '@/store/store';

type ConsumptionNote = { wineId: number; iBottles: readonly number[]; consumptionNote: string };

/** Resolves to `undefined` if the bottles are no longer consumed. */
const editNote =
  ({ wineId, iBottles, consumptionNote }: ConsumptionNote) =>
  async (dispatch: AppDispatch) => {
    const bottles = await dispatch(findConsumed({ wineId, bottleIds: iBottles }));
    if (!bottles.length) return undefined;
    const bottlesPayload = getConsumptionNotePayload(bottles, consumptionNote);
    // It always contains the whole text.
    return dispatch(editConsumedBottlesThunk({ wineId, bottlesPayload })).unwrap().catch(makeCorrectable);
  };

export function useEditConsumedBottleNote() {
  const dispatch = useAppDispatch();
  return { editConsumedBottleNote: (note: ConsumptionNote) => dispatch(editNote(note)) };
}
