import { useState, type ReactNode, type Ref } from 'react';
import {
  type TextInput as NativeTextInput,
  View,
  type StyleProp,
  type TextInputProps as NativeTextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { testDismissInput } from '@/constants/testIds';
import { toPlainDigits } from '@/localisation/numbers';
import { browserProps } from '@/platform/browser/browserProps';
import { putCaretAtEnd } from '@/platform/browser/caret';
import { useEndEditing } from '@/platform/browser/endEditing';
import { configuration } from '@/platform/configuration';
import { TextField } from '@/platform/elements/textField';
import { defineMessages } from '@/utils/defineMessages';

import { FlexRow } from '../scaffolding/FlexRow';
import { getTextStyle } from '../text/getTextStyle';
import { MAX_FONT_SCALE } from '../text/layout';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { useFocusEvent } from './useFocusEvent';
import { useShownText } from './useShownText';

type ForwardedProps =
  | 'accessibilityHint'
  | 'accessibilityLabel'
  | 'accessibilityRole'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoFocus'
  | 'blurOnSubmit'
  | 'clearTextOnFocus'
  | 'editable'
  | 'importantForAutofill'
  | 'keyboardType'
  | 'maxFontSizeMultiplier'
  | 'maxLength'
  | 'multiline'
  | 'numberOfLines'
  | 'onChangeText'
  | 'onEndEditing'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'returnKeyType'
  | 'secureTextEntry'
  | 'testID';

export type TextInputProps = Pick<NativeTextInputProps, ForwardedProps> & {
  ref?: Ref<NativeTextInput>;
  value?: string | null;
  onFocus?: () => void;
  /** Receives the text that the field shows. */
  onBlur?: (text: string) => void;
  error?: boolean;
  inputHeight?: number;
  left?: ReactNode;
  /** Puts `left` into its own box, for example a currency sign. */
  hasLeftDivider?: boolean;
  right?: ReactNode;
  includeFontPadding?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
  /** `null` for no accessory view above the keyboard. */
  keyboardAccessory?: ReactNode;
  /** Makes the input controlled. Otherwise it shows a new `value` only if it began empty and nothing was typed yet. */
  alwaysPassByValue?: boolean;
  analyticsMeta?: AnalyticsMeta;
};

const messages = defineMessages({ done: { defaultMessage: 'Done', id: 'JXdbo8Vn' } });

const NUMBER_KEYBOARDS: TextInputProps['keyboardType'][] = ['numeric', 'number-pad', 'decimal-pad'];

/** In browsers, a field that mounts behind a dialog can't take the focus: the dialog passes it on when it closes. */
const wantsFocus = { dataSet: { autofocus: '' } };

/** Keeps the field focused when something inside it is pressed, as on phones. */
const keepsFocus = browserProps({ onMouseDown: (event) => event.preventDefault() });

export function TextInput({
  ref,
  value: valueProp,
  onChangeText,
  onFocus,
  onBlur,
  onEndEditing,
  onSubmitEditing,
  editable = true,
  error = false,
  multiline = false,
  numberOfLines = 1,
  inputHeight = multiline ? 150 : 40,
  left,
  hasLeftDivider = false,
  right,
  autoCapitalize = 'sentences',
  autoCorrect = false,
  maxFontSizeMultiplier = MAX_FONT_SCALE,
  includeFontPadding,
  contentStyle,
  style,
  keyboardAccessory,
  alwaysPassByValue = false,
  analyticsMeta,
  ...rest
}: TextInputProps) {
  const value = valueProp ?? '';
  const isForNumbers = NUMBER_KEYBOARDS.includes(rest.keyboardType);
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const [isFocused, setIsFocused] = useState(false);
  const { textProps, recordTyping, getText } = useShownText(value, alwaysPassByValue);
  const sendFocusEvent = useFocusEvent({ ...rest, multiline, value, analyticsMeta });

  const handlers = useEndEditing({
    onEndEditing,
    onSubmitEditing,
    onChangeText: (input) => {
      const text = isForNumbers ? toPlainDigits(input) : input;
      recordTyping(text);
      onChangeText?.(text);
    },
    onFocus: (event) => {
      if (!editable) return;
      if (rest.autoFocus) putCaretAtEnd(event);
      setIsFocused(true);
      onFocus?.();
      sendFocusEvent();
    },
    onBlur: () => {
      // Forms disable their fields while they submit, which blurs them.
      if (editable) onBlur?.(getText());
      setIsFocused(false);
    },
  });

  const { gray, error: errorColor, outline } = theme.colors;
  const borderColor = isFocused ? gray[500] : error ? errorColor : outline;
  const hasLeftBox = !!left && hasLeftDivider;

  return (
    <View style={[styles.container, { minHeight: inputHeight }, contentStyle]}>
      {configuration.isUiTest && rest.testID && <View style={styles.dismiss} testID={testDismissInput(rest.testID)} />}
      <FlexRow style={styles.row}>
        {left && (
          <View
            pointerEvents="box-none"
            style={
              hasLeftBox ? [styles.leftBox, { borderColor, height: inputHeight }] : [styles.adornment, styles.left]
            }
          >
            {left}
          </View>
        )}
        <TextField
          {...rest}
          {...textProps}
          {...handlers}
          {...(rest.autoFocus && wantsFocus)}
          ref={ref}
          autoCapitalize={autoCapitalize}
          autoCorrect={autoCorrect || multiline}
          editable={editable}
          {...(isForNumbers
            ? // iPhones have no key to close these keyboards, and show this button only without an accessory view.
              { inputAccessoryViewButtonLabel: formatMessage(messages.done) }
            : { inputAccessoryViewID: keyboardAccessory === null ? undefined : 'qvTextInput' })}
          maxFontSizeMultiplier={maxFontSizeMultiplier}
          multiline={multiline}
          numberOfLines={numberOfLines}
          placeholderTextColor={gray[500]}
          // Otherwise a 6 typed into a field that shows 1 would make 16 or 61. Android would also select the text when a
          // focused field moves, and the next digit would replace those before it.
          selectTextOnFocus={isForNumbers && !isFocused}
          spellCheck={false}
          style={[
            styles.field,
            { borderColor, height: inputHeight },
            multiline && styles.multiline,
            !!left && !hasLeftBox && styles.paddedLeft,
            !!right && styles.paddedRight,
            hasLeftBox && styles.joinedLeft,
            !editable && styles.disabled,
            includeFontPadding !== undefined && { includeFontPadding },
            style,
          ]}
        />
        {right && (
          <View {...keepsFocus} pointerEvents="box-none" style={[styles.adornment, styles.right]}>
            {right}
          </View>
        )}
      </FlexRow>
    </View>
  );
}

// A line height would cut or misplace the text in a field of fixed height.
const { lineHeight, ...font } = getTextStyle({ variant: 'bodyMedium' });

const SPACE_LEFT = 32;

const getStyles = themed(({ colors, roundness, spacing }) => ({
  container: { flexDirection: 'row', flexShrink: 1, width: '100%' },
  row: { flex: 1 },
  dismiss: { height: 1, width: 1 },
  field: {
    ...font,
    backgroundColor: colors.surface,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    color: colors.onSurface,
    flex: 1,
    minWidth: 0,
    // The border shows the focus instead of the browser's focus ring.
    outlineColor: 'transparent',
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingHorizontal: spacing.large,
    paddingVertical: 0,
  },
  multiline: { paddingVertical: spacing.baseAndAHalf, textAlignVertical: 'top' },
  disabled: { backgroundColor: colors.surfaceDisabled, color: colors.onSurfaceDisabled },
  paddedLeft: { paddingLeft: SPACE_LEFT },
  paddedRight: { paddingRight: 48 },
  joinedLeft: { borderBottomLeftRadius: 0, borderLeftWidth: 0, borderTopLeftRadius: 0 },
  leftBox: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderBottomLeftRadius: roundness,
    borderTopLeftRadius: roundness,
    borderWidth: spacing.hairline,
    justifyContent: 'center',
    paddingHorizontal: spacing.baseAndAHalf,
  },
  adornment: { bottom: 0, justifyContent: 'center', position: 'absolute', top: 0, zIndex: 1 },
  left: { alignItems: 'center', left: 0, minWidth: SPACE_LEFT },
  right: { right: spacing.large },
}));
