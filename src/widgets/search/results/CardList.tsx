import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef, type ReactElement } from 'react';

import { ON_END_REACHED_THRESHOLD } from '@/constants/interaction';
import { CardSeparator } from '@/design-system/cards/CardSeparator';
import { RowList } from '@/design-system/lists/RowList';
import { getIsTabletDevice } from '@/platform/deviceType';

type CardListProps<Row> = Pick<FlashListProps<Row>, 'contentContainerStyle' | 'onEndReached' | 'testID'> & {
  rows: readonly Row[];
  getKey: (row: Row) => number;
  renderRow: (row: Row, index: number) => ReactElement;
  /** Identifies the requested list. When it changes, the list scrolls to the top. */
  contents?: string;
  header?: ReactElement;
  footer?: ReactElement;
};

export function CardList<Row>({ rows, getKey, renderRow, contents, header, footer, ...rest }: CardListProps<Row>) {
  const list = useRef<FlashListRef<Row>>(null);
  useLayoutEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [contents]);
  return (
    <RowList
      {...rest}
      bounces={false}
      data={rows}
      ItemSeparatorComponent={CardSeparator}
      keyExtractor={(row) => String(getKey(row))}
      ListFooterComponent={footer}
      ListHeaderComponent={
        <>
          {getIsTabletDevice() && <CardSeparator />}
          {header}
        </>
      }
      // Otherwise, a new search would keep a wine in view that the last one has also found.
      maintainVisibleContentPosition={{ disabled: contents !== undefined }}
      onEndReachedThreshold={ON_END_REACHED_THRESHOLD}
      ref={list}
      renderItem={({ item, index }) => renderRow(item, index)}
      showsVerticalScrollIndicator={false}
    />
  );
}
