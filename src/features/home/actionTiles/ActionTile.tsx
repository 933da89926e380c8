import type { StyleProp, ViewStyle } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useDismissableActionModal, type QuickAction } from '@/widgets/quickActions/useDismissableActionModal';

export type ActionTileProps = Omit<QuickAction, 'action'> & {
  /** Name in the icon font. */
  icon: string;
  /** `undefined` for tasks that no dialog explains. */
  action?: QuickAction['action'];
  style?: StyleProp<ViewStyle>;
};

export function ActionTile({ icon, action, style, ...task }: ActionTileProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { onPressAction } = useDismissableActionModal();
  return (
    <DebouncedPressable
      accessibilityLabel={task.title}
      onPress={() => (action ? onPressAction({ ...task, action }) : task.onPress())}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={[styles.tile, style]}
    >
      <QuorvelIcon color={theme.colors.gray[900]} name={icon} size={24} />
      <Text color={theme.colors.gray[900]} style={styles.title} variant="button">
        {task.title}
      </Text>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  tile: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.base,
    minHeight: 48,
    paddingHorizontal: spacing.baseAndAHalf,
    paddingVertical: spacing.base,
  },
  pressed: { backgroundColor: colors.gray[100] },
  title: { flexShrink: 1 },
}));
