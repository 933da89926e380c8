import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

type HideableViewProps = { isHidden: boolean; children: ReactNode };

/**
 * Fills its parent. While hidden, it takes no space but keeps its layout: otherwise lists would lose their scroll
 * position, and texts would be truncated after the first word. Not `collapsable`, so that its native views keep their
 * parent.
 */
export const HideableView = ({ isHidden, children }: HideableViewProps) => (
  <View aria-hidden={isHidden} collapsable={false} style={isHidden ? styles.hidden : styles.shown}>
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
    // Otherwise browsers would still let the keyboard focus in.
    visibility: 'hidden',
  } as ViewStyle,
});
