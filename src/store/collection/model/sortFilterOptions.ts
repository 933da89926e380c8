import { partition } from 'es-toolkit/array/partition';

import { sortTexts } from '@/utils/texts/textOrder';

type FilterOptions = {
  options: readonly string[];
  sortFn?: (a: string, b: string) => number;
  selected?: readonly string[];
};

/** Returns the sorted options, the selected ones first. */
export function sortFilterOptions({ options, sortFn, selected = [] }: FilterOptions): string[] {
  const sorted = sortFn ? [...options].sort(sortFn) : sortTexts(options);
  return partition(sorted, (option) => selected.includes(option)).flat();
}
