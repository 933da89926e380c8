import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';

import { OrderedRow } from '@/platform/orderedRow';

type RowListProps<Row> = FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> };

/** A long list, of which only the rows in sight are drawn. */
export const RowList = <Row,>(props: RowListProps<Row>) => <FlashList CellRendererComponent={OrderedRow} {...props} />;
