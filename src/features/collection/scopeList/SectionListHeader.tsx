import { View } from 'react-native';

import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppSelector } from '@/store/store';
import { selectScope } from '@/store/collection/cellarSelectors';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';
import { countBottles, countWines, sumScopePrice, sumScopeValue } from '@/store/collection/model/wines/countWines';
import { CellarCount } from '@/widgets/collection/CellarCount';
import { CellarValue } from '@/widgets/collection/CellarValue';

export function SectionListHeader({ bottles }: { bottles: readonly CollectionWine[] }) {
  const styles = getStyles(useCustomTheme());
  const scope = useAppSelector(selectScope);
  return (
    <View style={[styles.row, useColumnInset()]}>
      <CellarCount bottleCount={countBottles(bottles, scope)} style={styles.count} wineCount={countWines(bottles)} />
      <CellarValue style={styles.value} price={sumScopePrice(bottles, scope)} value={sumScopeValue(bottles, scope)} />
    </View>
  );
}

const HIT_SLOP = 20;

const getStyles = themed(({ colors, spacing }) => ({
  row: {
    // On phones, centring the items of a wrapping row ignores the margin of the value.
    alignItems: 'flex-start',
    backgroundColor: colors.surface,
    borderBottomColor: colors.border,
    borderBottomWidth: spacing.hairline,
    columnGap: spacing.base,
    flexDirection: 'row',
    // With large text, the value wraps below the count.
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    paddingBottom: spacing.base,
  },
  count: { flexShrink: 1 },
  // Extends the touch target down over the list: upwards, it would cover the filters.
  value: { marginBottom: -HIT_SLOP, paddingBottom: HIT_SLOP },
}));
