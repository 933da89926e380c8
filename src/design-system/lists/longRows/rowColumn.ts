/** Maximum: low enough to render a block while scrolling, high enough to split thousands of rows into few blocks. */
const BLOCK_HEIGHT = 384;

/** Positions of the blocks in a column of rows: measured, or estimated until a block has been rendered. */
export function createRowColumn(estimatedRowHeight: number) {
  const rowsPerBlock = Math.max(1, Math.floor(BLOCK_HEIGHT / estimatedRowHeight));
  const heights: (number | undefined)[] = [];
  let offset = 0;
  const getHeight = (block: number, rows: number) => heights[block] ?? rows * estimatedRowHeight;

  return {
    rowsPerBlock,
    /** Sets the column's distance from the top of the scrolled content. */
    moveTo(top: number) {
      offset = top;
    },
    /** Returns whether the height has changed, which moves all blocks below. */
    measure(block: number, height: number) {
      const hasChanged = heights[block] !== height;
      heights[block] = height;
      return hasChanged;
    },
    getHeight,
    getTop(block: number) {
      let top = offset;
      for (let above = 0; above < block; above += 1) top += getHeight(above, rowsPerBlock);
      return top;
    },
  };
}

export type RowColumn = ReturnType<typeof createRowColumn>;
