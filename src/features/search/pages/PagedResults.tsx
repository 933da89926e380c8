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
  empty: ReactElement;
  errorTexts: { title: string; message: string };
};

export function PagedResults<Row>({
  rows,
  requestStatus,
  isFirstRequestComplete,
  fetchNextPage,
  onEndReached,
  getKey,
  renderRow,
  empty,
  errorTexts,
}: PagedResultsProps<Row>) {
  const isLoading = requestStatus === 'loading';
  const hasFailed = requestStatus === 'failed';
  if (isLoading && !isFirstRequestComplete) return <SearchLoading />;
  const scrolling = { keyboardDismissMode: softKeyboard.dismissMode, keyboardShouldPersistTaps: 'handled' } as const;
  if (isFirstRequestComplete && !rows.length) return <ScrollView {...scrolling}>{empty}</ScrollView>;
  return (
    <>
      {/* Only hidden, so that it keeps its scroll position until the missing page has loaded. */}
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
          <FailedLoad {...errorTexts} onRetry={() => void fetchNextPage()} />
        </ScrollView>
      )}
    </>
  );
}
