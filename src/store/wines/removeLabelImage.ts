import { removeWineImage } from '@/api/labelCaptures';
import type { AppDispatch, RootState } from '@/store/store';

import { selectWineById, updateWine } from './winesSlice';

/** Deletes a photo that the member has uploaded, also from the wine's gallery. */
export const removeLabelImage =
  (iWine: number, LabelId: number | undefined) => async (dispatch: AppDispatch, getState: () => RootState) => {
    await removeWineImage(iWine, LabelId);
    const images = selectWineById(getState(), iWine)?.LabelImages ?? [];
    dispatch(updateWine({ iWine, changes: { LabelImages: images.filter((image) => image.LabelId !== LabelId) } }));
  };
