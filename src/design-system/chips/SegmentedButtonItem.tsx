import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

export type SegmentedButtonItemProps = Pick<
  DebouncedPressableProps,
  'accessibilityHint' | 'accessibilityLabel' | 'onPress'
> & {
  checked?: boolean;
  segment?: 'first' | 'last';
  label?: string;
  icon?: string;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

export function SegmentedButtonItem({
  checked = false,
  segment,
  label,
  icon,
  style,
  labelStyle,
  ...pressableProps
}: SegmentedButtonItemProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View
      style={[
        styles.frame,
        checked && styles.checked,
        segment !== 'first' && styles.squareLeft,
        segment !== 'last' && styles.squareRight,
        style,
      ]}
    >
      <DebouncedPressable
        {...pressableProps}
        accessibilityRole="togglebutton"
        // TalkBack calls a toggle button without `checked` switched off.
        accessibilityState={{ checked, selected: checked }}
        style={styles.pressable}
      >
        <View style={styles.content}>
          {icon && <QuorvelIcon name={icon} size={16} />}
          {label ? (
            <Text numberOfLines={1} style={[styles.label, labelStyle]}>
              {label}
            </Text>
          ) : null}
        </View>
      </DebouncedPressable>
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  frame: { borderColor: colors.gray[200], borderRadius: roundness, borderWidth: spacing.hairline },
  checked: { backgroundColor: colors.gray[100] },
  // Neighbours share one border.
  squareLeft: { borderBottomLeftRadius: 0, borderTopLeftRadius: 0, marginLeft: -spacing.hairline },
  squareRight: { borderBottomRightRadius: 0, borderTopRightRadius: 0 },
  pressable: { flexGrow: 1, justifyContent: 'center' },
  content: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing.smaller,
    justifyContent: 'center',
    paddingHorizontal: 10,
    paddingVertical: 7,
  },
  label: { textAlign: 'center' },
}));
