import { useState } from 'react';
import { Keyboard, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { testDatePickerTextInput, testLaunchDatePickerButton } from '@/constants/testIds';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';

import { FlexRow } from '../scaffolding/FlexRow';
import { ErrorText } from '../inputs/ErrorText';
import { TextInput } from '../inputs/TextInput';
import { IconButton } from '../pressables/IconButton';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { CalendarDialog } from './CalendarDialog';
import { parseDateInput, toDay, type DayLimit } from './dateInput';
import { useDayField } from './useDayField';
import { useLocaleDates } from './useLocaleDates';

const messages = defineMessages({
  monthFirst: { defaultMessage: 'MM/DD/YYYY', id: 'OKfyqss9' },
  dayFirst: { defaultMessage: 'DD/MM/YYYY', id: 'vpK8IvMB' },
  noDate: { defaultMessage: 'Please enter a date as {format}.', id: 'XmFmigcV' },
});

const BUTTON_LABEL = 'open date picker';
const FIELD_LABEL = 'enter text date';
const MAX_DATE_LENGTH = 10;
const HEIGHT = 40;

type DatePickerProps = {
  /** Only its calendar day in UTC counts. */
  value?: Date | null;
  /** Called with midnight UTC of the chosen day; during typing, as soon as the date is complete and allowed. */
  onChange: (date: Date) => void;
  /**
   * Called with true when the typed text isn't an allowed date, and with false once it is cleared. The field keeps the
   * text as long as `value` is `INVALID_DATE`; otherwise it falls back to the previous date on blur.
   */
  onInvalidChange?: (isInvalid: boolean) => void;
  onBlur?: () => void;
  onFocus?: () => void;
  minDate?: DayLimit;
  maxDate?: DayLimit;
  /** Error text for a typed day before `minDate` or after `maxDate`. */
  limitText?: string;
  /** Any truthy value turns the borders red; a string is also shown below. */
  error?: unknown;
  placeholder?: string;
  /** The label above: all date fields have the same labels inside. */
  accessibilityHint?: string;
  loading?: boolean;
  /** Leaves free space on the other side of the row; with "none" the field fills the row. */
  align?: 'left' | 'right' | 'none';
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A day, typed or picked from a calendar. */
export function DatePicker({
  value,
  onChange,
  onInvalidChange,
  onBlur,
  onFocus,
  minDate,
  maxDate,
  limitText,
  error: errorProp,
  placeholder,
  accessibilityHint,
  loading = false,
  align = 'left',
  style,
  testID,
}: DatePickerProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const { dateFormat, isMMDDYYYY } = useLocaleDates();
  const [isOpen, setIsOpen] = useState(false);

  const firstDay = toDay(minDate);
  const lastDay = toDay(maxDate);
  const field = useDayField({ value, firstDay, lastDay, onChange, onInvalidChange, onBlur });
  const { isFocused, isInvalid } = field;
  const format = formatMessage(isMMDDYYYY ? messages.monthFirst : messages.dayFirst);
  const hint = placeholder || format;

  const getValidationError = () => {
    // An incomplete date is no error while the member is typing.
    if (isFocused) return undefined;
    return (parseDateInput(field.text, dateFormat) && limitText) || formatMessage(messages.noDate, { format });
  };
  const error = isInvalid ? getValidationError() : errorProp;

  const sendEvent = (event: string) =>
    track(event, {
      category: CATEGORIES.MY_WINES,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      component_name: 'CalendarInput',
    });

  const startTyping = () => {
    onFocus?.();
    field.startTyping();
    sendEvent(EVENTS.TEXT_INPUT_FOCUS);
  };
  const openCalendar = () => {
    onFocus?.();
    Keyboard.dismiss();
    sendEvent(EVENTS.TOGGLE_CALENDAR_INPUT);
    setIsOpen(true);
  };
  const cancel = () => {
    field.clearPickedDay();
    setIsOpen(false);
  };
  const apply = () => {
    field.applyDay();
    setIsOpen(false);
  };

  const borderColor = error ? theme.colors.error : theme.colors.outline;
  const outerColor = isFocused ? theme.colors.gray[900] : borderColor;

  return (
    <View style={[styles.container, style]}>
      <FlexRow style={align === 'right' && styles.atEnd}>
        <FlexRow style={styles[align]}>
          <IconButton
            accessibilityHint={accessibilityHint}
            accessibilityLabel={BUTTON_LABEL}
            name="CalendarBlank"
            onPress={openCalendar}
            size={20}
            style={[styles.button, { borderColor: outerColor, borderRightColor: borderColor }]}
            testID={testID && testLaunchDatePickerButton(testID)}
          />
          <TextInput
            accessibilityHint={accessibilityHint}
            accessibilityLabel={FIELD_LABEL}
            alwaysPassByValue
            contentStyle={styles.fieldContainer}
            inputHeight={HEIGHT}
            keyboardAccessory={null}
            keyboardType="number-pad"
            maxFontSizeMultiplier={1}
            maxLength={MAX_DATE_LENGTH}
            onBlur={field.endTyping}
            onChangeText={field.type}
            onFocus={startTyping}
            placeholder={hint}
            style={[styles.field, { borderColor: outerColor }, isFocused && styles.focused]}
            testID={testID && testDatePickerTextInput(testID)}
            value={loading ? hint : field.text}
          />
        </FlexRow>
      </FlexRow>
      {typeof error === 'string' && !!error && <ErrorText>{error}</ErrorText>}
      {isOpen && (
        <CalendarDialog
          day={field.day}
          firstDay={firstDay}
          lastDay={lastDay}
          onApply={apply}
          onCancel={cancel}
          onPick={field.pickDay}
        />
      )}
    </View>
  );
}

const MIN_WIDTH = 168;

const getStyles = themed(({ colors, roundness, spacing }) => ({
  container: { width: '100%' },
  atEnd: { justifyContent: 'flex-end' },
  none: { flex: 1 },
  // Narrower, the date would be truncated on small phones. Not with `flex`: phones add the free space to `minWidth`.
  left: { minWidth: MIN_WIDTH, width: `${100 / 2.4}%` },
  right: { minWidth: MIN_WIDTH, width: `${100 / 1.8}%` },
  button: {
    backgroundColor: colors.white,
    borderBottomLeftRadius: roundness,
    borderBottomRightRadius: 0,
    borderTopLeftRadius: roundness,
    borderTopRightRadius: 0,
    borderWidth: spacing.hairline,
    height: HEIGHT,
    width: HEIGHT,
  },
  fieldContainer: { flex: 1, width: 'auto' },
  field: {
    backgroundColor: colors.white,
    borderBottomLeftRadius: 0,
    borderLeftWidth: 0,
    borderTopLeftRadius: 0,
    paddingHorizontal: spacing.large,
    textAlign: 'left',
  },
  focused: { color: colors.gray[900] },
}));
