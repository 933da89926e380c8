import { useEffect } from 'react';

import { noteFields } from '@/api/records/note';
import { useClaimedProps, useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { jsonOf, optional, text, integer } from '@/navigation/routeParams/rules';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { fetchWineReviewThunk } from '@/store/notes/noteThunks';
import { selectReviewById } from '@/store/notes/reviewsSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { id, record } from '@/utils/parsing/schema';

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

function NoteOfWine({ wineId, note, propsStoreId, testID }: TastingNoteScreenProps) {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const { claimAddTastingNoteProps } = useNonSerializablePropsContext();
  const opener = useClaimedProps(claimAddTastingNoteProps, propsStoreId);
  const noteId = note?.iNote;
  // The note in the params may predate the last edit.
  const stored = useAppSelector((state) => (noteId ? selectReviewById(state, noteId) : undefined));

  // All fields are saved together: old ones would overwrite changes made elsewhere.
  useEffect(() => {
    if (noteId) void dispatch(fetchWineReviewThunk({ noteId }));
  }, [dispatch, noteId]);

  return (
    <TastingNoteForm
      note={stored ?? note}
      onClose={opener?.handleOnClose ?? goBack}
      onSuccess={opener?.handleOnSuccess ?? goBack}
      testID={testID}
      wineId={wineId}
    />
  );
}
