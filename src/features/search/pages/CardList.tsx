import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useRef, type ReactElement } from 'react';
import { View } from 'react-native';

import { ON_END_REACHED_THRESHOLD } from '@/constants/interaction';
import { listStyles } from '@/design-system/text/listStyles';
import { getIsTabletDevice } from '@/platform/deviceType';

const Separator = () => <View style={listStyles.cardListSeparator} />;

type CardListProps<Row> = Pick<FlashListProps<Row>, 'contentContainerStyle'> & {
  rows: readonly Row[];
  getKey: (row: Row) => number;
  renderRow: (row: Row, index: number) => ReactElement;
  header?: ReactElement;
  footer: ReactElement;
  onEndReached?: () => void;
};

/** What was found, in cards below each other. */
export function CardList<Row>({ rows, getKey, renderRow, header, footer, onEndReached, ...list }: CardListProps<Row>) {
  const ref = useRef<FlashListRef<Row>>(null);

  const reachEnd = () => {
    // In a hidden tab the list has no height, and would ask for one page after the other.
    if (ref.current?.getWindowSize().height) onEndReached?.();
  };

  return (
    <FlashList
      {...list}
      bounces={false}
      data={rows}
      ItemSeparatorComponent={Separator}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      keyExtractor={(row) => String(getKey(row))}
      ListFooterComponent={footer}
      ListHeaderComponent={
        <>
          {getIsTabletDevice() && <Separator />}
          {header}
        </>
      }
      onEndReached={reachEnd}
      onEndReachedThreshold={ON_END_REACHED_THRESHOLD}
      ref={ref}
      renderItem={({ item, index }) => renderRow(item, index)}
      showsVerticalScrollIndicator={false}
    />
  );
}
