import { FlashList, useFlashListContext, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import type { LayoutChangeEvent, ViewProps } from 'react-native';

import { OrderedRow } from '@/platform/browser/orderedRow';
import { softKeyboard } from '@/platform/softKeyboard';

import { useCommittedValue } from './useCommittedValue';

/** Overscan in points, as on phones. The default for browsers is twice as much, which slows down typed searches. */
const DRAW_DISTANCE = 250;

/** Size of the first batch: fills most screens, instead of rendering and measuring a few rows at a time. */
const FIRST_ROWS = 8;

/** Ignores late sizes of removed rows: FlashList would throw outside of React, which ends the app on phones. */
function ListRow({ onLayout, ...row }: ViewProps & { index: number }) {
  const list = useFlashListContext();
  const reportSize = (event: LayoutChangeEvent) => {
    if (list?.getRef()?.getLayout(row.index)) onLayout?.(event);
  };
  return <OrderedRow {...row} onLayout={reportSize} />;
}

type RowListProps<Row> = FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> };

export function RowList<Row>(props: RowListProps<Row>) {
  const { overrideProps, ...shown } = useCommittedValue(props);
  return (
    <FlashList
      CellRendererComponent={ListRow}
      drawDistance={DRAW_DISTANCE}
      keyboardDismissMode={softKeyboard.dismissMode}
      // Otherwise the first press on a row only closes the keyboard.
      keyboardShouldPersistTaps="handled"
      overrideProps={{ initialDrawBatchSize: FIRST_ROWS, ...overrideProps }}
      {...shown}
    />
  );
}
