import { chunk } from 'es-toolkit/array/chunk';
import { useState } from 'react';

export type VintageEntry = {
  Vintage: number;
  iWine?: number;
  /** Takes precedence over `iWine`. */
  Id?: number;
};

export const VINTAGES_PER_ROW = 3;
const VINTAGES_PER_PAGE = 4 * VINTAGES_PER_ROW;

/** Pagination of a wine's vintages. Starts at the page that contains `identifiedVintage`. */
export function useVintagePage(vintages: readonly VintageEntry[], identifiedVintage?: number) {
  const [page, setPage] = useState(0);
  const [contentBefore, setContentBefore] = useState<string>();
  const numberOfPages = Math.ceil(vintages.length / VINTAGES_PER_PAGE);

  // Compared by content, because screens may pass the same vintages in a new array at each render.
  const content = [identifiedVintage, ...vintages.map(({ Vintage }) => Vintage)].join();
  if (content !== contentBefore) {
    setContentBefore(content);
    const place = vintages.findIndex(({ Vintage }) => Vintage === identifiedVintage);
    const pageNow = place < 0 ? page : Math.floor(place / VINTAGES_PER_PAGE);
    setPage(Math.max(0, Math.min(pageNow, numberOfPages - 1)));
  }

  const start = page * VINTAGES_PER_PAGE;
  const shown = vintages.slice(start, start + VINTAGES_PER_PAGE);
  return {
    page,
    setPage,
    numberOfPages,
    rows: chunk(shown, VINTAGES_PER_ROW),
    from: start + 1,
    to: start + shown.length,
  };
}
