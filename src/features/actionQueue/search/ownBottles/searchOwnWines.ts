import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { listBottles } from '@/store/collection/model/cellarBottles/listedBottles';
import { searchBottles } from '@/store/collection/model/search/fuzzySearchCellar';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';
import { groupBottles } from '@/store/collection/model/wines/groupBottles';

/** The wines that match the text, or those with the given ids. Sorted by name, newest vintage first. */
export function searchOwnWines(
  bottles: readonly CellarBottle[],
  query: string | { iWines: readonly number[] },
): readonly CollectionWine[] {
  const listed = listBottles(bottles);
  const found =
    typeof query === 'string'
      ? searchBottles(listed, query)
      : listed.filter(({ iWine }) => query.iWines.includes(iWine));
  return groupBottles(found, ['iWine'], [], 'cellar');
}
