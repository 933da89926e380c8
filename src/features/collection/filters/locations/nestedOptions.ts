import { LOCATION_BIN_DELIMITER, NO_BIN_LABEL } from '@/constants/locations';
import { fuseFlexibleSearch } from '@/design-system/lists/filterable/fuseFlexibleSearch';
import { compareTexts } from '@/utils/texts/textOrder';
import { toSearchText } from '@/utils/texts/toSearchText';

export type NestedItem = { label: string; value: string };
export type NestedOption = { label: string; items: NestedItem[] };

/** Builds a tree from values such as "Cellar|B2". */
export function getNestedListOptionsFromFilterOptions(
  options: readonly string[],
  delimiter = LOCATION_BIN_DELIMITER,
): NestedOption[] {
  const parents = new Map<string, NestedOption>();
  for (const value of options) {
    const [parentLabel = '', label = ''] = value.split(delimiter);
    const parent = parents.get(parentLabel) ?? { label: parentLabel, items: [] };
    parents.set(parentLabel, parent);
    parent.items.push({ label, value });
  }
  return [...parents.values()];
}

type SortNestedOptions = {
  nestedOptions: NestedOption[];
  selectedValues: readonly string[];
  separator?: string;
  nullLabelValue?: string;
  /** Compares children. The default order only breaks ties. */
  nestedOptionsFilterFunction?: (a: NestedItem, b: NestedItem) => number;
};

/** Sorts the tree in place, locations with selected bins first, and returns it. */
export function sortNestedFilterOptions({
  nestedOptions,
  selectedValues,
  separator = LOCATION_BIN_DELIMITER,
  nullLabelValue = NO_BIN_LABEL,
  nestedOptionsFilterFunction,
}: SortNestedOptions): NestedOption[] {
  const values = new Set(selectedValues);
  const parents = new Set(selectedValues.map((value) => value.split(separator)[0]));

  const compareItems = (a: NestedItem, b: NestedItem) =>
    nestedOptionsFilterFunction?.(a, b) ||
    Number(values.has(b.value)) - Number(values.has(a.value)) ||
    Number(a.label === nullLabelValue) - Number(b.label === nullLabelValue) ||
    compareTexts(a.label, b.label);

  for (const { items } of nestedOptions) items.sort(compareItems);
  return nestedOptions.sort(
    (a, b) => Number(parents.has(b.label)) - Number(parents.has(a.label)) || compareTexts(a.label, b.label),
  );
}

const BY_BIN = { name: 'bin', getFn: ({ label }: NestedItem) => label };

/** A location whose name matches keeps all its bins, any other one only those that match approximately. */
export function searchNestedOptions(options: readonly NestedOption[], text: string): NestedOption[] {
  const query = text.trim();
  const folded = toSearchText(query);
  return options
    .map(({ label, items }) =>
      toSearchText(label).includes(folded)
        ? { label, items }
        : { label, items: fuseFlexibleSearch({ query, options: items, config: BY_BIN }) },
    )
    .filter(({ items }) => items.length);
}
