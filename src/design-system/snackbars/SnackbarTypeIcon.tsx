import { StyleSheet } from 'react-native';

import type { SnackbarMessage } from '@/store/messages/snackbarSlice';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { useCustomTheme } from '../theme/useCustomTheme';

const ICONS: Partial<Record<SnackbarMessage['type'], string>> = {
  error: 'XCircle',
  warning: 'WarningCircle',
  custom: 'BookMark',
  info: 'Info',
};

type SnackbarTypeIconProps = Pick<SnackbarMessage, 'action1' | 'customIconName' | 'type'> & { onPress: () => void };

/** Shows the type of message. Pressing it runs the first action, if any, and closes the card. */
export function SnackbarTypeIcon({ type, customIconName, action1, onPress }: SnackbarTypeIconProps) {
  const { colors } = useCustomTheme();
  const accessibilityLabel = action1?.text || action1?.name || 'dismiss message';
  const name = (type === 'custom' && customIconName) || (ICONS[type] ?? 'CheckCircle');
  return (
    <DebouncedPressable
      accessibilityLabel={accessibilityLabel}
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
