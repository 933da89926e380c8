import { StyleSheet, View } from 'react-native';

import { Spacing } from '@/design-system/theme/spacing';

import { WineToCome, type WineFetch } from '../WineToCome';

type WaitingCardProps = WineFetch & {
  /** Of the picture that will stand here. */
  height: number;
};

/** Fills the card of a wine that isn't known, and keeps its room: nothing below moves when the wine comes. */
export const WaitingCard = ({ height, ...fetch }: WaitingCardProps) => (
  <View style={[styles.box, { minHeight: height }]}>
    <WineToCome {...fetch} size="line" />
  </View>
);

const styles = StyleSheet.create({
  // The texts that will stand here leave more room at their end than the card does.
  box: { flex: 1, justifyContent: 'center', marginRight: Spacing.smaller },
});
