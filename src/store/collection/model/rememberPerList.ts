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

/** More than a case of wine. Each is looked for in the whole list. */
const FEW = 20;

/** Items that have gone or been replaced, each with what has taken its place. */
export type Replaced<Item> = ReadonlyMap<Item, Item | undefined>;

/** Tells in what a list differs from its former self, unless that is much, or something was added. */
function findReplaced<Item>(former: readonly Item[], list: readonly Item[]): Replaced<Item> | undefined {
  const missing = former.length - list.length;
  if (missing < 0 || missing > FEW) return undefined;
  const replaced = new Map<Item, Item | undefined>();
  let gone = 0;
  for (let index = 0; index < former.length; index++) {
    const item = list[index - gone];
    if (former[index] === item) continue;
    if (replaced.size === FEW) return undefined;
    const next = former.slice(index + 1, index + 1 + missing - gone);
    const hasGone = gone < missing && (item === undefined || next.includes(item));
    replaced.set(former[index]!, hasGone ? undefined : item);
    if (hasGone) gone += 1;
  }
  return gone === missing ? replaced : undefined;
}

/** Whether nothing has gone, and each item is like the one in whose place it stands. */
export function areAlike<Item>(replaced: Replaced<Item>, isLike: (former: Item, item: Item) => boolean): boolean {
  for (const [former, item] of replaced) if (item === undefined || !isLike(former, item)) return false;
  return true;
}

/** The same list when it has none of the replaced items. */
export function replaceItems<Item>(list: readonly Item[], replaced: Replaced<Item>): readonly Item[] {
  let changed: (Item | undefined)[] | undefined;
  let hasGone = false;
  for (const [former, item] of replaced) {
    const place = list.indexOf(former);
    if (place < 0) continue;
    (changed ??= [...list])[place] = item;
    hasGone ||= item === undefined;
  }
  if (!changed) return list;
  return (hasGone ? changed.filter((item) => item !== undefined) : changed) as Item[];
}

/**
 * The same for work of which little changes with a few items. `update` is given the former result and what has
 * changed since, and gives nothing when all of the work is to be done anew.
 */
export function rememberAndUpdate<Item, Rest extends unknown[], Result>(
  work: (list: readonly Item[], ...rest: Rest) => Result,
  update: (former: Result, replaced: Replaced<Item>, ...rest: Rest) => Result | undefined,
) {
  let latest: { list: readonly Item[]; rest: Rest; result: Result } | undefined;
  const remembered = rememberPerList((list: readonly Item[], ...rest: Rest): Result => {
    const former = latest && hasSameItems(latest.rest, rest) ? latest : undefined;
    const replaced = former && findReplaced(former.list, list);
    return (replaced && update(former.result, replaced, ...rest)) ?? work(list, ...rest);
  });
  return (list: readonly Item[], ...rest: Rest): Result => {
    const result = remembered(list, ...rest);
    latest = { list, rest, result };
    return result;
  };
}
