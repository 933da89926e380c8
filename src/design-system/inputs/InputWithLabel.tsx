import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { ErrorText } from './ErrorText';
import { InputLabel } from './InputLabel';
import { TextInput, type TextInputProps } from './TextInput';

const messages = defineMessages({
  optional: { defaultMessage: '(Optional)', id: 'nA4XGcWi' },
});

export type InputWithLabelProps = Pick<
  TextInputProps,
  | 'accessibilityLabel'
  | 'alwaysPassByValue'
  | 'analyticsMeta'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoFocus'
  | 'blurOnSubmit'
  | 'hasLeftDivider'
  | 'includeFontPadding'
  | 'inputHeight'
  | 'keyboardAccessory'
  | 'keyboardType'
  | 'left'
  | 'maxLength'
  | 'multiline'
  | 'onBlur'
  | 'onChangeText'
  | 'onFocus'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'ref'
  | 'returnKeyType'
  | 'right'
  | 'secureTextEntry'
  | 'style'
  | 'testID'
  | 'value'
> & {
  title?: string;
  optional?: boolean;
  /** Shows how much of `maxLength` is used. */
  hasMaxLengthLabel?: boolean;
  isError?: boolean;
  errorText?: string;
  errorTextTestID?: string;
  disabled?: boolean;
  pointerEvents?: ViewProps['pointerEvents'];
  /** The current route, for the focus event. */
  routeName?: string;
  containerStyle?: StyleProp<ViewStyle>;
  rightLabel?: ReactNode;
};

/** The standard form field. By default it is multiline and takes the focus when it mounts. */
export function InputWithLabel({
  title = '',
  optional = false,
  value: valueProp,
  maxLength,
  hasMaxLengthLabel = true,
  isError = false,
  errorText = '',
  errorTextTestID,
  multiline = true,
  returnKeyType = multiline ? 'default' : 'done',
  autoFocus = true,
  autoComplete = 'off',
  disabled = false,
  pointerEvents,
  routeName,
  analyticsMeta,
  containerStyle,
  rightLabel,
  accessibilityLabel,
  ...rest
}: InputWithLabelProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  // Forms pass on what the service sent, `null` included.
  const value = valueProp ?? '';
  // A stored text may be longer than `maxLength`.
  const isTooLong = !!maxLength && value.length > maxLength;
  const hasError = isError || !!errorText || isTooLong;
  const label = `${title} ${optional ? formatMessage(messages.optional) : ''}`;
  const usedLength = !!maxLength && hasMaxLengthLabel && `${value.length}/${maxLength}`;
  const fieldLabel = accessibilityLabel ?? `${title || (rest.placeholder ?? '')} input`.trim();

  // An empty row would only push the field down.
  const labelRow = (label.trim() || usedLength || rightLabel) && (
    <View style={[styles.labelRow, !!rightLabel && styles.wrapping]}>
      <InputLabel style={styles.label}>{label}</InputLabel>
      {usedLength && (
        <Text color={hasError ? theme.colors.red[600] : theme.colors.gray[500]} variant="bodySmall" weight="medium">
          {usedLength}
        </Text>
      )}
      {rightLabel && <View style={styles.rightLabel}>{rightLabel}</View>}
    </View>
  );
  const field = (
    <TextInput
      {...rest}
      accessibilityLabel={fieldLabel}
      analyticsMeta={{ screen_name: routeName, ...analyticsMeta }}
      autoComplete={autoComplete}
      autoFocus={autoFocus}
      editable={!disabled}
      error={hasError}
      // Android would truncate a longer text immediately.
      maxLength={isTooLong ? undefined : maxLength}
      multiline={multiline}
      returnKeyType={returnKeyType}
      value={value}
    />
  );

  return (
    <View pointerEvents={pointerEvents} style={containerStyle}>
      {rightLabel ? (
        // The Tab key reaches the field before what is beside its label.
        <View style={styles.fieldFirst}>
          <View style={styles.above}>{field}</View>
          {labelRow}
        </View>
      ) : (
        <>
          {labelRow}
          {field}
        </>
      )}
      {!!errorText && <ErrorText testID={errorTextTestID}>{errorText}</ErrorText>}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  labelRow: { alignItems: 'baseline', flexDirection: 'row', gap: spacing.base, justifyContent: 'space-between' },
  label: { flexShrink: 1 },
  // With large text `rightLabel` doesn't fit beside the label.
  wrapping: { flexWrap: 'wrap', rowGap: 0 },
  rightLabel: { marginBottom: spacing.base },
  fieldFirst: { flexDirection: 'column-reverse' },
  // Above the touch target of `rightLabel`, and after it in the native view order, which screen readers follow.
  above: { zIndex: 1 },
}));
