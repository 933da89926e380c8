import type { ScopeFilters } from './scopeFilters';

type Test<Item> = (item: Item) => boolean;

/** Tests one item. For many, `prepare` reads the filters once, and returns undefined if they let everything pass. */
export type Filter<Item> = ((item: Item, filters: ScopeFilters) => boolean) & {
  prepare: (filters: ScopeFilters) => Test<Item> | undefined;
};

export const createFilterOf = <Item>(prepare: Filter<Item>['prepare']): Filter<Item> =>
  Object.assign((item: Item, filters: ScopeFilters) => prepare(filters)?.(item) ?? true, { prepare });

/** The items that pass, or the list itself when no filter is set. */
export function applyFilters<Item>(
  items: readonly Item[],
  filters: readonly Filter<Item>[],
  values: ScopeFilters,
): readonly Item[] {
  const tests = filters.flatMap(({ prepare }) => prepare(values) ?? []);
  return tests.length ? items.filter((item) => tests.every((test) => test(item))) : items;
}
