import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { testBottomSheetFooterButton } from '@/constants/testIds';
import { Button, type ButtonProps } from '@/design-system/buttons/Button';
import { useKeyboardListeners } from '@/design-system/keyboard/useKeyboardListeners';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { getBottomSheetStyles } from '@/design-system/sheets/getBottomSheetStyles';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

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
