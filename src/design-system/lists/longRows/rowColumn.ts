/** At most: low enough to be drawn while the member scrolls, high enough for thousands of rows to make few blocks. */
const BLOCK_HEIGHT = 384;

/** Where the blocks of a column of rows lie: as measured, or as estimated while a block has never been drawn. */
export function createRowColumn(estimatedRowHeight: number) {
  const rowsPerBlock = Math.max(1, Math.floor(BLOCK_HEIGHT / estimatedRowHeight));
  const heights: (number | undefined)[] = [];
  let offset = 0;
  const getHeight = (block: number, rows: number) => heights[block] ?? rows * estimatedRowHeight;

  return {
    rowsPerBlock,
    /** The column's own distance from the top of the scrolled content. */
    moveTo(top: number) {
      offset = top;
    },
    /** True when all blocks below have moved. */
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
