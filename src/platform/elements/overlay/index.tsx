import { StyleSheet, View } from 'react-native';

import { useBackKey } from '../../backKey/useBackKey';
import type { CoveredPartProps, FocusField, OverlayProps, SetInert } from './types';

/** No-op: only browsers have `inert`, which keeps the Tab key out. */
export const setInert: SetInert = () => {};

export const focusField: FocusField = (field) => field?.focus();

/**
 * Content that is hidden from screen readers while covered or off-screen. Not `collapsable`: otherwise each change of
 * `isCovered` would move the native views in it to another parent, and recreate its screens.
 */
export const CoveredPart = ({ isCovered, style = styles.part, ...rest }: CoveredPartProps) => (
  <View {...rest} aria-hidden={isCovered} collapsable={false} style={style} />
);

/** Wraps a sheet, dialog or other overlay. The back key runs `onLeave`. */
export function Overlay({ isLeaving = false, onLeave, children }: OverlayProps) {
  useBackKey(isLeaving ? undefined : onLeave);
  return children;
}

const styles = StyleSheet.create({ part: { flex: 1 } });
