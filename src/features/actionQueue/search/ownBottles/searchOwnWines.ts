import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { listBottles, type ListedBottle } from '@/store/collection/model/cellarBottles/listedBottles';
import { memoizePerList } from '@/store/collection/model/memoizePerList';
import { getSearchFields, searchWineGroups } from '@/store/collection/model/search/fuzzySearchCellar';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';
import { groupBottles } from '@/store/collection/model/wines/groupBottles';
import type { KeyField } from '@/store/collection/model/wines/groupingKeys';

const SCOPE = 'cellar';
const KEYS: readonly KeyField[] = ['iWine'];

const groupByWine = memoizePerList((bottles: readonly ListedBottle[]) => groupBottles(bottles, KEYS, [], SCOPE));

/** The wines that match the text, or those with the given ids. Sorted by name, newest vintage first. */
export function searchOwnWines(
  bottles: readonly CellarBottle[],
  query: string | { iWines: readonly number[] },
): readonly CollectionWine[] {
  const groups = groupByWine(listBottles(bottles));
  if (typeof query === 'string') return searchWineGroups(groups, query, getSearchFields(SCOPE));
  const iWines = new Set(query.iWines);
  return groups.filter(({ iWine }) => iWines.has(iWine));
}
