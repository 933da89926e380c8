// `Intl.Collator` is slow on phones: every comparison calls into the system. Thousands of names are therefore collated
// once, and afterwards compared by their position in that order.

import { decodeHtmlEntities } from './htmlEntities';
import { toSearchText } from './toSearchText';

const collator = new Intl.Collator();

/** Compares texts as they are displayed: names from the service may contain HTML entities. */
const compare = (a: string, b: string) => collator.compare(decodeHtmlEntities(a), decodeHtmlEntities(b));

/** Exponential search for the index at which a text belongs in a sorted list: at or after `from`, probably close. */
function findIndex(texts: readonly string[], text: string, from: number): number {
  const isBefore = (index: number) => compare(texts[index] as string, text) < 0;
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
    const index = findIndex(texts, other, taken);
    while (taken < index) merged.push(texts[taken++] as string);
    merged.push(other);
  }
  while (taken < texts.length) merged.push(texts[taken++] as string);
  return merged;
}

const fold = (text: string) => toSearchText(text).toLowerCase();

/** Ignores case and diacritics. Nearly the collator's order, at almost no cost. */
function sortByLetters(texts: Iterable<string>): string[] {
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
  const misplaced: string[] = [];
  for (const text of sortByLetters(texts)) {
    const last = sorted[sorted.length - 1];
    if (last === undefined || compare(last, text) <= 0) {
      sorted.push(text);
      continue;
    }
    const secondLast = sorted[sorted.length - 2];
    const isLastMisplaced = secondLast === undefined || compare(secondLast, text) <= 0;
    misplaced.push(isLastMisplaced ? last : text);
    if (isLastMisplaced) sorted[sorted.length - 1] = text;
  }
  return mergeTexts(sorted, misplaced.sort(compare));
}

function createOrder() {
  const order = { texts: [] as string[], ranks: new Map<string, number>() };
  const addTexts = (texts: Iterable<string>) => {
    const unknown = new Set<string>();
    for (const text of texts) if (!order.ranks.has(text)) unknown.add(text);
    if (!unknown.size) return;
    order.texts = mergeTexts(order.texts, sortByLanguage(unknown));
    order.ranks = new Map(order.texts.map((text, rank) => [text, rank]));
  };
  return { order, addTexts };
}

const { order, addTexts } = createOrder();

/** Prepares `compareTexts` for long lists, and `sortTexts` for several lists: adding all in one call is faster. */
export const prepareTextOrder = addTexts;

/** Compares by the collation rules of the device's language. */
export function compareTexts(a: string, b: string): number {
  if (a === b) return 0;
  const rankOfA = order.ranks.get(a);
  const rankOfB = order.ranks.get(b);
  return rankOfA === undefined || rankOfB === undefined ? compare(a, b) : rankOfA - rankOfB;
}

/** Returns a new list in the order of `compareTexts`. */
export function sortTexts(texts: Iterable<string>): string[] {
  const list = [...texts];
  addTexts(list);
  const { texts: ordered, ranks } = order;
  const sorted = Uint32Array.from(list, (text) => ranks.get(text) ?? 0).sort();
  return Array.from(sorted, (rank) => ordered[rank] as string);
}
