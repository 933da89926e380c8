import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { RefreshControlProps } from './types';

/** Browsers have no such control, but a button to load the page again. The spinner still tells of a load. */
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
