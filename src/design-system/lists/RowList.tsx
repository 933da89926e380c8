import { FlashList, useFlashListContext, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useState, type Ref } from 'react';
import type { LayoutChangeEvent, ViewProps } from 'react-native';

import { OrderedRow } from '@/platform/browser/orderedRow';
import { softKeyboard } from '@/platform/softKeyboard';
import { afterFrame } from '@/utils/afterFrame';

import { useCommittedValue } from './useCommittedValue';

/** Overscan in points, so that no row is missing while the list scrolls. */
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
  // The visible rows show before the overscan is rendered.
  const [drawDistance, setDrawDistance] = useState(0);
  return (
    <FlashList
      CellRendererComponent={ListRow}
      drawDistance={drawDistance}
      keyboardDismissMode={softKeyboard.dismissMode}
      // Otherwise the first press on a row only closes the keyboard.
      keyboardShouldPersistTaps="handled"
      onLoad={() => void afterFrame(() => setDrawDistance(DRAW_DISTANCE))}
      overrideProps={{ initialDrawBatchSize: FIRST_ROWS, ...overrideProps }}
      {...shown}
    />
  );
}
