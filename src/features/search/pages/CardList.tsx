import { FlashList, type FlashListProps } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { View } from 'react-native';

import { ON_END_REACHED_THRESHOLD } from '@/constants/interaction';
import { listStyles } from '@/design-system/text/listStyles';
import { getIsTabletDevice } from '@/platform/deviceType';

const Separator = () => <View style={listStyles.cardListSeparator} />;

type CardListProps<Row> = Pick<FlashListProps<Row>, 'contentContainerStyle' | 'onEndReached'> & {
  rows: readonly Row[];
  getKey: (row: Row) => number;
  renderRow: (row: Row, index: number) => ReactElement;
  header?: ReactElement;
  footer: ReactElement;
};

/** What was found, in cards below each other. */
export const CardList = <Row,>({ rows, getKey, renderRow, header, footer, ...list }: CardListProps<Row>) => (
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
    onEndReachedThreshold={ON_END_REACHED_THRESHOLD}
    renderItem={({ item, index }) => renderRow(item, index)}
    showsVerticalScrollIndicator={false}
  />
);
