import { View } from 'react-native';

import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { useWineIdOfRoute } from '../useWineIdOfRoute';
import { ScopeChips } from './ScopeChips';

export function TastingNotesHeader() {
  const styles = getStyles(useCustomTheme());
  const wineId = useWineIdOfRoute();
  return (
    <View style={styles.bar}>
      <ScopeChips
        emphasizesChoice
        iconSize={16}
        myIcon="User"
        style={[styles.chips, useColumnInset()]}
        wineId={wineId}
      />
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  bar: {
    backgroundColor: colors.white,
    borderBottomColor: colors.border,
    borderBottomWidth: spacing.hairline,
    // Covers the upper edge of the first card.
    marginBottom: -spacing.hairline,
    zIndex: 1,
  },
  chips: { paddingBottom: spacing.baseAndAHalf, paddingTop: spacing.base },
}));
