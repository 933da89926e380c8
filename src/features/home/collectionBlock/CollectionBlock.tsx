import { useWindowDimensions, View } from 'react-native';
import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { MAX_FONT_SCALE } from '@/design-system/text/layout';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import {
  allScopeSummariesSelector,
  selectBottlesStatus,
  selectCellarSummary,
  selectPendingSummary,
} from '@/store/collection/cellarSelectors';
import { setScope } from '@/store/collection/cellarSlice';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { CellarCount } from '@/widgets/collection/CellarCount';
import { CellarValue } from '@/widgets/collection/CellarValue';
import { CollectionUnavailable } from '@/widgets/collection/CollectionUnavailable';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { TileRow } from '../TileRow';
import { CollectionTile } from './CollectionTile';
import { useIsCollectionLoading } from './useIsCollectionLoading';

const messages = defineMessages({
  collection: { defaultMessage: 'Collection', id: 'phAZoj/l' },
  cellar: { defaultMessage: 'In Cellar', id: 'g9nTE0Aw' },
  pending: { defaultMessage: 'Pending', id: 'eKEL/gUq' },
  consumed: { defaultMessage: 'Consumed', id: 'hXTHFlcq' },
  purchased: { defaultMessage: 'Purchased', id: 'QsDWerDp' },
  drinkability: { defaultMessage: 'Ready to Drink', id: 'w5lgaCIr' },
});

const SPINNER_SIZE = 14;

export function CollectionBlock() {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const { fontScale } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const summaries = useAppSelector(allScopeSummariesSelector);
  const cellar = useAppSelector(selectCellarSummary);
  const pending = useAppSelector(selectPendingSummary);
  const status = useAppSelector(selectBottlesStatus);
  const isLoading = useIsCollectionLoading();

  const tiles: { scope: CollectionScope; count: number }[] = [
    { scope: 'cellar', count: cellar.Bottles + pending.Bottles },
    { scope: 'pending', count: pending.Bottles },
    { scope: 'consumed', count: summaries.consumed.Bottles },
    { scope: 'purchased', count: summaries.purchased.Bottles },
    { scope: 'drinkability', count: summaries.drinkability.Bottles },
  ];

  const openScope = (scope: CollectionScope) => {
    dispatch(setScope(scope));
    openRoute(ROUTES.CELLAR_SCOPE, { scope, previousScreen: ROUTES.HOME });
  };

  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <Text accessibilityRole="header" variant="headlineMedium">
          {formatMessage(messages.collection)}
        </Text>
        {isLoading && <ActivityIndicator size={SPINNER_SIZE * Math.min(fontScale, MAX_FONT_SCALE)} />}
      </View>
      {status === 'failed' ? (
        <CollectionUnavailable />
      ) : (
        <View style={styles.totals}>
          <CellarCount
            bottleCount={cellar.Bottles + pending.Bottles}
            style={styles.count}
            wineCount={cellar.Wines + pending.Wines}
          />
          <CellarValue price={cellar.Price + pending.Price} style={styles.value} value={cellar.Value + pending.Value} />
        </View>
      )}
      <TileRow
        data={tiles}
        keyExtractor={({ scope }) => scope}
        renderItem={({ index, item: { scope, count } }) => {
          const title = formatMessage(messages[scope]);
          const accessibilityLabel = `link ${index + 1} of ${tiles.length} to ${title}`;
          return (
            <CollectionTile
              accessibilityLabel={accessibilityLabel}
              count={status === 'succeeded' ? count : undefined}
              onPress={() => openScope(scope)}
              title={title}
            />
          );
        }}
      />
    </View>
  );
}

const HIT_SLOP = 12;

const getStyles = themed(({ spacing }) => ({
  block: { gap: spacing.base },
  heading: { alignItems: 'center', flexDirection: 'row', gap: spacing.base },
  // With large text the value wraps below the count.
  totals: {
    // Not `center`: in rows that wrap, phones would then ignore the value's negative margin.
    alignItems: 'flex-end',
    columnGap: spacing.base,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
  },
  count: { flexShrink: 1 },
  // Extends the touch target upwards, because the tiles below need their own.
  value: { marginTop: -HIT_SLOP, paddingTop: HIT_SLOP },
}));
