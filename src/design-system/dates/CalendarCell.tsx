import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type CalendarCellProps = {
  text: string;
  accessibilityLabel?: string;
  columns: 3 | 7;
  isSelected: boolean;
  isToday?: boolean;
  isDisabled: boolean;
  onPress: () => void;
  testID: string;
};

/** Slightly less than its share: on some phones the seventh cell would otherwise wrap, because of rounding. */
export const getColumnWidth = (columns: number) => `${99.9 / columns}%` as const;

export function CalendarCell({
  text,
  accessibilityLabel,
  columns,
  isSelected,
  isToday = false,
  isDisabled,
  onPress,
  testID,
}: CalendarCellProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { gray, onPrimary } = theme.colors;
  const color = isDisabled ? gray[400] : gray[800];

  const size = { height: columns === 7 ? CELL_HEIGHT : LARGE_CELL_HEIGHT, width: getColumnWidth(columns) };

  return (
    <DebouncedPressable
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled: isDisabled, selected: isSelected }}
      disabled={isDisabled}
      onPress={onPress}
      opacityEffect={false}
      pressedStyle={!isSelected && styles.pressed}
      style={[styles.cell, size, isToday && styles.today, isSelected && styles.selected]}
      testID={testID}
    >
      <Text
        color={isSelected ? onPrimary : color}
        maxFontSizeMultiplier={1}
        variant={isSelected ? 'titleSmall' : 'bodyMedium'}
      >
        {text}
      </Text>
    </DebouncedPressable>
  );
}

/** For months and years: they are fewer and may be larger. */
const LARGE_CELL_HEIGHT = 64;
export const CELL_HEIGHT = 44;

const getStyles = themed(({ colors, roundness }) => ({
  cell: { alignItems: 'center', borderRadius: roundness, justifyContent: 'center' },
  pressed: { backgroundColor: colors.gray[200] },
  today: { backgroundColor: colors.gray[100] },
  selected: { backgroundColor: colors.primary },
}));
