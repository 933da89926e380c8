import { useState, type ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { testSearchInput } from '@/constants/testIds';
import { browserProps } from '@/platform/browser/browserProps';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { QuorvelIcon } from '../icons/QuorvelIcon';
import { FlexRow } from '../scaffolding/FlexRow';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { adornmentTouchTarget } from './adornmentTouchTarget';
import { TextInput, type TextInputProps } from './TextInput';

const CLEAR_LABEL = 'clear search';

export type SearchInputProps = Pick<
  TextInputProps,
  | 'accessibilityLabel'
  | 'analyticsMeta'
  | 'autoCapitalize'
  | 'autoFocus'
  | 'keyboardAccessory'
  | 'maxFontSizeMultiplier'
  | 'onBlur'
  | 'onChangeText'
  | 'onEndEditing'
  | 'onFocus'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'returnKeyType'
  | 'value'
> & {
  disabled?: boolean;
  loading?: boolean;
  leftIcon?: ReactNode;
  onClearPress?: () => void;
  clearIconStyle?: StyleProp<TextStyle>;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

export function SearchInput({
  value: valueProp,
  onChangeText,
  onClearPress,
  autoFocus = false,
  autoCapitalize = 'none',
  disabled = false,
  loading = false,
  leftIcon,
  clearIconStyle,
  style,
  containerStyle,
  ...rest
}: SearchInputProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { gray } = theme.colors;
  const value = decodeHtmlEntities(valueProp);

  // The text is local state: some screens set `value` only occasionally, for example from a recent search.
  const [text, setText] = useState(value ?? '');
  const [lastValue, setLastValue] = useState(value);
  if (value !== lastValue) {
    setLastValue(value);
    // `value` lacks the space before the next word.
    if (value !== text.trim()) setText(value ?? '');
  }

  const clear = () => {
    onClearPress?.();
    setText('');
  };

  const clearIcon = value ? (
    <QuorvelIcon
      accessibilityLabel={CLEAR_LABEL}
      color={gray[500]}
      name="XCircleFill"
      onPress={clear}
      pressableStyle={adornmentTouchTarget}
      size={18}
      style={clearIconStyle}
    />
  ) : undefined;

  const right = loading ? <ActivityIndicator size={18} /> : clearIcon;

  return (
    <FlexRow style={[styles.container, containerStyle]}>
      <TextInput
        {...rest}
        accessibilityRole="search"
        // In browsers `search` is the landmark around a field.
        {...browserProps({ role: 'searchbox' })}
        alwaysPassByValue
        autoCapitalize={autoCapitalize}
        autoCorrect={false}
        autoFocus={autoFocus}
        clearTextOnFocus={false}
        editable={!disabled}
        importantForAutofill="no"
        left={
          leftIcon ?? <QuorvelIcon accessibilityElementsHidden color={gray[500]} name="MagnifyingGlassBold" size={20} />
        }
        onChangeText={(input) => {
          // A space alone would hide the placeholder, also after the screen has cleared the search.
          setText(input.trim() && input);
          // Phones' keyboards add a space after each completed word.
          onChangeText?.(input.trim());
        }}
        right={right}
        style={[styles.field, !right && styles.roomy, style]}
        testID={testSearchInput}
        value={text}
      />
    </FlexRow>
  );
}

/** By default, browsers clip text that doesn't fit. */
const endsInDots = { textOverflow: 'ellipsis' } as TextStyle;

const getStyles = themed(({ spacing }) => ({
  container: { width: '100%' },
  field: { flex: 1, ...endsInDots },
  // Small phones need the space for the placeholder.
  roomy: { paddingRight: spacing.base },
}));
