import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { DrawnControl } from '@/platform/browser/drawnControl';

/** As much room as the children take, who can't be seen, heard or pressed yet. */
export const RoomFor = ({ children }: { children: ReactNode }) => (
  <DrawnControl
    accessibilityElementsHidden
    aria-hidden
    importantForAccessibility="no-hide-descendants"
    style={styles.hidden}
  >
    {children}
  </DrawnControl>
);

const styles = StyleSheet.create({ hidden: { opacity: 0, pointerEvents: 'none' } });
