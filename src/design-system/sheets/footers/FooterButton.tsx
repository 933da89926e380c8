import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { testBottomSheetFooterButton } from '@/constants/testIds';

import { Button, type ButtonProps } from '../../buttons/Button';
import { useKeyboardListeners } from '../../keyboard/useKeyboardListeners';
import { useColumnInset } from '../../scaffolding/useColumnInset';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { getBottomSheetStyles } from '../getBottomSheetStyles';

/** Ends a screen inside a sheet. It slides in and out with the screen, which the sheet's own footer would not. */
export function FooterButton(props: Pick<ButtonProps, 'disabled' | 'label' | 'loading' | 'onPress'>) {
  const { isKeyboardOpen } = useKeyboardListeners();
  const styles = getBottomSheetStyles({ theme: useCustomTheme(), insets: useSafeAreaInsets(), isKeyboardOpen });
  return (
    <View style={[styles.footer, useColumnInset()]}>
      <Button {...props} fullwidth testID={testBottomSheetFooterButton} />
    </View>
  );
}
