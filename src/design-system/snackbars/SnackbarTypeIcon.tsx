import { StyleSheet } from 'react-native';

import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import type { SnackbarMessage } from '@/store/snackbarSlice';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { useCustomTheme } from '../theme/useCustomTheme';

const ICONS: Partial<Record<SnackbarMessage['type'], string>> = {
  error: 'XCircle',
  warning: 'WarningCircle',
  custom: 'BookMark',
  info: 'Info',
};

type SnackbarTypeIconProps = Pick<SnackbarMessage, 'customIconName' | 'type'> & { onPress: () => void };

/** Tells the kind of message. Pressed, it closes the card. */
export function SnackbarTypeIcon({ type, customIconName, onPress }: SnackbarTypeIconProps) {
  const { colors } = useCustomTheme();
  const name = (type === 'custom' && customIconName) || (ICONS[type] ?? 'CheckCircle');
  return (
    <DebouncedPressable
      accessibilityLabel={ACCESSIBILITY_LABELS.CLOSE}
      hitSlop={8}
      onPress={onPress}
      opacityEffect={false}
      style={styles.icon}
    >
      <QuorvelIcon accessible={false} color={colors.black} name={name} size={20} />
    </DebouncedPressable>
  );
}

const styles = StyleSheet.create({ icon: { marginRight: 12 } });
