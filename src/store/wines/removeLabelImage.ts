import { removeWineImage } from '@/api/labelCaptures';
import { refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import { markStale } from '@/store/createAppThunk';
import type { AppDispatch, RootState } from '@/store/store';

import { selectWineById, updateWine } from './winesSlice';

/** Deletes a photo that the member has uploaded, also from the wine's gallery. */
export const removeLabelImage =
  (iWine: number, LabelId: number | undefined) => async (dispatch: AppDispatch, getState: () => RootState) => {
    await removeWineImage(iWine, LabelId);
    // The rows of the wine's bottles repeat its first picture.
    markStale('bottles');
    void dispatch(refetchBottlesOfWineThunk(iWine));
    const images = selectWineById(getState(), iWine)?.LabelImages ?? [];
    dispatch(updateWine({ iWine, changes: { LabelImages: images.filter((image) => image.LabelId !== LabelId) } }));
  };
