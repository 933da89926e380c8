import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';

import { noteFields, type WineReview } from '@/api/records/note';
import { useClaimedProps, useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { jsonOf, optional, text, integer } from '@/navigation/routeParams/rules';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { selectDraft } from '@/store/drafts/draftsSlice';
import { fetchWineReviewThunk } from '@/store/notes/noteThunks';
import { selectReviewById } from '@/store/notes/reviewsSlice';
import { useAppDispatch, type RootState } from '@/store/store';
import { id, record } from '@/utils/parsing/schema';
import { isSameText } from '@/utils/texts/isSameText';

import { getStartValues, isChanged } from './noteValues';
import { TastingNoteForm } from './TastingNoteForm';

export const tastingNoteParams = {
  wineId: integer,
  note: optional(jsonOf(record({ ...noteFields.fields, iNote: id }))),
  propsStoreId: optional(text),
};

type TastingNoteScreenProps = ReadParams<typeof tastingNoteParams> & { testID?: string };

/** The note form on a route: for a new note, or for the one in the parameters. */
export const TastingNoteScreen = (props: TastingNoteScreenProps) => (
  // Resets the form for another wine or note: a text must not be saved for the wrong wine.
  <NoteOfWine key={`${props.wineId} ${props.note?.iNote}`} {...props} />
);

/** The service may return a text with different whitespace: restarting the form would close the keyboard for nothing. */
function isUnchanged(note: Partial<WineReview> | undefined, fetched: WineReview) {
  const [from, to] = [getStartValues(note), getStartValues(fetched)];
  return isSameText(from.review, to.review) && !isChanged({ ...from, review: to.review }, to);
}

/**
 * The note to edit, and a key that changes with it. Refetched when the form opens: saving an old text would overwrite one
 * that was saved on another device.
 */
function useCurrentNote(opened: TastingNoteScreenProps['note']) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const iNote = opened?.iNote;
  // The note in the params may predate the last edit.
  const [current, setCurrent] = useState(() => ({
    note: (iNote && selectReviewById(getState(), iNote)) || opened,
    key: 0,
  }));

  useEffect(() => {
    if (!iNote) return;
    void dispatch(fetchWineReviewThunk({ noteId: iNote })).then(() => {
      const note = selectReviewById(getState(), iNote);
      // The member may be typing already.
      if (!note || selectDraft(getState(), { form: 'editedNote', id: iNote })) return;
      setCurrent((last) => (isUnchanged(last.note, note) ? last : { note, key: last.key + 1 }));
    });
  }, [dispatch, getState, iNote]);
  return current;
}

function NoteOfWine({ wineId, note: opened, propsStoreId, testID }: TastingNoteScreenProps) {
  const goBack = useGoBack();
  const { claimAddTastingNoteProps } = useNonSerializablePropsContext();
  const opener = useClaimedProps(claimAddTastingNoteProps, propsStoreId);
  const { note, key } = useCurrentNote(opened);
  return (
    <TastingNoteForm
      key={key}
      note={note}
      onClose={opener?.handleOnClose ?? goBack}
      onSuccess={opener?.handleOnSuccess ?? goBack}
      testID={testID}
      wineId={wineId}
    />
  );
}
