import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ON_END_REACHED_THRESHOLD } from '@/constants/interaction';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { CardSeparator } from '@/design-system/cards/CardSeparator';
import { RowList } from '@/design-system/lists/RowList';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Spacing } from '@/design-system/theme/spacing';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';

import { useScrollToTopOnSearch } from '../useScrollToTopOnSearch';

const Gap = () => <View style={{ height: Spacing.base }} />;

type ContributionListProps<Row> = {
  rows: readonly Row[];
  getKey: (row: Row) => number;
  renderRow: (row: Row, isFirst: boolean) => ReactElement;
  query: string;
  /** Only matters while there are no rows. */
  isLoading: boolean;
  isLoadingNext: boolean;
  /** The next page or a reload has failed. */
  failure?: { message: string; onRetry: () => void };
  onEndReached: () => void;
  emptyState: ReactElement;
  /** The cards have a border and are inset from the screen's edges. */
  isFramed?: boolean;
};

/** A list of one member's reviews or comments. */
export function ContributionList<Row>({
  rows,
  getKey,
  renderRow,
  query,
  isLoading,
  isLoadingNext,
  failure,
  onEndReached,
  emptyState,
  isFramed = false,
}: ContributionListProps<Row>) {
  const styles = getStyles(useCustomTheme());
  const isTabletLandscape = useIsTabletLandscape();
  const { bottom } = useSafeAreaInsets();
  const list = useScrollToTopOnSearch<Row>(query);
  if (isLoading && !rows.length) return <LoadingSpinner />;

  const getFooter = () => {
    if (isLoadingNext) return <ActivityIndicator style={styles.next} />;
    if (!failure) return undefined;
    return (
      <View style={[containerStyles.maxWidthContainer, styles.next, isFramed && styles.framedFailure]}>
        <FailedLoad onRetry={failure.onRetry} size="line" title={failure.message} />
      </View>
    );
  };
  return (
    <RowList
      contentContainerStyle={[
        { paddingBottom: bottom + Spacing.base },
        isFramed && rows.length > 0 && styles.framed,
        isFramed && !isTabletLandscape && containerStyles.horizontalPadding,
      ]}
      data={rows}
      // Without this, a row that moves to the top wouldn't re-render.
      extraData={rows[0] && getKey(rows[0])}
      ItemSeparatorComponent={isFramed ? Gap : CardSeparator}
      keyExtractor={(row) => String(getKey(row))}
      ListEmptyComponent={emptyState}
      ListFooterComponent={getFooter()}
      onEndReached={onEndReached}
      onEndReachedThreshold={ON_END_REACHED_THRESHOLD}
      // The list must not scroll along with a row that moves.
      maintainVisibleContentPosition={{ disabled: true }}
      ref={list}
      renderItem={({ item, index }) => renderRow(item, index === 0)}
      showsVerticalScrollIndicator={false}
    />
  );
}

const getStyles = themed(({ spacing }) => ({
  framed: { paddingTop: spacing.base },
  next: { padding: spacing.large },
  // The list is inset already.
  framedFailure: { paddingHorizontal: 0 },
}));
