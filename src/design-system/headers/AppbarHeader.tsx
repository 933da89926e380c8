import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAreTitlesLong } from '../text/useTitleLines';
import { useCustomTheme } from '../theme/useCustomTheme';

const HEIGHT = 64;

type AppbarHeaderProps = Omit<ViewProps, 'style'> & { style?: StyleProp<ViewStyle> };

/**
 * Grows with its title. React Native Paper's `Appbar.Header` can't: without a fixed height it collapses on iPhones, and
 * the screen begins behind it.
 */
export function AppbarHeader({ style, ...rest }: AppbarHeaderProps) {
  const { colors } = useCustomTheme();
  const { left, right, top } = useSafeAreaInsets();
  const areTitlesLong = useAreTitlesLong();
  const { backgroundColor = colors.surface, height = HEIGHT, ...bar } = StyleSheet.flatten(style) ?? {};
  const insets = { paddingHorizontal: Math.max(left, right), paddingTop: top };
  return (
    <View style={[styles.header, { backgroundColor }, insets]}>
      <View {...rest} style={[styles.bar, areTitlesLong ? { minHeight: height } : { height }, bar]} />
    </View>
  );
}

const styles = StyleSheet.create({
  // In browsers the router leaves the header unpressable when the screen above it has closed.
  header: { pointerEvents: 'auto' },
  bar: { alignItems: 'center', flexDirection: 'row', paddingHorizontal: 4 },
});
