import type { ComponentProps } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { QuorvelIconSet } from '../icons/QuorvelIconSet';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { DashboardIconBackground } from './DashboardIconBackground';

const SPACE_AROUND_GLYPH = 16;

type MyCellarIconProps = Omit<ComponentProps<typeof QuorvelIconSet>, 'style'> & {
  solidBackgroundColor?: string;
  /** Shows the blob behind the icon, in this colour. */
  splashBackgroundColor?: string;
  style?: StyleProp<ViewStyle>;
};

/** An icon on a rounded tile or on the blob. Its size is the same on phones and tablets. */
export function MyCellarIcon({
  size = 48,
  color,
  name,
  solidBackgroundColor,
  splashBackgroundColor,
  style,
  ...rest
}: MyCellarIconProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const box = { height: size, width: size };
  return (
    <View style={[styles.box, box, { backgroundColor: solidBackgroundColor }, style]}>
      {splashBackgroundColor ? <DashboardIconBackground color={splashBackgroundColor} style={box} /> : null}
      <QuorvelIconSet
        aria-hidden
        {...rest}
        color={color ?? theme.colors.red[900]}
        name={name}
        size={size - SPACE_AROUND_GLYPH}
        style={styles.glyph}
      />
    </View>
  );
}

const getStyles = themed(({ roundness }) => ({
  box: { alignItems: 'center', borderRadius: roundness, justifyContent: 'center' },
  glyph: { position: 'absolute', zIndex: 99 },
}));
