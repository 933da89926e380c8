import { useEffect, useMemo, useRef } from 'react';
import { useForm } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { View, type ScrollView } from 'react-native';

import type { WineReview } from '@/api/records/note';
import { NOTE_LENGTHS } from '@/constants/notes';
import { isInvalidDate } from '@/design-system/dates/dateInput';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useConfirmLeaving } from '@/design-system/dialogs/useConfirmLeaving';
import { formStyles } from '@/design-system/forms/formStyles';
import { useSetNavigationHeaderOptions } from '@/design-system/forms/useSetNavigationHeaderOptions';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { useReduceMotion } from '@/platform/reduceMotion';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { selectUserId } from '@/store/members/usersSlice';
import { isSameNote } from '@/store/notes/noteThunks';
import { mayBePosted } from '@/store/notes/postOnce';
import { selectReviewsByUserId } from '@/store/notes/reviewsSlice';
import { defineMessages } from '@/utils/defineMessages';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import { useWine } from '@/widgets/wine/useWine';

import { getStartValues, hasContent, isChanged, leaveFields, toPayload, type NoteValues } from './noteValues';
import { NoteFields } from './NoteFields';
import { ratingMessages } from './ratingMessages';
import { useSubmitNote } from './useSubmitNote';

const messages = defineMessages({
  invalid: { id: '5cYuULyz', defaultMessage: 'Invalid Review' },
  nothingEntered: { id: '63+xWpQZ', defaultMessage: 'Please enter a review and/or rating.' },
  flawUndescribed: {
    id: 'EQ9wSUpS',
    defaultMessage: 'For a flawed wine, you must add a note describing the flaw.',
  },
  tooLong: { id: 'q6N4RQNJ', defaultMessage: 'Please use at most {count, number} characters.' },
  noDate: { defaultMessage: 'Please check the date of your tasting note.', id: 'F+ImXe5y' },
  gotIt: { id: 'g+ZfxVtk', defaultMessage: 'Got It' },
});

const leaveTexts = defineMessages({
  title: { id: 'u3nNDOuc', defaultMessage: 'Finish your Review?' },
  description: {
    id: 'A5ljSe5V',
    defaultMessage:
      'Wine is best remembered when a tasting note is posted! By exiting now, your current draft will be removed.',
  },
  stay: { id: 'kAgrNQBq', defaultMessage: 'Finish Review' },
});

type TastingNoteFormProps = {
  wineId: number;
  /** Values of the fields that the member hasn't changed. With an `iNote`, the form edits that note. */
  note?: Partial<WineReview>;
  onSuccess: (note: { wineId: number; iNote?: number }) => unknown;
  /** Runs when the member leaves without saving. */
  onClose: () => void;
  testID?: string;
};

export function TastingNoteForm({ wineId, note, onSuccess, onClose, testID }: TastingNoteFormProps) {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const wine = useWine({ iWine: wineId });
  const startValues = useMemo(() => getStartValues(note), [note]);
  const noteId = note?.iNote;
  const draft = useSavedDraft<NoteValues>(
    noteId ? 'editedNote' : 'newNote',
    noteId ?? wineId,
    // In a form that restores a posted review, the member's next one would replace it.
    (content, textId, state) =>
      !noteId &&
      selectReviewsByUserId(selectUserId(state) ?? 0)(state).some(
        (posted) =>
          posted.iWine === wineId && mayBePosted(textId, posted.iNote) && isSameNote(toPayload(content), posted),
      ),
  );
  const { control, getValues, subscribe } = useForm({
    defaultValues: draft.restored ?? startValues,
    // The refetched note updates the fields that the member hasn't changed by then.
    values: draft.restored ? undefined : startValues,
    resetOptions: { keepDirtyValues: true },
  });
  const { status, submit } = useSubmitNote({ wineId, noteId, draft, onSuccess });
  const content = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);

  const leave = useConfirmLeaving({
    texts: leaveTexts,
    hasDraft: () => isChanged(startValues, getValues()),
    status,
    discard: draft.discard,
    leave: onClose,
  });
  useSetNavigationHeaderOptions({ headerProps: { onPressClose: leave } });

  useEffect(() => {
    // The refetched note may already contain the changes.
    if (!isChanged(startValues, getValues())) draft.discard();
    return subscribe({
      formState: { values: true },
      callback: ({ values }) =>
        isChanged(startValues, values) ? draft.save(leaveFields(values, startValues)) : draft.discard(),
    });
  }, [draft, getValues, startValues, subscribe]);

  const validate = (values: NoteValues) => {
    if (isInvalidDate(values.tastingDate)) return formatMessage(messages.noDate);
    if (!hasContent(values)) return formatMessage(values.isFlawed ? messages.flawUndescribed : messages.nothingEntered);
    // The field limits the length, but an older note may be longer.
    const count = NOTE_LENGTHS.TASTING;
    return values.review && values.review.length > count ? formatMessage(messages.tooLong, { count }) : undefined;
  };

  const checkAndSubmit = () => {
    const values = getValues();
    const validationError = validate(values);
    if (!validationError) return submit(toPayload(values));
    openModal({
      title: formatMessage(messages.invalid),
      description: validationError,
      confirmLabel: formatMessage(messages.gotIt),
      onConfirm: closeModal,
    });
  };

  const animated = !useReduceMotion();
  /** Scrolls a field above the keyboard. */
  const showField = (field: View | null) => {
    if (content.current) field?.measureLayout(content.current, (_, y) => scroll.current?.scrollTo({ animated, y }));
  };

  return (
    <ScrollableStickyForm
      buttonText={formatMessage(ratingMessages.submit)}
      onSubmit={() => void checkAndSubmit()}
      ref={scroll}
      scrollViewContentStyle={formStyles.screenContainer}
      status={status}
      testID={testID}
    >
      <View ref={content} style={formStyles.formContainer}>
        <WineOfForm {...wine} iWine={wineId} pressable />
        <NoteFields control={control} isEdited={!!noteId} onFocusText={showField} wineId={wineId} />
      </View>
    </ScrollableStickyForm>
  );
}
