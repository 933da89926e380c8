import { View } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

/** The glyph in its small square that opens a fact. */
export function FramedIcon({ name }: { name: string }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View style={styles.frame}>
      <QuorvelIcon color={theme.colors.gray[700]} name={name} size={20} />
    </View>
  );
}

const SIDE = 40;

const getStyles = themed(({ colors, roundness, spacing }) => ({
  frame: {
    alignItems: 'center',
    backgroundColor: colors.gray[50],
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    height: SIDE,
    justifyContent: 'center',
    width: SIDE,
  },
}));
