/**
 * Remembers the latest result of `work` for each list, for as long as the list lives. Only for lists that are
 * replaced when something in them changes, as those of the store are.
 */
export function rememberPerList<List extends object, Rest extends unknown[], Result>(
  work: (list: List, ...rest: Rest) => Result,
): (list: List, ...rest: Rest) => Result {
  const latest = new WeakMap<List, { rest: Rest; result: Result }>();
  return (list, ...rest) => {
    const known = latest.get(list);
    if (known && rest.every((value, index) => value === known.rest[index])) return known.result;
    const result = work(list, ...rest);
    latest.set(list, { rest, result });
    return result;
  };
}
