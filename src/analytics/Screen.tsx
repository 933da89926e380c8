import { useIsFocused } from 'expo-router';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ScreenView, useTrackScreenView } from './useTrackScreenView';

/** Wraps a screen that reports its own views, once each time it gains focus. */
export function Screen({ route, analyticsMeta, children }: ScreenView & { children: ReactNode }) {
  // Every report has the properties of the first render.
  const [view] = useState({ route, analyticsMeta });
  const { trackViewScreenEvent } = useTrackScreenView();
  const isFocused = useIsFocused();
  const report = useEffectEvent(() => trackViewScreenEvent(view));

  useEffect(() => {
    if (isFocused) report();
  }, [isFocused]);

  return (
    <View style={styles.screen} testID={route}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
