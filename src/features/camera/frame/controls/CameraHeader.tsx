import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useLightStatusBar } from '@/navigation/useLightStatusBar';

const MARGIN = 20;

export function CameraHeader({ height, children }: { height: number; children: ReactNode }) {
  const styles = getStyles(useCustomTheme());
  const { top } = useSafeAreaInsets();
  useLightStatusBar();
  return (
    <View style={[styles.bar, { height, paddingTop: Math.max(top, MARGIN) }]}>
      {/* Centres even the absolutely positioned buttons, below the status bar. */}
      <View style={styles.row}>{children}</View>
    </View>
  );
}

const getStyles = themed(({ colors }) => ({
  bar: { backgroundColor: colors.black, zIndex: 10 },
  row: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: MARGIN,
  },
}));
