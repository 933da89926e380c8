import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

import { findBottle } from './bottlesOfWine';

type Scan = {
  /** The bottle that was scanned. */
  iBottle?: number;
  filteredWines?: readonly CollectionWine[];
  /** All wines that the code may stand for. */
  upcSearchiWines?: readonly number[];
};

/** The wine that a scan leaves no doubt about, and the scanned bottle when it is one of that wine's. */
export function getActionSearchMatchedBottleOrWine({ iBottle, filteredWines = [], upcSearchiWines = [] }: Scan) {
  const [wine, ...others] = filteredWines.filter(({ iWine }) => upcSearchiWines.includes(iWine));
  if (!wine || others.length) return { matchediWine: null, matchediBottle: null };
  return { matchediWine: wine.iWine, matchediBottle: findBottle(wine, iBottle) ?? null };
}
