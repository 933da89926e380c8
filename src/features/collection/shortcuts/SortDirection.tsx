import { View } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppDispatch } from '@/store/store';
import { setSortDirections } from '@/store/collection/cellarSlice';

import { useScopeSort } from './useScopeSort';

/** The icon of a direction. The icon font names them by how the bars grow, not by the sort order. */
export const SORT_ICONS = { asc: 'SortDescending', desc: 'SortAscending' } as const;

const TOGGLES = [
  { value: 'desc', label: 'sort descending' },
  { value: 'asc', label: 'sort ascending' },
] as const;

export function SortDirection() {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  const dispatch = useAppDispatch();
  const { scope, direction } = useScopeSort();
  return (
    <View style={styles.box}>
      {TOGGLES.map(({ value, label }) => {
        const isSelected = value === direction;
        return (
          <DebouncedPressable
            accessibilityLabel={label}
            accessibilityRole="togglebutton"
            accessibilityState={{ selected: isSelected }}
            key={value}
            onPress={() => {
              if (!isSelected) dispatch(setSortDirections({ [scope]: value }));
            }}
            style={[styles.toggle, isSelected && styles.selected]}
          >
            <QuorvelIcon color={colors.gray[isSelected ? 800 : 400]} name={SORT_ICONS[value]} size={19} />
          </DebouncedPressable>
        );
      })}
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  box: {
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexDirection: 'row',
    overflow: 'hidden',
  },
  toggle: { paddingHorizontal: spacing.baseAndAHalf, paddingVertical: spacing.base },
  selected: { backgroundColor: colors.gray[100] },
}));
