import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import type { WineReview } from '@/api/records/note';
import { ROUTES } from '@/constants/routes';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';

type NoteForm = {
  wineId: number;
  note?: WineReview;
  onSaved: () => void;
  /** Goes back to the sheet, which shows the note with this id. */
  returnToSheet: (iNote: number | undefined) => void;
  iNote?: number;
};

/** Opens the form for a public review, which returns to the sheet. */
export function useOpenNoteForm({ wineId, note, iNote, onSaved, returnToSheet }: NoteForm) {
  const openRoute = useOpenRoute();
  const { storeAddTastingNoteProps, claimAddTastingNoteProps } = useNonSerializablePropsContext();
  const storedId = useRef<string>(undefined);
  const idOnBlur = useRef<string>(undefined);

  useFocusEffect(
    useCallback(() => {
      // Discards the props of a form that never opened. Those of the next one, which may be opening already, stay.
      claimAddTastingNoteProps(idOnBlur.current);
      return () => {
        idOnBlur.current = storedId.current;
      };
    }, [claimAddTastingNoteProps]),
  );

  return () => {
    const propsStoreId = storeAddTastingNoteProps({
      handleOnSuccess: (saved) => {
        onSaved();
        returnToSheet(saved.iNote);
      },
      handleOnClose: () => returnToSheet(iNote),
    });
    storedId.current = propsStoreId;
    const params = { propsStoreId, wineId: String(wineId) };
    if (note) openRoute(ROUTES.EDIT_TASTING_NOTE, { ...params, note: JSON.stringify(note) });
    else openRoute(ROUTES.ADD_TASTING_NOTE, params);
  };
}
