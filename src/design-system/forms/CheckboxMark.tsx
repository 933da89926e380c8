import { View } from 'react-native';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type CheckboxMarkProps = { checked?: boolean; disabled?: boolean; size?: number };

/** Only the box: its parent handles presses. */
export function CheckboxMark({ checked = false, disabled = false, size = 24 }: CheckboxMarkProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View style={[styles.box, { height: size, width: size }, disabled && styles.disabled, checked && styles.checked]}>
      {checked && <QuorvelIcon accessible={false} color={theme.colors.white} name="CheckBold" size={12} />}
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  box: {
    alignItems: 'center',
    borderColor: colors.gray[300],
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    justifyContent: 'center',
  },
  disabled: { backgroundColor: colors.surfaceDisabled },
  checked: { backgroundColor: colors.primary, borderColor: colors.primary },
}));
