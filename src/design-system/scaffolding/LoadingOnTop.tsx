import { StyleSheet } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { Spacing } from '../theme/spacing';

type LoadingOnTopProps = {
  /** Of what is on its way: a whole page, or a card and what else lies among content. */
  size?: 'page' | 'card';
  isOnBlack?: boolean;
};

/** Turns where the content will stand. */
export const LoadingOnTop = ({ size = 'page', isOnBlack }: LoadingOnTopProps) => (
  <ActivityIndicator isOnBlack={isOnBlack} size={size === 'page' ? 'large' : 'small'} style={styles[size]} />
);

const styles = StyleSheet.create({
  page: { paddingTop: Spacing.extraLarge },
  card: { paddingVertical: Spacing.larger },
});
