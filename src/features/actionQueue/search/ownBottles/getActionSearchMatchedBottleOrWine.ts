import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

import { findBottle } from './bottlesOfWine';

type Scan = {
  iBottle?: number;
  filteredWines?: readonly CollectionWine[];
  /** All wines that the barcode may belong to. */
  upcSearchiWines?: readonly number[];
};

/** The wine if the scan matches only one, and the scanned bottle if it is one of that wine's. */
export function getActionSearchMatchedBottleOrWine({ iBottle, filteredWines = [], upcSearchiWines = [] }: Scan) {
  const [wine, ...others] = filteredWines.filter(({ iWine }) => upcSearchiWines.includes(iWine));
  if (!wine || others.length) return { matchediWine: null, matchediBottle: null };
  return { matchediWine: wine.iWine, matchediBottle: findBottle(wine, iBottle) ?? null };
}
