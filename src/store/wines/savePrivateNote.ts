import { deleteWinesNotesPrivate, postWinesNotesPrivate } from '@/api/memberWine';
import type { AppDispatch } from '@/store/store';
import { encodeStringToHtmlEntities } from '@/utils/texts/htmlEntities';

import { updateWine } from './winesSlice';
import { fetchWineByIdThunk } from './wineThunks';

/** Saves the member's private note on a wine; there is only one. An empty text deletes it. */
export const savePrivateNote = (iWine: number, text: string) => async (dispatch: AppDispatch) => {
  const privateNote = encodeStringToHtmlEntities(text.trim());
  await (privateNote ? postWinesNotesPrivate(iWine, { privateNote }) : deleteWinesNotesPrivate(iWine));
  dispatch(updateWine({ iWine, changes: { MyPrivateNote: privateNote || undefined } }));
  // The note is saved, even if this fails.
  await dispatch(fetchWineByIdThunk(iWine));
};
