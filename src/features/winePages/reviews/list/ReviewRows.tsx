import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { View } from 'react-native';

import { CardSeparator } from '@/design-system/cards/CardSeparator';
import { RowList } from '@/design-system/lists/RowList';
import { LongRows } from '@/design-system/lists/longRows/LongRows';
import { getIsTabletDevice } from '@/platform/deviceType';
import { useAppSelector } from '@/store/store';
import { selectSortNotesBy } from '@/store/wines/winesSlice';

const ESTIMATED_ROW_HEIGHT = 190;

type ReviewRowsProps<Row> = Pick<
  FlashListProps<Row>,
  'onContentSizeChange' | 'onEndReached' | 'onEndReachedThreshold' | 'onScrollBeginDrag'
> & {
  ref?: Ref<FlashListRef<Row>>;
  rows: readonly Row[];
  getKey: (row: Row) => string;
  renderItem: (row: { item: Row; index: number }) => ReactElement;
  header?: ReactElement | false;
  footer?: ReactElement | false;
  /** `false` within a screen that scrolls as a whole and loads further rows itself. */
  scrolls: boolean;
};

/** Virtualized list of cards. */
export function ReviewRows<Row>({ rows, getKey, renderItem, header, footer, scrolls, ...list }: ReviewRowsProps<Row>) {
  const sortBy = useAppSelector(selectSortNotesBy);
  const top = (
    <>
      {header}
      {getIsTabletDevice() && <CardSeparator />}
    </>
  );
  if (scrolls) {
    return (
      <RowList
        {...list}
        data={rows}
        ItemSeparatorComponent={CardSeparator}
        // Starts at the top after a change of order: otherwise the list would follow the review that was visible.
        key={sortBy}
        keyExtractor={getKey}
        ListFooterComponent={footer || undefined}
        ListHeaderComponent={top}
        renderItem={renderItem}
        showsVerticalScrollIndicator={false}
      />
    );
  }
  return (
    <>
      {top}
      <LongRows
        estimatedRowHeight={ESTIMATED_ROW_HEIGHT}
        renderRow={(item, index) => (
          <View key={getKey(item)}>
            {index > 0 && <CardSeparator />}
            {renderItem({ item, index })}
          </View>
        )}
        rows={rows}
      />
      {footer}
    </>
  );
}
