import { deleteWinesNotesPrivate, postWinesNotesPrivate } from '@/api/memberWine';
import type { AppDispatch } from '@/store/store';
import { encodeStringToHtmlEntities } from '@/utils/texts/htmlEntities';

import { updateWine } from './winesSlice';
import { fetchWineByIdThunk } from './wineThunks';

/** Keeps the member's own note on a wine, of which there is one. An empty text deletes it. */
export const savePrivateNote = (iWine: number, text: string) => async (dispatch: AppDispatch) => {
  const privateNote = encodeStringToHtmlEntities(text);
  await (privateNote ? postWinesNotesPrivate(iWine, { privateNote }) : deleteWinesNotesPrivate(iWine));
  dispatch(updateWine({ iWine, changes: { MyPrivateNote: privateNote || undefined } }));
  // The note is saved, whatever becomes of this.
  await dispatch(fetchWineByIdThunk(iWine));
};
