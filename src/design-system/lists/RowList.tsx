import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useState, type Ref } from 'react';

import { OrderedRow } from '@/platform/browser/orderedRow';
import { softKeyboard } from '@/platform/softKeyboard';
import { afterFrame } from '@/utils/afterFrame';

import { useCommittedValue } from './useCommittedValue';

/** How many points beyond the visible part of the list rows are drawn, so that none is missing while it scrolls. */
const DRAW_DISTANCE = 250;

/** At first the list draws rows by the handful, measures them and goes on: these fill most screens at once. */
const FIRST_ROWS = 8;

type RowListProps<Row> = FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> };

/** A long list, of which only the rows in sight are drawn. */
export function RowList<Row>(props: RowListProps<Row>) {
  const { overrideProps, ...shown } = useCommittedValue(props);
  // The rows in sight show before the first ones beyond them are drawn.
  const [drawDistance, setDrawDistance] = useState(0);
  return (
    <FlashList
      CellRendererComponent={OrderedRow}
      drawDistance={drawDistance}
      keyboardDismissMode={softKeyboard.dismissMode}
      // Else the first press on a row only closes the keyboard.
      keyboardShouldPersistTaps="handled"
      onLoad={() => void afterFrame(() => setDrawDistance(DRAW_DISTANCE))}
      overrideProps={{ initialDrawBatchSize: FIRST_ROWS, ...overrideProps }}
      {...shown}
    />
  );
}
