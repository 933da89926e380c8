import type { ComponentProps, ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Badge } from '../avatars/Badge';
import { Checkbox, type CheckboxProps } from '../forms/Checkbox';
import { QuorvelIcon } from '../icons/QuorvelIcon';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { ListItemText } from './ListItemText';

type SlotProps = {
  checkbox?: CheckboxProps;
  icon?: string;
  badge?: string;
  value?: string;
  caret?: boolean;
  text?: ComponentProps<typeof ListItemText>;
};

/** Renders the first of its props that is set. */
function Item({ checkbox, icon, badge, value, caret, text }: SlotProps) {
  if (checkbox) return <Checkbox {...checkbox} size={20} />;
  if (icon) return <QuorvelIcon name={icon} size={24} />;
  if (badge) return <Badge>{badge}</Badge>;
  if (value) return <Text>{value}</Text>;
  if (caret) return <QuorvelIcon name="CaretRight" />;
  if (text) return <ListItemText {...text} />;
  return null;
}

type ListItemProps = {
  type?: 'compact' | 'expanded';
  divider?: boolean;
  /** Usually `ListItem.Item`s, as are those of `right`. */
  left?: readonly ReactNode[];
  right?: readonly ReactNode[];
  containerStyle?: StyleProp<ViewStyle>;
};

export function ListItem({ type = 'compact', divider = false, left = [], right = [], containerStyle }: ListItemProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={[styles.row, type !== 'compact' && styles.expanded, divider && styles.divider, containerStyle]}>
      <View style={[styles.group, styles.left]}>
        {left.map((slot, index) => (
          <View key={index} style={[styles.slot, index < left.length - 1 && styles.slotBefore]}>
            {slot}
          </View>
        ))}
      </View>
      <View style={[styles.group, styles.right]}>
        {right.map((slot, index) => (
          <View key={index} style={styles.slotAfter}>
            {slot}
          </View>
        ))}
      </View>
    </View>
  );
}

ListItem.Item = Item;

const getStyles = themed(({ colors, spacing }) => ({
  row: {
    alignItems: 'center',
    alignSelf: 'stretch',
    backgroundColor: colors.background,
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.base,
  },
  expanded: { paddingVertical: spacing.large },
  divider: { borderBottomColor: colors.border, borderBottomWidth: spacing.hairline },
  group: { alignItems: 'center', flexDirection: 'row' },
  left: { flexShrink: 1, justifyContent: 'flex-start' },
  right: { justifyContent: 'flex-end' },
  slot: { flexShrink: 1 },
  slotBefore: { marginRight: spacing.base },
  slotAfter: { marginLeft: spacing.base },
}));
