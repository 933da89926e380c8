import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { InertControl } from '@/platform/browser/inertControl';

/** Reserves the space of its children, which are invisible and inert. */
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
