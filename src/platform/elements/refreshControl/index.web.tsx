import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { RefreshControlProps } from './types';

/** Without pull-to-refresh: browsers can reload the page themselves. This only shows the spinner while loading. */
export const PlatformRefreshControl = ({ color, isLoading = false, style, children }: RefreshControlProps) => (
  <View style={style}>
    {children}
    {isLoading && (
      <View pointerEvents="none" style={styles.spinner}>
        <ActivityIndicator color={color} size="small" />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  spinner: {
    alignSelf: 'center',
    backgroundColor: 'white',
    borderRadius: 20,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
    padding: 10,
    position: 'absolute',
    top: 40,
    zIndex: 2,
  },
});
