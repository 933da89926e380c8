import { StyleSheet, View } from 'react-native';

import { Spacing } from '@/design-system/theme/spacing';

import { WinePlaceholder, type WineFetch } from '../WinePlaceholder';

type WaitingCardProps = WineFetch & {
  /** Of the picture that will stand here. */
  height: number;
  /** In a card that leaves as much room after its content as before it. */
  isCentred?: boolean;
};

/** Fills the card of a wine that isn't known, and keeps its room: nothing below moves when the wine comes. */
export const WaitingCard = ({ height, isCentred, ...fetch }: WaitingCardProps) => (
  <View style={[styles.box, { minHeight: height }, !isCentred && styles.early]}>
    <WinePlaceholder {...fetch} size="line" />
  </View>
);

const styles = StyleSheet.create({
  box: { flex: 1, justifyContent: 'center' },
  // The texts that will stand here leave more room at their end than the card does.
  early: { marginRight: Spacing.smaller },
});
