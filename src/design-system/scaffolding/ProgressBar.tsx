import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressBar as KitProgressBar } from 'react-native-paper';

const HEIGHT = 4;

/** In browsers the kit's bar takes all the height it can get. */
export function ProgressBar(props: ComponentProps<typeof KitProgressBar>) {
  const { height = HEIGHT } = StyleSheet.flatten(props.style) ?? {};
  return (
    <View style={{ height }}>
      <KitProgressBar {...props} />
    </View>
  );
}
