import { chunk } from 'es-toolkit/array/chunk';
import {
  Fragment,
  use,
  useDeferredValue,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { View, type LayoutChangeEvent } from 'react-native';

import { createRowColumn, type RowColumn } from './rowColumn';
import { ScrollWindowContext, type ScrollWindow } from './scrollWindow';

/** To draw one block anew, React looks at all that stand beside it: at the few of its group, and at the other groups. */
const BLOCKS_PER_GROUP = 16;

type BlockProps = {
  block: number;
  rows: number;
  column: RowColumn;
  scrollWindow: ScrollWindow;
  renderRows: () => ReactNode;
};

function Block({ block, rows, column, scrollWindow, renderRows }: BlockProps) {
  const distance = useSyncExternalStore(scrollWindow.watch, () => {
    const top = column.getTop(block);
    return scrollWindow.getDistance(top, top + column.getHeight(block, rows));
  });
  // Asked for like this, as the compiler would keep the answer of the first drawing: the estimate.
  const height = useSyncExternalStore(scrollWindow.watch, () => column.getHeight(block, rows));
  // What is in sight is drawn at once. Rows beyond the edges must not keep the scrolling waiting.
  const settledDistance = useDeferredValue(distance);
  const isDrawn = distance === 'visible' || settledDistance !== 'far';
  if (!isDrawn) return <View style={{ height }} />;
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height: measured } = nativeEvent.layout;
    // Browsers tell of no height when the rows are hidden or taken away.
    if (measured && column.measure(block, measured)) scrollWindow.noteMove();
  };
  // With a key of its own, as browsers measure a view only if it asked for it from the beginning.
  return (
    <View key="drawn" onLayout={measure}>
      {renderRows()}
    </View>
  );
}

type LongRowsProps<Row> = {
  rows: readonly Row[];
  estimatedRowHeight: number;
  renderRow: (row: Row, index: number) => ReactNode;
};

/**
 * The rows of a list that doesn't scroll by itself. Within a `SheetScrollView` only those near the visible part are
 * drawn, so that a list of a thousand is as quick as one of twenty.
 */
export function LongRows<Row>({ rows, estimatedRowHeight, renderRow }: LongRowsProps<Row>) {
  const scrollWindow = use(ScrollWindowContext);
  const [column] = useState(() => createRowColumn(estimatedRowHeight));
  const { rowsPerBlock } = column;
  const container = useRef<View>(null);

  // What stands above may have changed with any drawing.
  useLayoutEffect(() => {
    const content = scrollWindow?.getContent();
    if (content) container.current?.measureLayout(content, (_, top) => column.moveTo(top));
  });

  if (!scrollWindow) return rows.map(renderRow);
  const renderBlock = (shown: Row[], block: number) => (
    <Block
      key={block}
      block={block}
      column={column}
      renderRows={() => shown.map((row, index) => renderRow(row, block * rowsPerBlock + index))}
      rows={shown.length}
      scrollWindow={scrollWindow}
    />
  );
  return (
    <View ref={container}>
      {chunk(chunk(rows, rowsPerBlock), BLOCKS_PER_GROUP).map((blocks, group) => (
        <Fragment key={group}>
          {blocks.map((shown, index) => renderBlock(shown, group * BLOCKS_PER_GROUP + index))}
        </Fragment>
      ))}
    </View>
  );
}
