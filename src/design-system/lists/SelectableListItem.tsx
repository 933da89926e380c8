import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { testSelectableListItem } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

const messages = defineMessages({ current: { id: 'tAWFhoTw', defaultMessage: '(Current)' } });

export const SELECTABLE_LIST_ITEM_HEIGHT = 48;

const MARK_SIZE = 22;

type SelectableListItemProps = {
  label?: string;
  selected?: boolean;
  onPress?: () => void;
  icon?: string;
  checkIcon?: string;
  renderText?: ReactNode;
  /** Tags the current value, which may differ from the selected one. */
  shouldRenderCurrentTag?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

export function SelectableListItem({
  label,
  selected = false,
  onPress,
  icon,
  checkIcon = 'Check',
  renderText,
  shouldRenderCurrentTag = false,
  testID = testSelectableListItem,
  style,
}: SelectableListItemProps) {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const currentTag = shouldRenderCurrentTag && ` ${formatMessage(messages.current)}`;
  return (
    <DebouncedPressable
      accessibilityState={{ selected }}
      onPress={onPress}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={[styles.row, style]}
      testID={label ? `${testID}-${label}` : testID}
    >
      {icon && <QuorvelIcon accessible={false} color={colors.gray[800]} name={icon} size={16} />}
      {renderText ?? (
        <Text
          color={colors.gray[900]}
          style={styles.label}
          testID={`${testID}-label`}
          weight={selected ? 'bold' : 'regular'}
        >
          {label}
          {currentTag}
        </Text>
      )}
      {selected ? (
        <QuorvelIcon accessible={false} color={colors.primary} name={checkIcon} size={MARK_SIZE} />
      ) : (
        <View style={styles.noMark} />
      )}
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: {
    alignItems: 'center',
    borderBottomColor: colors.outlineVariant,
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: spacing.small,
    justifyContent: 'space-between',
    // Long names and large text need more.
    minHeight: SELECTABLE_LIST_ITEM_HEIGHT,
    paddingVertical: spacing.base,
  },
  pressed: { backgroundColor: colors.gray[200] },
  // Browsers don't shrink a text below its longest word, which would push the checkmark out of the row.
  label: { flex: 1, minWidth: 0 },
  noMark: { width: MARK_SIZE },
}));
