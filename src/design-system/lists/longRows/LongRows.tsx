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

/** To re-render one block, React goes through all its siblings: with groups, those are few. */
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
  // Read as a snapshot, because the compiler would memoize the first result: the estimate.
  const height = useSyncExternalStore(scrollWindow.watch, () => column.getHeight(block, rows));
  // Visible rows render immediately. Those in the overscan are deferred: they must not block scrolling.
  const committedDistance = useDeferredValue(distance);
  const isRendered = distance === 'visible' || committedDistance !== 'far';
  if (!isRendered) return <View style={{ height }} />;
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height: measured } = nativeEvent.layout;
    // Browsers report a height of 0 when the rows are hidden or removed.
    if (measured && column.measure(block, measured)) scrollWindow.reportMove();
  };
  // The key remounts the view, as browsers only measure one that has had `onLayout` from the start.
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
 * The rows of a list inside another scroll view. Virtualized if that view provides a `ScrollWindowContext`;
 * otherwise, all rows render.
 */
export function LongRows<Row>({ rows, estimatedRowHeight, renderRow }: LongRowsProps<Row>) {
  const scrollWindow = use(ScrollWindowContext);
  const [column] = useState(() => createRowColumn(estimatedRowHeight));
  const { rowsPerBlock } = column;
  const container = useRef<View>(null);

  // Any render may have changed the content above.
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
