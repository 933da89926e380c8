import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { InertControl } from '@/platform/browser/inertControl';

/** As much room as the children take, who can't be seen, heard or pressed yet. */
export const ReservedSpace = ({ children }: { children: ReactNode }) => (
  <InertControl
    accessibilityElementsHidden
    aria-hidden
    importantForAccessibility="no-hide-descendants"
    style={styles.hidden}
  >
    {children}
  </InertControl>
);

const styles = StyleSheet.create({ hidden: { opacity: 0, pointerEvents: 'none' } });
