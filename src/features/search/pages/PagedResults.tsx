import type { ReactElement } from 'react';
import { ScrollView } from 'react-native';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { HideableView } from '@/design-system/scaffolding/HideableView';
import { softKeyboard } from '@/platform/softKeyboard';
import { SearchLoading } from '@/widgets/search/SearchLoading';
import { CardList } from '@/widgets/search/results/CardList';

import { PageFooter } from './PageFooter';
import type { usePagedSearch } from './usePagedSearch';

type PagedResultsProps<Row> = Omit<ReturnType<typeof usePagedSearch<Row>>, 'setRows'> & {
  getKey: (row: Row) => number;
  renderRow: (row: Row, index: number) => ReactElement;
  /** When nothing was found. */
  empty: ReactElement;
  failure: { title: string; message: string };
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
  const scrolling = { keyboardDismissMode: softKeyboard.dismissMode, keyboardShouldPersistTaps: 'handled' } as const;
  if (isFirstRequestComplete && !rows.length) return <ScrollView {...scrolling}>{empty}</ScrollView>;
  return (
    <>
      {/* It stays where the member has scrolled to until the missing page is there. */}
      <HideableView isHidden={hasFailed}>
        <CardList
          footer={<PageFooter isLoading={isLoading} />}
          getKey={getKey}
          onEndReached={onEndReached}
          renderRow={renderRow}
          rows={rows}
        />
      </HideableView>
      {hasFailed && (
        <ScrollView {...scrolling}>
          <FailedLoad {...failure} onRetry={() => void fetchNextPage()} />
        </ScrollView>
      )}
    </>
  );
}
