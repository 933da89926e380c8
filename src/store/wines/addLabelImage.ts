import { addWineImage } from '@/api/labelCaptures';
import type { LabelImage } from '@/api/records/labelImage';
import { toFilePart } from '@/platform/filePart';
import type { Picture } from '@/platform/imageEditor/types';
import { refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import { markStale } from '@/store/createAppThunk';
import { selectUserId } from '@/store/members/usersSlice';
import type { AppDispatch, RootState } from '@/store/store';

import { selectWineById, updateWine } from './winesSlice';

/** Uploads a photo of a wine's label, then shows the local file first in the gallery. Resolves to the photo's id. */
export const addLabelImage =
  (iWine: number, photo: Picture) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const form = new FormData();
    form.append('szLabel', await toFilePart({ uri: photo.uri, name: 'newWineImage.jpg', type: 'image/jpeg' }));
    const data = (await addWineImage(iWine, form))?.data;
    if (!data?.FileName || !data.iLabel || !data.iWine) throw new Error('The response contains no label');
    // The rows of the wine's bottles repeat its first picture.
    markStale('bottles');
    void dispatch(refetchBottlesOfWineThunk(iWine));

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
