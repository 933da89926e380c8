import type { Ref } from 'react';
import type { TextInput as NativeTextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { testAddCommentButton, testCommentInput } from '@/constants/testIds';
import { Button, type ButtonProps } from '@/design-system/buttons/Button';
import { TextInput } from '@/design-system/inputs/TextInput';
import { useDisabledFields } from '@/design-system/keyboard/useDisabledFields';
import { useKeyboardListeners } from '@/design-system/keyboard/useKeyboardListeners';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

const HEIGHT = 80;

type InputProps = {
  ref: Ref<NativeTextInput>;
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  autoFocus: boolean;
  analyticsMeta: AnalyticsMeta;
  buttonProps: Pick<ButtonProps, 'label' | 'onPress' | 'loading' | 'disabled'>;
};

export function Input({ placeholder, buttonProps, ...field }: InputProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { bottom } = useSafeAreaInsets();
  const { isKeyboardOpen } = useKeyboardListeners();
  const disabledField = useDisabledFields(!!buttonProps.loading);
  // The keyboard covers the inset.
  const paddingBottom = (!isKeyboardOpen && bottom) || theme.spacing.large;
  return (
    <FlexRow {...disabledField} style={[containerStyles.maxWidthContainer, styles.row, { paddingBottom }]}>
      <TextInput
        {...field}
        accessibilityLabel={placeholder}
        contentStyle={styles.field}
        inputHeight={HEIGHT}
        multiline
        numberOfLines={4}
        placeholder={placeholder}
        testID={testCommentInput}
      />
      <Button {...buttonProps} mode="text" testID={testAddCommentButton} />
    </FlexRow>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { gap: spacing.base },
  field: { flex: 1, width: 'auto' },
}));
