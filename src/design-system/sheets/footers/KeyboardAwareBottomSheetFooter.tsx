import { BottomSheetFooter as BaseFooter, useBottomSheet, type BottomSheetFooterProps } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useIntl } from 'react-intl';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { testBottomSheetFooterButton } from '@/constants/testIds';

import { Button, type ButtonProps } from '../../buttons/Button';
import { KeyboardDismiss } from '../../keyboard/KeyboardDismiss';
import { useKeyboardListeners } from '../../keyboard/useKeyboardListeners';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { footerMessages } from './footerMessages';
import { getBottomSheetStyles } from '../getBottomSheetStyles';

type KeyboardAwareBottomSheetFooterProps = {
  bottomsheetFooterProps: BottomSheetFooterProps;
  /** Without `onPress` the button closes the sheet. */
  buttonProps?: Pick<ButtonProps, 'disabled' | 'label' | 'loading' | 'size'> & { onPress?: () => void };
  /** Replaces the button. */
  children?: ReactNode;
};

/** A sheet's footer without the bottom inset while the keyboard is open. */
export function KeyboardAwareBottomSheetFooter({
  bottomsheetFooterProps,
  buttonProps: { label, onPress, ...buttonProps } = {},
  children,
}: KeyboardAwareBottomSheetFooterProps) {
  const { formatMessage } = useIntl();
  const { close } = useBottomSheet();
  const { isKeyboardOpen } = useKeyboardListeners();
  const styles = getBottomSheetStyles({ theme: useCustomTheme(), insets: useSafeAreaInsets(), isKeyboardOpen });
  return (
    <BaseFooter {...bottomsheetFooterProps}>
      <KeyboardDismiss>
        <View style={styles.footer}>
          {children ?? (
            <Button
              {...buttonProps}
              label={label || formatMessage(footerMessages.done)}
              onPress={() => (onPress ? onPress() : close())}
              testID={testBottomSheetFooterButton}
            />
          )}
        </View>
      </KeyboardDismiss>
    </BaseFooter>
  );
}
