import { StyleSheet } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { Spacing } from '../theme/spacing';

type LoadingSpinnerProps = {
  /** Of what is loading: a whole page, or a card or other part of one. */
  size?: 'page' | 'card';
  isOnBlack?: boolean;
};

/** A spinner where the content will appear. */
export const LoadingSpinner = ({ size = 'page', isOnBlack }: LoadingSpinnerProps) => (
  <ActivityIndicator isOnBlack={isOnBlack} size={size === 'page' ? 'large' : 'small'} style={styles[size]} />
);

const styles = StyleSheet.create({
  page: { paddingTop: Spacing.extraLarge },
  card: { paddingVertical: Spacing.larger },
});
