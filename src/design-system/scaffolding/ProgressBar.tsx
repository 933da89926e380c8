import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressBar as KitProgressBar } from 'react-native-paper';

const HEIGHT = 4;
const LABEL = 'progress';

/** In browsers the kit's bar takes all the height it can get, and doesn't say how far it is. */
export function ProgressBar(props: ComponentProps<typeof KitProgressBar>) {
  const { height = HEIGHT } = StyleSheet.flatten(props.style) ?? {};
  return (
    <View style={{ height }}>
      <KitProgressBar accessibilityLabel={LABEL} aria-valuenow={Math.round(100 * (props.progress ?? 0))} {...props} />
    </View>
  );
}
