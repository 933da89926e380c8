import { compareTexts, prepareTextOrder } from '@/utils/texts/textOrder';

type FilterOptions = { options: string[]; sortFn?: (a: string, b: string) => number; selected?: readonly string[] };

/** Sorts the options in place, the selected ones first, and returns them. */
export function sortFilterOptions({ options, sortFn = compareTexts, selected = [] }: FilterOptions): string[] {
  prepareTextOrder(options);
  const chosen = new Set(selected);
  return options.sort((a, b) => Number(chosen.has(b)) - Number(chosen.has(a)) || sortFn(a, b));
}
