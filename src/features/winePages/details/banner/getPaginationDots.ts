const MAX_DOTS = 5;

export type PaginationDot = { isLarge: boolean; isHighlighted: boolean };

/** A few dots for any number of pages: small ones at the ends hint at further pages. */
export function getPaginationDots(itemsQty: number, activeIndex: number): PaginationDot[] {
  const count = Math.min(itemsQty, MAX_DOTS);
  const last = count - 1;
  const highlighted = getHighlighted(itemsQty, activeIndex, last);
  return Array.from({ length: count }, (_, index) => ({
    isHighlighted: index === highlighted,
    isLarge: index === last ? index === activeIndex : index > 0 || highlighted === 0,
  }));
}

function getHighlighted(itemsQty: number, activeIndex: number, last: number) {
  if (activeIndex === itemsQty - 1) return last;
  return activeIndex < MAX_DOTS - 2 ? activeIndex : last - 1;
}
