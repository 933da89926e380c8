import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { Button } from '../buttons/Button';
import { ErrorText } from '../inputs/ErrorText';
import { InputLabel } from '../inputs/InputLabel';
import { Text } from '../text/Text';
import { editorMessages } from './editorMessages';
import { InputBottomSheetContext, type EditorRequest } from './InputBottomSheetContext';

const messages = defineMessages({
  optional: { id: 'nA4XGcWi', defaultMessage: '(Optional)' },
  edit: { id: 'wEQDC6Wv', defaultMessage: 'Edit' },
});

type MultilineTextInputProps = Omit<EditorRequest, 'submitLabel'> & {
  label: string;
  /** Shown if there is no `value`, for example "Multiple". */
  summary?: string;
  optional?: boolean;
  submitButtonLabel?: string;
  disabled?: boolean;
  error?: { message?: string };
};

/** Form field for a long text, which is edited in a sheet. */
export function MultilineTextInput({
  label,
  title,
  value,
  summary,
  optional = false,
  submitButtonLabel,
  disabled,
  error,
  testID,
  ...request
}: MultilineTextInputProps) {
  const { formatMessage } = useIntl();
  const { openSheet } = use(InputBottomSheetContext);

  const edit = () =>
    openSheet({
      ...request,
      title: title || label,
      value,
      submitLabel: submitButtonLabel || formatMessage(editorMessages.save),
      testID,
    });
  const fullLabel = `${label} ${optional ? formatMessage(messages.optional) : ''}`;
  const buttonProps = {
    compact: true,
    disabled,
    icon: 'NotePencil',
    mode: 'text',
    onPress: edit,
    style: styles.button,
  } as const;

  return (
    <View style={styles.container}>
      {value || summary ? (
        <>
          <InputLabel>{fullLabel}</InputLabel>
          <Text>{value || summary}</Text>
          <Button
            {...buttonProps}
            label={formatMessage(messages.edit)}
            size="sm"
            testID={testID && `${testID}-edit-button`}
          />
        </>
      ) : (
        <Button {...buttonProps} label={label} size="md" testID={testID && `${testID}-button`} />
      )}
      {!!error?.message && <ErrorText>{error.message}</ErrorText>}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'flex-start', justifyContent: 'flex-start', width: '100%' },
  // Aligns the icon with the fields.
  button: { marginLeft: -16 },
});
