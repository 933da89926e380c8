import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

type HideableViewProps = { isHidden: boolean; children: ReactNode };

/**
 * Fills its frame, or stays behind what shows there in its stead. It keeps its layout meanwhile: without one, lists
 * would lose their place and texts be cut after the first word.
 */
export const HideableView = ({ isHidden, children }: HideableViewProps) => (
  <View aria-hidden={isHidden} style={isHidden ? styles.hidden : styles.shown}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  shown: { flex: 1 },
  hidden: {
    ...StyleSheet.absoluteFill,
    opacity: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
    // Browsers would still let the keyboard in.
    visibility: 'hidden',
  } as ViewStyle,
});
