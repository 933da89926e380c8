// `Intl.Collator` is slow on phones: every comparison calls into the system. Thousands of names are therefore collated
// once, and afterwards compared by their position in that order.

import { removeDiacritics } from './removeDiacritics';

const collator = new Intl.Collator();

/** Exponential search for the index at which a text belongs in a sorted list: at or after `from`, probably close. */
function findPlace(texts: readonly string[], text: string, from: number): number {
  const isBefore = (index: number) => collator.compare(texts[index] as string, text) < 0;
  let low = from;
  let high = from;
  for (let step = 1; high < texts.length && isBefore(high); step *= 2) {
    low = high + 1;
    high += step;
  }
  high = Math.min(high, texts.length);
  while (low < high) {
    const middle = (low + high) >> 1;
    if (isBefore(middle)) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** Merges two sorted lists. */
function mergeTexts(texts: readonly string[], others: readonly string[]): string[] {
  const merged: string[] = [];
  let taken = 0;
  for (const other of others) {
    const place = findPlace(texts, other, taken);
    while (taken < place) merged.push(texts[taken++] as string);
    merged.push(other);
  }
  while (taken < texts.length) merged.push(texts[taken++] as string);
  return merged;
}

const fold = (text: string) => removeDiacritics(text).toLowerCase();

/** Ignores case and diacritics. Nearly the collator's order, at almost no cost. */
export function sortByLetters(texts: Iterable<string>): string[] {
  const textsByLetters = new Map<string, string[]>();
  for (const text of texts) {
    const letters = fold(text);
    const same = textsByLetters.get(letters);
    if (same) same.push(text);
    else textsByLetters.set(letters, [text]);
  }
  return [...textsByLetters.keys()].sort().flatMap((letters) => textsByLetters.get(letters) as string[]);
}

/** Starts from `sortByLetters`: most texts need one comparison, and the few out of order are merged in afterwards. */
function sortByLanguage(texts: Iterable<string>): string[] {
  const sorted: string[] = [];
  const strays: string[] = [];
  for (const text of sortByLetters(texts)) {
    const last = sorted[sorted.length - 1];
    if (last === undefined || collator.compare(last, text) <= 0) {
      sorted.push(text);
      continue;
    }
    const lastButOne = sorted[sorted.length - 2];
    const isLastAstray = lastButOne === undefined || collator.compare(lastButOne, text) <= 0;
    strays.push(isLastAstray ? last : text);
    if (isLastAstray) sorted[sorted.length - 1] = text;
  }
  return mergeTexts(sorted, strays.sort(collator.compare));
}

function createOrder() {
  const order = { texts: [] as string[], places: new Map<string, number>() };
  const learn = (texts: Iterable<string>) => {
    const unknown = new Set<string>();
    for (const text of texts) if (!order.places.has(text)) unknown.add(text);
    if (!unknown.size) return;
    order.texts = mergeTexts(order.texts, sortByLanguage(unknown));
    order.places = new Map(order.texts.map((text, place) => [text, place]));
  };
  return { order, learn };
}

const common = createOrder();
/** Separate, so that learning a few other texts doesn't renumber thousands of names. */
const names = createOrder();

/** Prepares `compareTexts` for long lists, and `sortTexts` for several lists: learning them together is faster. */
export const learnTextOrder = common.learn;

/** Prepares `compareTexts` and `getNamePlace` for names of wines. */
export const learnNameOrder = names.learn;

/** The position of a name among all learned ones. */
export const getNamePlace = (name: string): number | undefined => names.order.places.get(name);

/** Compares by the collation rules of the device's language. */
export function compareTexts(a: string, b: string): number {
  if (a === b) return 0;
  for (const { order } of [common, names]) {
    const placeOfA = order.places.get(a);
    const placeOfB = order.places.get(b);
    if (placeOfA !== undefined && placeOfB !== undefined) return placeOfA - placeOfB;
  }
  return collator.compare(a, b);
}

/** Returns a new list in the order of `compareTexts`. */
export function sortTexts(texts: Iterable<string>): string[] {
  const list = [...texts];
  common.learn(list);
  const { texts: ordered, places } = common.order;
  const sorted = Uint32Array.from(list, (text) => places.get(text) ?? 0).sort();
  return Array.from(sorted, (place) => ordered[place] as string);
}
