import { sortBy } from 'es-toolkit/array/sortBy';
import { memoize } from 'es-toolkit/function/memoize';

import { decodeHtmlEntities } from './htmlEntities';
import { toSearchText } from './toSearchText';

const collator = new Intl.Collator();

/** Compares texts as they are displayed, by the collation rules of the device's language. */
export const compareTexts = (a: string, b: string) =>
  a === b ? 0 : collator.compare(decodeHtmlEntities(a), decodeHtmlEntities(b));

/** A list that has changed is sorted by nearly the same comparisons again. */
const compareOnce = memoize(([one, other]: [string, string]) => compareTexts(one, other), {
  getCacheKey: (pair) => pair.join('\n'),
});

/** Binary search for the index at which a text belongs in a sorted list. Tries `guess` first, which is mostly right. */
function findIndex(sorted: readonly string[], text: string, guess: number): number {
  const belongsAfter = (index: number) =>
    index < 0 || (index < sorted.length && compareOnce([sorted[index]!, text]) <= 0);
  if (belongsAfter(guess - 1) && !belongsAfter(guess)) return guess;
  let low = 0;
  let high = sorted.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (belongsAfter(middle)) low = middle + 1;
    else high = middle;
  }
  return low;
}

/**
 * Sorts long lists like `compareTexts`, but calls it only about once per text: on Android, Hermes' `Intl.Collator` calls
 * into Java, which takes some 30 µs. Once sorted by their letters, nearly all texts belong behind the previous one.
 */
export function sortTexts(texts: Iterable<string>): string[] {
  const entries = Array.from(texts, (text) => ({ text, letters: toSearchText(text) }));
  const sorted: string[] = [];
  let index = 0;
  for (const { text } of sortBy(entries, ['letters'])) {
    index = findIndex(sorted, text, index);
    sorted.splice(index++, 0, text);
  }
  return sorted;
}
