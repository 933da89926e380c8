import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ON_END_REACHED_THRESHOLD } from '@/constants/interaction';
import { listStyles } from '@/design-system/text/listStyles';
import { SearchLoading } from '@/widgets/search/SearchLoading';

import { FailedSearch, type FailedSearchProps } from './FailedSearch';
import { PageFooter } from './PageFooter';
import type { usePagedSearch } from './usePagedSearch';

const Separator = () => <View style={listStyles.cardListSeparator} />;

type PagedResultsProps<Row> = Omit<ReturnType<typeof usePagedSearch<Row>>, 'setRows'> & {
  getKey: (row: Row) => number;
  renderRow: (row: Row, index: number) => ReactElement;
  /** When nothing was found. */
  empty: ReactElement;
  failure: Pick<FailedSearchProps, 'title' | 'message'>;
};

/** The cards of a tab that finds its results page by page. */
export function PagedResults<Row>({
  rows,
  requestStatus,
  isFirstRequestComplete,
  fetchNextPage,
  onEndReached,
  getKey,
  renderRow,
  empty,
  failure,
}: PagedResultsProps<Row>) {
  const isLoading = requestStatus === 'loading';
  const hasFailed = requestStatus === 'failed';
  if (isLoading && !isFirstRequestComplete) return <SearchLoading />;
  if (isFirstRequestComplete && !rows.length) return <ScrollView keyboardDismissMode="on-drag">{empty}</ScrollView>;
  return (
    <>
      {hasFailed && (
        <ScrollView keyboardDismissMode="on-drag">
          <FailedSearch {...failure} onRetry={() => void fetchNextPage()} />
        </ScrollView>
      )}
      {/* Stays where the member has scrolled to until the missing page is there. */}
      <View style={hasFailed ? styles.hidden : styles.list}>
        <FlashList
          data={rows}
          ItemSeparatorComponent={Separator}
          keyboardDismissMode="on-drag"
          keyExtractor={(row) => String(getKey(row))}
          ListFooterComponent={<PageFooter isLoading={isLoading} />}
          onEndReached={onEndReached}
          onEndReachedThreshold={ON_END_REACHED_THRESHOLD}
          renderItem={({ item, index }) => renderRow(item, index)}
          showsVerticalScrollIndicator={false}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 }, hidden: { display: 'none' } });
