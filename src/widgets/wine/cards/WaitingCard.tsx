import { StyleSheet, View } from 'react-native';

import { Spacing } from '@/design-system/theme/spacing';

import { WinePlaceholder, type WineFetch } from '../WinePlaceholder';

type WaitingCardProps = WineFetch & {
  /** Height of the picture in the loaded card. */
  height: number;
  /** For cards with equal padding on the left and right. */
  isCentred?: boolean;
};

/** Loading, error and not-found states in a wine's card. Reserves the height, so that nothing below moves later. */
export const WaitingCard = ({ height, isCentred, ...fetch }: WaitingCardProps) => (
  <View style={[styles.box, { minHeight: height }, !isCentred && styles.early]}>
    <WinePlaceholder {...fetch} size="line" />
  </View>
);

const styles = StyleSheet.create({
  box: { flex: 1, justifyContent: 'center' },
  // Centres the placeholder: the card has less padding on the right, where the wine's texts have their own.
  early: { marginRight: Spacing.smaller },
});
