import { noteFields } from '@/api/records/note';
import { useClaimed, useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { jsonOf, optional, text, wholeNumber } from '@/navigation/routeParams/rules';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { selectReviewById } from '@/store/notes/reviewsSlice';
import { useAppSelector } from '@/store/store';
import { id, record } from '@/utils/answers/reading';

import { TastingNoteForm } from './TastingNoteForm';

export const tastingNoteParams = {
  wineId: wholeNumber,
  note: optional(jsonOf(record({ ...noteFields.fields, iNote: id }))),
  propsStoreId: optional(text),
};

type TastingNoteScreenProps = ReadParams<typeof tastingNoteParams> & { testID?: string };

/** The note form on a route: for a new note, or for the one in the parameters. */
export const TastingNoteScreen = (props: TastingNoteScreenProps) => (
  // A text about one wine must never end up under another.
  <NoteOfWine key={`${props.wineId} ${props.note?.iNote}`} {...props} />
);

function NoteOfWine({ wineId, note, propsStoreId, testID }: TastingNoteScreenProps) {
  const goBack = useGoBack();
  const { claimAddTastingNoteProps } = useNonSerializablePropsContext();
  const opener = useClaimed(claimAddTastingNoteProps, propsStoreId);
  // Whoever opened the form may still have the note as it was before the last edit.
  const held = useAppSelector((state) => (note?.iNote ? selectReviewById(state, note.iNote) : undefined));
  return (
    <TastingNoteForm
      note={held ?? note}
      onClose={opener?.handleOnClose ?? goBack}
      onSuccess={opener?.handleOnSuccess ?? goBack}
      testID={testID}
      wineId={wineId}
    />
  );
}
