import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressBar as PaperProgressBar } from 'react-native-paper';

const HEIGHT = 4;
const LABEL = 'progress';

/** In browsers React Native Paper's bar takes all available height, and doesn't report its value. */
export function ProgressBar(props: ComponentProps<typeof PaperProgressBar>) {
  const { height = HEIGHT } = StyleSheet.flatten(props.style) ?? {};
  return (
    <View style={{ height }}>
      <PaperProgressBar accessibilityLabel={LABEL} aria-valuenow={Math.round(100 * (props.progress ?? 0))} {...props} />
    </View>
  );
}
