import { View } from 'react-native';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { getPaginationDots } from './getPaginationDots';

type PaginationDotsBarProps = { activeIndex: number; itemsQty?: number };

/** Lies over the lower edge of what it pages through. */
export function PaginationDotsBar({ activeIndex, itemsQty = 0 }: PaginationDotsBarProps) {
  const styles = getStyles(useCustomTheme());
  if (itemsQty < 2) return null;
  return (
    <View pointerEvents="none" style={styles.place}>
      <View style={styles.bar}>
        {getPaginationDots(itemsQty, activeIndex).map(({ isHighlighted, isLarge }, index) => (
          <View key={index} style={styles.cell}>
            <View style={[styles.dot, isLarge && styles.large, isHighlighted && styles.highlighted]} />
          </View>
        ))}
      </View>
    </View>
  );
}

const DOT_ROOM = 15;

const getStyles = themed(({ colors, roundness, spacing }) => ({
  place: { alignItems: 'center', bottom: 10, left: 0, position: 'absolute', right: 0 },
  bar: {
    backgroundColor: `${colors.gray[900]}60`,
    borderRadius: roundness,
    flexDirection: 'row',
    padding: spacing.smaller,
  },
  cell: { alignItems: 'center', justifyContent: 'center', width: DOT_ROOM },
  dot: { backgroundColor: 'grey', borderRadius: 5, height: 2, width: 2 },
  large: { height: 4, width: 4 },
  highlighted: { backgroundColor: 'white' },
}));
