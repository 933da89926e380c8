import { StyleSheet, View } from 'react-native';

import { useBackKey } from '../../backKey/useBackKey';
import type { CoveredPartProps, CoveringLayerProps, SetInert } from './types';

/** Phones have no keyboard that could still get there. */
export const setInert: SetInert = () => {};

/** A part of the app below a layer or out of sight; screen readers pass it over meanwhile. */
export const CoveredPart = ({ isCovered, style = styles.part, ...rest }: CoveredPartProps) => (
  <View {...rest} aria-hidden={isCovered} style={style} />
);

/** Something that lies over the app until the member is done with it. */
export function CoveringLayer({ onLeave, children }: CoveringLayerProps) {
  useBackKey(onLeave);
  return children;
}

const styles = StyleSheet.create({ part: { flex: 1 } });
