import { View } from 'react-native';

import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { scaleIconSize } from '@/design-system/icons/iconSizes';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

const TAKE_PICTURE_LABEL = 'take picture';

type CameraCaptureCircleProps = { onPress?: () => void; disabled?: boolean };

/** The shutter button. */
export function CameraCaptureCircle({ onPress, disabled }: CameraCaptureCircleProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={[styles.disc, disabled && styles.disabled]}>
      <DebouncedPressable
        accessibilityLabel={TAKE_PICTURE_LABEL}
        accessibilityState={{ disabled }}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => [styles.ring, pressed && styles.pressed]}
      />
    </View>
  );
}

const getStyles = themed(({ colors }) => ({
  disc: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderRadius: MAX_BORDER_RADIUS,
    height: scaleIconSize(80),
    justifyContent: 'center',
    width: scaleIconSize(80),
  },
  disabled: { opacity: 0.25 },
  ring: {
    borderColor: `${colors.black}cc`,
    borderRadius: MAX_BORDER_RADIUS,
    borderWidth: 4,
    height: scaleIconSize(72),
    width: scaleIconSize(72),
  },
  pressed: { borderWidth: 6 },
}));
