import { cloneElement, memo, useCallback, useLayoutEffect, useRef, type ReactElement } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import type { FontFace } from '../theme/typography';
import { useCustomTheme } from '../theme/useCustomTheme';

type ChipId = string | number;

export type ChipProps<Id extends ChipId = ChipId> = Omit<
  DebouncedPressableProps,
  'id' | 'onPress' | 'style' | 'children'
> & {
  id: Id;
  onPress?: (id: Id) => void;
  selected?: boolean;
  disabled?: boolean;
  label?: string;
  /** The chip sets its colour. */
  icon?: ReactElement<{ color?: string }>;
  /** Shown in a badge unless it is 0. */
  count?: number;
  fontWeight?: FontFace;
  style?: StyleProp<ViewStyle>;
  badgeStyles?: StyleProp<TextStyle>;
};

function ChipFace({
  id,
  onPress,
  selected,
  disabled = false,
  label,
  icon,
  count,
  fontWeight = 'semibold',
  style,
  badgeStyles,
  testID,
  ...rest
}: ChipProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <DebouncedPressable
      accessibilityRole="button"
      accessibilityState={{ selected: !!selected, disabled }}
      disabled={disabled}
      onPress={() => onPress?.(id)}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={[styles.frame, selected && styles.selected, disabled && styles.disabled, style]}
      testID={testID}
      {...rest}
    >
      <View style={styles.content}>
        {icon && cloneElement(icon, { color: theme.colors.gray[800] })}
        {label ? (
          <Text variant="bodySmall" weight={fontWeight}>
            {label}
          </Text>
        ) : null}
        {count ? (
          <Text
            allowFontScaling={false}
            numberOfLines={1}
            style={[styles.badge, badgeStyles]}
            testID={testID}
            variant="bodyXS"
            weight="medium"
          >
            {count}
          </Text>
        ) : null}
      </View>
    </DebouncedPressable>
  );
}

/**
 * Keeps long rows of years fast: chips whose `id` is their `label` re-render only when `selected` or that label
 * changes. Updates of their other props are ignored, except `onPress`.
 */
const isSameFace = (before: ChipProps, after: ChipProps) =>
  before.selected === after.selected && before.label === after.label && before.label === after.id;

const MemoizedFace = memo(ChipFace, isSameFace);

export function Chip<Id extends ChipId>({ onPress, ...rest }: ChipProps<Id>) {
  // A chip that doesn't re-render still has to call the latest handler.
  const newest = useRef(onPress);
  useLayoutEffect(() => {
    newest.current = onPress;
  });
  const press = useCallback((id: ChipId) => newest.current?.(id as Id), []);

  return <MemoizedFace {...rest} onPress={press} />;
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  frame: {
    backgroundColor: colors.white,
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 7,
  },
  selected: { borderColor: colors.gray[800] },
  disabled: { backgroundColor: colors.disabled },
  pressed: { backgroundColor: colors.gray[100] },
  content: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  badge: {
    backgroundColor: colors.gray[900],
    borderRadius: 8,
    color: colors.onError,
    height: 16,
    lineHeight: 16,
    minWidth: 16,
    overflow: 'hidden',
    paddingHorizontal: 2,
    textAlign: 'center',
  },
}));
