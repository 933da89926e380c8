import type { ComponentProps } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Appbar } from 'react-native-paper';

import { useAreTitlesLong } from '../text/useTitleLines';

type AppbarHeaderProps = Omit<ComponentProps<typeof Appbar.Header>, 'style'> & { style?: StyleProp<ViewStyle> };

/** Keeps clear of the status bar by itself, and grows with its title. */
export function AppbarHeader({ style, ...props }: AppbarHeaderProps) {
  const areTitlesLong = useAreTitlesLong();
  const { height, minHeight = height } = StyleSheet.flatten(style) ?? {};
  return <Appbar.Header {...props} style={areTitlesLong ? [style, { height: 'auto', minHeight }] : style} />;
}
