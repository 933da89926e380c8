import { useIsFocused } from 'expo-router';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ScreenView, useTrackScreenView } from './useTrackScreenView';

/** The frame of a screen that reports its own views: once each time it comes to the front. */
export function Screen({ route, analyticsMeta, children }: ScreenView & { children: ReactNode }) {
  // What the screen knew when it opened goes into every report.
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
