import { View } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

export function FramedIcon({ name, isLarge = false }: { name: string; isLarge?: boolean }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View style={[styles.frame, isLarge && styles.large]}>
      <QuorvelIcon
        color={isLarge ? theme.colors.rose[500] : theme.colors.gray[700]}
        name={name}
        size={isLarge ? 24 : 20}
      />
    </View>
  );
}

const SIDE = 40;
const LARGE_SIDE = 48;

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
  large: { borderRadius: 12, height: LARGE_SIDE, width: LARGE_SIDE },
}));
