import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { testBottomSheetFooterButton } from '@/constants/testIds';

import { Button, type ButtonProps } from '../../buttons/Button';
import { useKeyboardListeners } from '../../keyboard/useKeyboardListeners';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { getBottomSheetStyles } from '../getBottomSheetStyles';

type FooterButtonProps = Pick<ButtonProps, 'disabled' | 'label' | 'loading' | 'onPress'> & {
  /** Of the bar around the button. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Footer of a screen inside a sheet. Unlike the sheet's own footer, it slides in and out with the screen. */
export function FooterButton({ style, children, ...props }: FooterButtonProps) {
  const { isKeyboardOpen } = useKeyboardListeners();
  const styles = getBottomSheetStyles({ theme: useCustomTheme(), insets: useSafeAreaInsets(), isKeyboardOpen });
  return (
    <View style={[styles.footer, style]}>
      <Button {...props} fullwidth testID={testBottomSheetFooterButton} />
      {children}
    </View>
  );
}
