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
export function memoizePerList<List extends object, Rest extends unknown[], Result>(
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
