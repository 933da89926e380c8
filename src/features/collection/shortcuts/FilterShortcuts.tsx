import { View } from 'react-native';

import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { AllFiltersChip } from './AllFiltersChip';
import { CollectionViewModeButton } from './CollectionViewModeButton';
import { SortChip } from './SortChip';

export function FilterShortcuts() {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={[styles.row, useColumnInset()]}>
      <View style={styles.chips}>
        <AllFiltersChip />
        <SortChip />
      </View>
      <CollectionViewModeButton style={styles.switch} />
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: {
    alignItems: 'flex-start',
    backgroundColor: colors.surface,
    flexDirection: 'row',
    gap: spacing.base,
    justifyContent: 'space-between',
    paddingVertical: spacing.base,
  },
  chips: { flexDirection: 'row', flexShrink: 1, flexWrap: 'wrap', gap: spacing.base },
  switch: { flexShrink: 1 },
}));
