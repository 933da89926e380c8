import { useRef } from 'react';
import { useController, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { NOTE_LENGTHS } from '@/constants/notes';
import { testReviewNoteInput } from '@/constants/testIds';
import { LabelledDatePicker } from '@/design-system/dates/LabelledDatePicker';
import { useToday } from '@/design-system/dates/useToday';
import { CheckboxItem } from '@/design-system/forms/CheckboxItem';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { SwitchItem } from '@/design-system/forms/SwitchItem';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';

import type { NoteValues } from './noteValues';
import { RatingSliderInput } from './RatingSliderInput';

const messages = defineMessages({
  flawed: { id: '7IX/AIi0', defaultMessage: 'Flawed or defective' },
  note: { id: 'i29g5KGZ', defaultMessage: 'Tasting Note' },
  placeholder: { id: '3a0HKtbv', defaultMessage: 'Aromas, flavors, and impressions – what stood out to you?' },
  date: { id: '5WAlRsdL', defaultMessage: 'Tasting Note Date' },
  dateAhead: { defaultMessage: 'The tasting date cannot be in the future.', id: 'uqH4KV/p' },
  allowComments: { id: 'sdAZL6QH', defaultMessage: 'Allow Comments' },
});

type FieldProps = { control: Control<NoteValues> };
type NoteFieldsProps = FieldProps & {
  wineId: number;
  isEdited: boolean;
  onFocusText: (field: View | null) => void;
};

export function NoteFields({ control, wineId, isEdited, onFocusText }: NoteFieldsProps) {
  return (
    <ScreenSection isLast style={formStyles.section}>
      <Score control={control} wineId={wineId} />
      <NoteText control={control} isEdited={isEdited} onFocus={onFocusText} />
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

type NoteTextProps = FieldProps & { isEdited: boolean; onFocus: (field: View | null) => void };

function NoteText({ control, isEdited, onFocus }: NoteTextProps) {
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  const { field } = useController({ control, name: 'review' });
  const container = useRef<View>(null);
  return (
    <View ref={container}>
      <InputWithLabel
        // A refetched note can change the text at any time.
        alwaysPassByValue={isEdited}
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
      limitText={formatMessage(messages.dateAhead)}
      maxDate={new Date(useToday())}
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
