import { deleteWinesNotesPrivate, postWinesNotesPrivate } from '@/api/memberWine';
import { createAppThunk } from '@/store/createAppThunk';
import { encodeStringToHtmlEntities } from '@/utils/texts/htmlEntities';

import { updateWine } from './winesSlice';
import { fetchWineByIdThunk } from './wineThunks';

/** Saves the member's private note on a wine; there is only one. An empty text deletes it. */
export const savePrivateNoteThunk = createAppThunk(
  'wines/savePrivateNote',
  async ({ wineId, text }: { wineId: number; text: string }, { dispatch }) => {
    const privateNote = encodeStringToHtmlEntities(text.trim());
    await (privateNote ? postWinesNotesPrivate(wineId, { privateNote }) : deleteWinesNotesPrivate(wineId));
    dispatch(updateWine({ iWine: wineId, changes: { MyPrivateNote: privateNote || undefined } }));
    // The note is saved, even if this fails.
    await dispatch(fetchWineByIdThunk(wineId));
  },
);
