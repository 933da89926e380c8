export function hasSameItems<Item>(a: readonly Item[], b: readonly Item[]): boolean {
  if (a === b) return true;
  if (a.length !== b.length) return false;
  for (let index = 0; index < a.length; index++) if (a[index] !== b[index]) return false;
  return true;
}

/** Enough to change between a few sort orders; each holds a card for every wine. */
const KEPT_RESULTS = 3;

/**
 * Remembers the latest results of `work` for each list, for as long as the list lives. Only for lists that are replaced
 * when something in them changes, as those of the store are.
 */
export function rememberPerList<List extends object, Rest extends unknown[], Result>(
  work: (list: List, ...rest: Rest) => Result,
): (list: List, ...rest: Rest) => Result {
  const latest = new WeakMap<List, { rest: Rest; result: Result }[]>();
  return (list, ...rest) => {
    const results = latest.get(list) ?? [];
    const known = results.find((entry) => hasSameItems(entry.rest, rest));
    if (known) return known.result;
    const result = work(list, ...rest);
    latest.set(list, [{ rest, result }, ...results].slice(0, KEPT_RESULTS));
    return result;
  };
}

const FEW = 100;

/** Each item of the former list with the one that stands in its place now; nothing when the lists differ in more. */
function findReplaced<Item>(former: readonly Item[], list: readonly Item[]): Map<Item, Item> | undefined {
  if (former.length !== list.length) return undefined;
  const replaced = new Map<Item, Item>();
  for (let index = 0; index < list.length; index++) {
    if (former[index] === list[index]) continue;
    if (replaced.size === FEW) return undefined;
    replaced.set(former[index] as Item, list[index] as Item);
  }
  return replaced;
}

/**
 * The same for work of which little changes with a few items. `replace` is given the former result and what has taken
 * the place of what since, and gives nothing when all of the work is to be done anew.
 */
export function rememberAndReplace<Item, Rest extends unknown[], Result>(
  work: (list: readonly Item[], ...rest: Rest) => Result,
  replace: (former: Result, replaced: ReadonlyMap<Item, Item>, ...rest: Rest) => Result | undefined,
) {
  let latest: { list: readonly Item[]; rest: Rest; result: Result } | undefined;
  const remembered = rememberPerList((list: readonly Item[], ...rest: Rest): Result => {
    const former = latest && hasSameItems(latest.rest, rest) ? latest : undefined;
    const replaced = former && findReplaced(former.list, list);
    return (replaced && replace(former.result, replaced, ...rest)) ?? work(list, ...rest);
  });
  return (list: readonly Item[], ...rest: Rest): Result => {
    const result = remembered(list, ...rest);
    latest = { list, rest, result };
    return result;
  };
}
