import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { sortByName } from '@/store/collection/model/cellarBottles/sortByName';
import { fuzzySearchCellar } from '@/store/collection/model/search/fuzzySearchCellar';
import { aggregateBottles } from '@/store/collection/model/wines/aggregateBottles';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

/** The wines that match the text, or those with the given ids. Sorted by name, newest vintage first. */
export function searchOwnWines(
  bottles: readonly CellarBottle[],
  query: string | { iWines: readonly number[] },
): readonly CollectionWine[] {
  const sorted = sortByName(bottles);
  const found =
    typeof query === 'string'
      ? fuzzySearchCellar(sorted, query)
      : sorted.filter(({ iWine }) => query.iWines.includes(iWine));
  return aggregateBottles(found, ['iWine'], [], 'cellar');
}
