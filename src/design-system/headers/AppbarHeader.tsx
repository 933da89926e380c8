import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, type StyleProp, type ViewStyle } from 'react-native';
import { Appbar } from 'react-native-paper';

type AppbarHeaderProps = Omit<ComponentProps<typeof Appbar.Header>, 'style'> & { style?: StyleProp<ViewStyle> };

/** Keeps clear of the status bar by itself, and grows with enlarged texts. */
export function AppbarHeader({ style, ...props }: AppbarHeaderProps) {
  const { fontScale } = useWindowDimensions();
  const { height, minHeight = height } = StyleSheet.flatten(style) ?? {};
  return <Appbar.Header {...props} style={fontScale > 1 ? [style, { height: 'auto', minHeight }] : style} />;
}
