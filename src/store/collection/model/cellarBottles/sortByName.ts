import { lruMemoize, weakMapMemoize } from '@reduxjs/toolkit';
import { groupBy } from 'es-toolkit/array/groupBy';
import { isEqual } from 'es-toolkit/predicate/isEqual';

import { sortTexts } from '@/utils/texts/textOrder';

import type { CellarBottle } from './cellarBottle';

/** Memoized by the names themselves, which most changes of a bottle leave as they are. Each scope has other names. */
const sortNames = lruMemoize(sortTexts, { equalityCheck: isEqual, maxSize: 5 });

/**
 * Sorts by the wine's name, newest vintage first and non-vintage wines last. Filters, searches and groupings keep this
 * order, so that the cards needn't be sorted by name again.
 */
export const sortByName = weakMapMemoize((bottles: readonly CellarBottle[]): readonly CellarBottle[] => {
  const byName = groupBy(bottles, ({ sortWine = '' }) => sortWine);
  // Different wines may have the same name and vintage: by id, so that the bottles of each stay together.
  const compare = (a: CellarBottle, b: CellarBottle) => b.vintage - a.vintage || a.iWine - b.iWine;
  return sortNames(Object.keys(byName)).flatMap((name) => byName[name]!.sort(compare));
});
