import { useEffect, useEffectEvent } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';

import type { CoveredPartProps, CoveringLayerProps } from './types';

/** Phones have no keyboard focus to give back. */
export const rememberFocus = () => {};

/** The part of the app below a layer; screen readers pass it over meanwhile. */
export const CoveredPart = ({ isCovered, children }: CoveredPartProps) => (
  <View aria-hidden={isCovered} style={styles.part}>
    {children}
  </View>
);

/** Something that lies over the app until the member is done with it. */
export function CoveringLayer({ onLeave, children }: CoveringLayerProps) {
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      leave();
      return true;
    });
    return () => subscription.remove();
  }, []);
  return children;
}

const styles = StyleSheet.create({ part: { flex: 1 } });
