export function hasSameItems<Item>(a: readonly Item[], b: readonly Item[]): boolean {
  if (a === b) return true;
  if (a.length !== b.length) return false;
  for (let index = 0; index < a.length; index++) if (a[index] !== b[index]) return false;
  return true;
}

/** Enough to switch between a few sort orders. No more, because a result may contain a card for every wine. */
const MAX_RESULTS = 3;

/**
 * Memoizes the latest results per list, by identity. Only for lists that are replaced when they change, like those in
 * the store.
 */
export function memoizePerList<List extends object, Rest extends unknown[], Result>(
  work: (list: List, ...rest: Rest) => Result,
): (list: List, ...rest: Rest) => Result {
  const latest = new WeakMap<List, { rest: Rest; result: Result }[]>();
  return (list, ...rest) => {
    const results = latest.get(list) ?? [];
    const cached = results.find((entry) => hasSameItems(entry.rest, rest));
    if (cached) return cached.result;
    const result = work(list, ...rest);
    latest.set(list, [{ rest, result }, ...results].slice(0, MAX_RESULTS));
    return result;
  };
}
