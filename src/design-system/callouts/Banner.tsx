import type { PressableStateCallbackType } from 'react-native';

import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type BannerProps = Pick<DebouncedPressableProps, 'accessibilityHint' | 'children' | 'onPress' | 'testID'> & {
  visible: boolean;
  variant?: 'default' | 'warning';
  style?: DebouncedPressableProps['pressedStyle'];
};

export function Banner({ visible, variant = 'default', onPress, style, ...rest }: BannerProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  if (!visible) return null;

  const { gray, rose } = theme.colors;
  const [idleFill, pressedFill] = variant === 'warning' ? [rose[50], rose[200]] : [gray[100], gray[200]];
  return (
    <DebouncedPressable
      {...rest}
      onPress={onPress}
      style={({ pressed }: PressableStateCallbackType) => [
        styles.strip,
        { backgroundColor: pressed && onPress ? pressedFill : idleFill },
        style,
      ]}
    />
  );
}

const getStyles = themed(() => ({ strip: { paddingHorizontal: 20, paddingVertical: 14 } }));
