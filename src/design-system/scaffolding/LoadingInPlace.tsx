import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DrawnControl } from '@/platform/browser/drawnControl';

import { ActivityIndicator } from '../buttons/ActivityIndicator';

/** A spinner in place of the children, which keep their room: nothing below them moves when they appear. */
export const LoadingInPlace = ({ loading, children }: { loading: boolean; children: ReactNode }) =>
  loading ? (
    <View>
      <DrawnControl
        accessibilityElementsHidden
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        style={styles.hidden}
      >
        {children}
      </DrawnControl>
      <ActivityIndicator style={StyleSheet.absoluteFill} />
    </View>
  ) : (
    <View>{children}</View>
  );

const styles = StyleSheet.create({ hidden: { opacity: 0, pointerEvents: 'none' } });
