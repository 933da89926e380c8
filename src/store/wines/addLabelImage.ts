import type { RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';
import { addWineImage } from '@/api/labelCaptures';
import type { LabelImage } from '@/api/records/labelImage';
import type { Wine } from '@/api/records/wine';
import { toFilePart } from '@/platform/filePart';
import type { Picture } from '@/platform/imageEditor/types';
import { selectUserId } from '@/store/members/usersSlice';
import type { AppDispatch, RootState } from '@/store/store';

import { fetchWineByIdThunk } from './wineThunks';
import { selectWineById, updateWine } from './winesSlice';

/** The photo may have been published although the answer was lost: another try would publish it twice. */
const findLost = (before: Wine) => async (dispatch: AppDispatch, getState: () => RootState) => {
  const known = new Set(before.LabelImages?.map(({ LabelId }) => LabelId));
  const { LabelImages } = await dispatch(fetchWineByIdThunk(before.iWine)).unwrap();
  const iUser = selectUserId(getState());
  return LabelImages?.find(({ LabelId, iUploadUser }) => iUploadUser === iUser && !known.has(LabelId))?.LabelId;
};

/**
 * Publishes a photo of a wine's label. It leads the gallery at once, drawn from the device. Resolves to its id. `before` is
 * the wine as the service had it just now: in an older record another photo of the member may be missing.
 */
export const addLabelImage =
  (iWine: number, photo: Picture, before?: Wine) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const form = new FormData();
    form.append('szLabel', await toFilePart({ uri: photo.uri, name: 'newWineImage.jpg', type: 'image/jpeg' }));
    let data;
    try {
      data = (await addWineImage(iWine, form))?.data;
    } catch (failure) {
      const lostId = before && !isRefused(failure as RequestError) && (await dispatch(findLost(before)));
      if (lostId) return lostId;
      throw failure;
    }
    if (!data?.FileName || !data.iLabel || !data.iWine) throw new Error('The answer names no label');

    const wine = selectWineById(getState(), iWine);
    if (!wine) return data.iLabel;
    const label: Partial<LabelImage> = {
      ...photo,
      ...data,
      LabelId: data.iLabel,
      iUploadUser: selectUserId(getState()),
      ImageUrl: photo.uri,
      ThumbnailUrl: photo.uri,
    };
    dispatch(updateWine({ iWine, changes: { LabelImages: [label as LabelImage, ...(wine.LabelImages ?? [])] } }));
    return data.iLabel;
  };
