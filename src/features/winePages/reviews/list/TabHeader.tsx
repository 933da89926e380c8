import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppSelector } from '@/store/store';
import { selectNotesLength, selectSortNotesBy } from '@/store/wines/winesSlice';
import { defineMessages } from '@/utils/defineMessages';

import { useWineIdOfRoute } from '../useWineIdOfRoute';
import { ScopeChips } from './ScopeChips';
import { useSortNotesSheet } from './useSortNotesSheet';

const messages = defineMessages({ count: { defaultMessage: '{allReviewsCount} Reviews', id: 'PPgDkTPm' } });

const sortLabels = defineMessages({
  recentFirst: { defaultMessage: 'Sort', id: '25oM9QYc' },
  recentLast: { defaultMessage: 'Sort: Most Recent Last', id: '44mxEvLy' },
  scoreFirst: { defaultMessage: 'Sort: Highest Score First', id: 'M0002xh4' },
  scoreLast: { defaultMessage: 'Sort: Highest Score Last', id: 'y8ql64sG' },
  mostComments: { defaultMessage: 'Sort: Most Comments', id: 'UVDTXiMB' },
  newestComments: { defaultMessage: 'Sort: Newest Comments', id: 'ruDfwony' },
  mostHelpful: { defaultMessage: 'Sort: Most Helpful Reviews', id: 'vxLndIIj' },
  fewestHelpful: { defaultMessage: 'Sort: Fewest Helpful Reviews', id: 'z1g+aNJm' },
});

const SORT_HIT_SLOP = { top: 10, bottom: 10, left: 20, right: 20 };

export function TabHeader() {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const wineId = useWineIdOfRoute();
  const sortBy = useAppSelector(selectSortNotesBy);
  const { allNotes } = useAppSelector((state) => selectNotesLength(state, wineId));
  const { open } = useSortNotesSheet(wineId);
  return (
    <View style={[styles.header, useColumnInset()]}>
      <View style={styles.row}>
        <Text accessibilityRole="header" variant="headlineMedium">
          {formatMessage(messages.count, { allReviewsCount: allNotes })}
        </Text>
        <DebouncedPressable hitSlop={SORT_HIT_SLOP} onPress={open} style={styles.sort} testID="sort-reviews-button">
          <Text style={styles.label} variant="bodySmall" weight="medium">
            {formatMessage(sortLabels[sortBy])}
          </Text>
          <QuorvelIcon name="SortAscending" size={20} />
        </DebouncedPressable>
      </View>
      <ScopeChips iconSize={12} myIcon="UserSquare" wineId={wineId} />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  header: { gap: spacing.large, paddingVertical: spacing.large },
  row: {
    alignItems: 'center',
    columnGap: spacing.large,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: spacing.base,
  },
  sort: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller },
  label: { flexShrink: 1 },
}));
