import { StyleSheet } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { Spacing } from '../theme/spacing';

/** Turns where the first rows will stand. */
export const LoadingOnTop = ({ size = 'large' }: { size?: 'small' | 'large' }) => (
  <ActivityIndicator size={size} style={styles.spinner} />
);

const styles = StyleSheet.create({ spinner: { paddingTop: Spacing.extraLarge } });
