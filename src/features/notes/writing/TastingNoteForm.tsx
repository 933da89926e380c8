import { useRef, useState } from 'react';
import { useController, useForm, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { View, type ScrollView } from 'react-native';

import type { WineReview } from '@/api/records/note';
import { NOTE_LENGTHS } from '@/constants/notes';
import { testReviewNoteInput } from '@/constants/testIds';
import { LabelledDatePicker } from '@/design-system/dates/LabelledDatePicker';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useAskBeforeLeaving } from '@/design-system/dialogs/useAskBeforeLeaving';
import { CheckboxItem } from '@/design-system/forms/CheckboxItem';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { SwitchItem } from '@/design-system/forms/SwitchItem';
import { useSetNavigationHeaderOptions } from '@/design-system/forms/useSetNavigationHeaderOptions';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { newDateWithoutTime } from '@/localisation/dates';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useReduceMotion } from '@/platform/reduceMotion';
import { defineMessages } from '@/utils/defineMessages';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import { useWine } from '@/widgets/wine/useWine';

import { getStartValues, hasContent, isChanged, toPayload, type NoteValues } from './noteValues';
import { ratingMessages } from './ratingMessages';
import { RatingSliderInput } from './RatingSliderInput';
import { useSubmitNote } from './useSubmitNote';

const messages = defineMessages({
  flawed: { id: '7IX/AIi0', defaultMessage: 'Flawed or defective' },
  note: { id: 'i29g5KGZ', defaultMessage: 'Tasting Note' },
  placeholder: { id: '3a0HKtbv', defaultMessage: 'Aromas, flavors, and impressions – what stood out to you?' },
  date: { id: '5WAlRsdL', defaultMessage: 'Tasting Note Date' },
  allowComments: { id: 'sdAZL6QH', defaultMessage: 'Allow Comments' },
  invalid: { id: '5cYuULyz', defaultMessage: 'Invalid Review' },
  nothingEntered: { id: '63+xWpQZ', defaultMessage: 'Please enter a review and/or rating.' },
  flawUndescribed: {
    id: 'EQ9wSUpS',
    defaultMessage: 'For a flawed wine, you must add a note describing the flaw.',
  },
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
  /** With an `iNote` it is the one that is edited. */
  note?: Partial<WineReview>;
  onSuccess: (note: { wineId: number; iNote?: number }) => unknown;
  /** Runs when the member leaves without saving. */
  onClose: () => void;
  testID?: string;
};

/** What the member thinks of a wine, for everybody to read. */
export function TastingNoteForm({ wineId, note, onSuccess, onClose, testID }: TastingNoteFormProps) {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const wine = useWine({ iWine: wineId });
  const [startValues] = useState(() => getStartValues(note));
  const { control, getValues } = useForm({ defaultValues: startValues });
  const { status, submit } = useSubmitNote({ wineId, noteId: note?.iNote, onSuccess });
  const content = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);

  const leave = useAskBeforeLeaving({
    texts: leaveTexts,
    hasDraft: () => status !== 'saved' && isChanged(startValues, getValues()),
    leave: onClose,
  });
  useSetNavigationHeaderOptions({ headerProps: { onPressClose: leave } });

  const checkAndSubmit = () => {
    const values = getValues();
    if (hasContent(values)) return submit(toPayload(values));
    openModal({
      title: formatMessage(messages.invalid),
      description: formatMessage(values.isFlawed ? messages.flawUndescribed : messages.nothingEntered),
      confirmLabel: formatMessage(messages.gotIt),
      onConfirm: closeModal,
    });
  };

  const animated = !useReduceMotion();
  /** Brings a field up above the keyboard. */
  const showField = (field: View | null) => {
    if (content.current) field?.measureLayout(content.current, (_, y) => scroll.current?.scrollTo({ animated, y }));
  };

  return (
    <ScrollableStickyForm
      buttonText={formatMessage(ratingMessages.submit)}
      onSubmit={() => void checkAndSubmit()}
      ref={scroll}
      scrollViewContentStyle={formStyles.screenContainer}
      submitting={status !== 'idle'}
      testID={testID}
    >
      <View ref={content} style={formStyles.formContainer}>
        <WineOfForm {...wine} iWine={wineId} pressable />
        <NoteFields control={control} isEdited={!!note?.iNote} onFocusText={showField} wineId={wineId} />
      </View>
    </ScrollableStickyForm>
  );
}

type FieldProps = { control: Control<NoteValues> };
type NoteFieldsProps = FieldProps & {
  wineId: number;
  isEdited: boolean;
  onFocusText: (field: View | null) => void;
};

function NoteFields({ control, wineId, isEdited, onFocusText }: NoteFieldsProps) {
  return (
    <ScreenSection isLast style={formStyles.section}>
      <Score control={control} wineId={wineId} />
      <NoteText control={control} onFocus={onFocusText} />
      {isEdited && <TastingDate control={control} />}
      <AllowComments control={control} />
    </ScreenSection>
  );
}

function Score({ control, wineId }: FieldProps & { wineId: number }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const screenName = useAppPathName();
  const { field: rating } = useController({ control, name: 'rating' });
  const { field: typedScore } = useController({ control, name: 'typedScore' });
  const { field: isFlawed } = useController({ control, name: 'isFlawed' });

  const toggleFlawed = () => {
    isFlawed.onChange(!isFlawed.value);
    if (isFlawed.value) return;
    rating.onChange(null);
    typedScore.onChange(null);
  };

  return (
    <>
      <RatingSliderInput
        analyticsMeta={{ screen_name: screenName, iWine: String(wineId) }}
        isDisabled={isFlawed.value}
        onChange={rating.onChange}
        onType={typedScore.onChange}
        typedScore={typedScore.value}
        value={rating.value}
      />
      <CheckboxItem
        checked={isFlawed.value}
        label={formatMessage(messages.flawed)}
        labelWeight="regular"
        onPress={toggleFlawed}
        style={styles.flawed}
      />
    </>
  );
}

function NoteText({ control, onFocus }: FieldProps & { onFocus: (field: View | null) => void }) {
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  const { field } = useController({ control, name: 'review' });
  const container = useRef<View>(null);
  return (
    <View ref={container}>
      <InputWithLabel
        autoFocus={false}
        maxLength={NOTE_LENGTHS.TASTING}
        onChangeText={field.onChange}
        onFocus={() => onFocus(container.current)}
        placeholder={formatMessage(messages.placeholder)}
        routeName={routeName}
        testID={testReviewNoteInput}
        title={formatMessage(messages.note)}
        value={field.value}
      />
    </View>
  );
}

function TastingDate({ control }: FieldProps) {
  const { formatMessage } = useIntl();
  const { field } = useController({ control, name: 'tastingDate' });
  return (
    <LabelledDatePicker
      label={formatMessage(messages.date)}
      maxDate={newDateWithoutTime()}
      onChange={field.onChange}
      value={field.value}
    />
  );
}

function AllowComments({ control }: FieldProps) {
  const { colors } = useCustomTheme();
  const { formatMessage } = useIntl();
  const { field } = useController({ control, name: 'allowComments' });
  return (
    <SwitchItem
      color={colors.gray[500]}
      label={formatMessage(messages.allowComments)}
      onToggle={() => field.onChange(!field.value)}
      value={field.value}
      variant="bodySmall"
    />
  );
}

const getStyles = themed(({ spacing }) => ({
  flawed: { flexDirection: 'row-reverse', gap: spacing.base, justifyContent: 'flex-end' },
}));
