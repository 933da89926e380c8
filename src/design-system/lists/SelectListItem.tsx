import type { AccessibilityRole } from 'react-native';

import { CheckboxMark } from '../forms/CheckboxMark';
import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { Text, type TextProps } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type SelectListItemProps<Value> = {
  value: Value;
  label: string;
  selected?: boolean;
  onChange?: (value: Value, selected: boolean) => void;
  selectedTextWeight?: TextProps['weight'];
  /** If false, the row only shows its label. */
  selectable?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  accessibilityRole?: AccessibilityRole;
};

/** A row of a multi-select list. */
export function SelectListItem<Value>({
  value,
  label,
  selected = false,
  onChange,
  selectedTextWeight = 'semibold',
  selectable = true,
  accessibilityRole = 'button',
  ...rest
}: SelectListItemProps<Value>) {
  const styles = getStyles(useCustomTheme());
  return (
    <DebouncedPressable
      {...rest}
      accessibilityRole={accessibilityRole}
      accessibilityState={{ selected, disabled: !selectable }}
      disabled={!selectable}
      onPress={() => onChange?.(value, !selected)}
      opacityEffect={false}
      style={styles.row}
    >
      <Text style={styles.label} weight={selected ? selectedTextWeight : 'regular'}>
        {label}
      </Text>
      {selectable && <CheckboxMark checked={selected} />}
    </DebouncedPressable>
  );
}

const getStyles = themed(({ roundness, spacing }) => ({
  row: {
    alignItems: 'center',
    borderRadius: roundness,
    flexDirection: 'row',
    gap: spacing.base,
    marginHorizontal: -spacing.large,
    paddingHorizontal: spacing.large,
    paddingVertical: 14,
  },
  // A long word must not push the checkmark out of the row.
  label: { flex: 1, minWidth: 0 },
}));
