import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { useCustomTheme } from '../theme/useCustomTheme';

/** Covers its parent while the first data are on their way. */
export function Loading({ style }: { style?: StyleProp<ViewStyle> }) {
  const { colors } = useCustomTheme();
  return (
    <View style={[styles.cover, style]}>
      <ActivityIndicator animating color={colors.primary} size="large" />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    alignItems: 'center',
    bottom: 0,
    flexDirection: 'column',
    justifyContent: 'center',
    left: 0,
    position: 'absolute',
    right: 0,
    top: 0,
  },
});
