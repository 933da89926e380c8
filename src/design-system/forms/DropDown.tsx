import type { ComponentType, ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import type { BottleState } from '@/constants/bottles';
import { browserProps } from '@/platform/browser/browserProps';
import { defineMessages } from '@/utils/defineMessages';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { ErrorText } from '../inputs/ErrorText';
import { InputLabel } from '../inputs/InputLabel';
import type { SelectOption } from '../lists/SelectOption';
import { DebouncedPressable } from '../pressables/DebouncedPressable';
import type { SelectSheetRequest, SelectSheetType } from '../sheets/choices/SelectSheetRequest';
import type { BottlesListProps } from '../sheets/choices/SheetBottlesList';
import { useSelectSheet } from '../sheets/choices/useSelectSheet';
import type { SheetOptions } from '../sheets/Sheet';
import { Text } from '../text/Text';
import { useCustomTheme } from '../theme/useCustomTheme';
import { getSelectFieldStyles } from './selectFieldStyles';

const messages = defineMessages({ placeholder: { id: 'lr10UcTL', defaultMessage: 'Please Select...' } });

/** Long options often differ at their end. */
const MAX_LINES = 3;

type DropDownProps<Value, Chosen> = {
  value?: Chosen;
  setValue?: (value: Chosen) => void;
  options?: readonly SelectOption<Value>[];
  /** Needed for values that are neither a string nor an option. */
  getValueLabel?: (value: NonNullable<Chosen>) => string | undefined;
  label?: string;
  required?: boolean;
  placeholder?: string;
  disabled?: boolean;
  /** A string is also shown below the field. */
  error?: string | boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  testID?: string;

  // The rest is for the sheet.
  title?: string;
  selectSheetType?: Exclude<SelectSheetType, 'ActionMenu'>;
  /** Completes the placeholder "Search for or create a new …". */
  selectSheetLabel?: string;
  selectSheetPlaceholder?: string;
  defaultValue?: unknown;
  callout?: ReactNode;
  addNew?: boolean;
  handleAddNew?: (created: { newOption: string }) => void;
  closeSheet?: boolean;
  footerComponent?: SheetOptions['footerComponent'];
  customContainerStyle?: StyleProp<ViewStyle>;
  iWine?: number;
  includedBottleStates?: readonly BottleState[];
  BottlesList?: ComponentType<BottlesListProps>;
  analyticsMeta?: AnalyticsMeta;
};

/** Text of a value: `undefined` if it is empty, or needs `getValueLabel`. */
function getShownValue<Value>(
  value: Value | undefined,
  getValueLabel?: (value: NonNullable<Value>) => string | undefined,
): string | undefined {
  if (value === undefined || value === null || value === '') return undefined;
  if (getValueLabel) return getValueLabel(value);
  if (typeof value === 'string') return value;
  if (typeof value !== 'object') return undefined;
  const { label, value: optionValue } = value as Partial<SelectOption>;
  const shown = label || optionValue;
  return shown ? String(shown) : undefined;
}

/** A select field, whose options open in a sheet. */
export function DropDown<Value, Chosen = Value>({
  value,
  setValue,
  getValueLabel,
  label,
  required = false,
  placeholder,
  disabled = false,
  error,
  style,
  textStyle,
  placeholderStyle,
  testID = 'dropdown-input',
  title = '',
  selectSheetType,
  selectSheetLabel,
  selectSheetPlaceholder,
  ...sheetProps
}: DropDownProps<Value, Chosen>) {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const fieldStyles = getSelectFieldStyles(theme);
  const { formatMessage } = useIntl();
  const shownValue = getShownValue(value, getValueLabel);
  const shownPlaceholder = placeholder || formatMessage(messages.placeholder);

  const { open } = useSelectSheet({
    ...sheetProps,
    title,
    type: selectSheetType,
    label: selectSheetLabel,
    placeholder: selectSheetPlaceholder,
    selectedValue: value,
    onSelect: (option: SelectOption) => setValue?.(option.value as Chosen),
  } as SelectSheetRequest);

  return (
    <View>
      {!!label && <InputLabel required={required}>{label}</InputLabel>}
      <DebouncedPressable
        {...browserProps({ 'aria-haspopup': 'dialog' })}
        accessibilityHint="open dropdown"
        accessibilityLabel={`${label || title} dropdown`.trim()}
        accessibilityState={{ disabled, expanded: false }}
        accessibilityValue={{ text: decodeHtmlEntities(shownValue || shownPlaceholder) }}
        disabled={disabled}
        onPress={open}
        opacityEffect={false}
        pressedStyle={fieldStyles.pressed}
        style={[fieldStyles.field, !!error && fieldStyles.error, disabled && fieldStyles.disabled, style]}
        testID={testID}
      >
        <Text
          accessible={false}
          aria-hidden
          color={disabled ? gray[400] : shownValue ? gray[900] : gray[500]}
          numberOfLines={MAX_LINES}
          style={[styles.text, shownValue ? textStyle : placeholderStyle]}
        >
          {shownValue || shownPlaceholder}
        </Text>
        <QuorvelIcon aria-hidden color={disabled ? gray[400] : gray[900]} name="CaretDown" size={20} />
      </DebouncedPressable>
      {typeof error === 'string' && !!error && <ErrorText>{error}</ErrorText>}
    </View>
  );
}

const styles = StyleSheet.create({
  // Otherwise a long word would push the icon out of the field in browsers.
  text: { flex: 1, minWidth: 0 },
});
