import { View } from 'react-native';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { getPaginationDots } from './getPaginationDots';

type PaginationDotsBarProps = { activeIndex: number; itemsQty?: number };

export function PaginationDotsBar({ activeIndex, itemsQty = 0 }: PaginationDotsBarProps) {
  const styles = getStyles(useCustomTheme());
  if (itemsQty < 2) return null;
  const dots = getPaginationDots(itemsQty, activeIndex);
  return (
    <View pointerEvents="none" style={styles.place}>
      <View style={[styles.bar, { width: dots.length * WIDTH_PER_DOT }]}>
        {dots.map(({ isHighlighted, isLarge }, index) => (
          <View key={index} style={[styles.dot, isLarge && styles.large, isHighlighted && styles.highlighted]} />
        ))}
      </View>
    </View>
  );
}

const WIDTH_PER_DOT = 15;

const getStyles = themed(({ colors, roundness, spacing }) => ({
  place: { alignItems: 'center', bottom: 10, left: 0, position: 'absolute', right: 0 },
  bar: {
    alignItems: 'center',
    backgroundColor: `${colors.gray[900]}60`,
    borderRadius: roundness,
    boxSizing: 'content-box',
    flexDirection: 'row',
    justifyContent: 'center',
    padding: spacing.smaller,
  },
  dot: { backgroundColor: 'grey', borderRadius: 5, height: 2, marginHorizontal: spacing.smaller, width: 2 },
  large: { height: 4, width: 4 },
  highlighted: { backgroundColor: 'white' },
}));
