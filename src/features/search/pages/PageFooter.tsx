import { StyleSheet, View } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';

/** Reserves the space for the spinner, so that nothing moves when it appears or disappears. */
export const PageFooter = ({ isLoading }: { isLoading: boolean }) => (
  <View style={styles.footer}>{isLoading && <ActivityIndicator />}</View>
);

const styles = StyleSheet.create({ footer: { alignItems: 'center', height: 60, justifyContent: 'center' } });
