// Comparing by the rules of the device's language is slow on phones: every comparison calls into the system. A list of
// thousands of names is ordered that way once; afterwards only the places in that order are compared.

const collator = new Intl.Collator();

let ordered: string[] = [];
let places = new Map<string, number>();

/** The index at which a text belongs in an ordered list, not before `from`. */
function findPlace(texts: readonly string[], text: string, from: number): number {
  let low = from;
  let high = texts.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (collator.compare(texts[middle] as string, text) < 0) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** Prepares `compareTexts` for long lists. */
export function learnTextOrder(texts: Iterable<string>): void {
  const unknown = new Set<string>();
  for (const text of texts) if (!places.has(text)) unknown.add(text);
  if (!unknown.size) return;

  const merged: string[] = [];
  let taken = 0;
  for (const text of [...unknown].sort(collator.compare)) {
    const place = findPlace(ordered, text, taken);
    while (taken < place) merged.push(ordered[taken++] as string);
    merged.push(text);
  }
  while (taken < ordered.length) merged.push(ordered[taken++] as string);
  ordered = merged;
  places = new Map(merged.map((text, place) => [text, place]));
}

/** The place of a text among all that were learned. */
export const getTextPlace = (text: string): number | undefined => places.get(text);

/** Compares by the rules of the device's language. */
export function compareTexts(a: string, b: string): number {
  if (a === b) return 0;
  const placeOfA = places.get(a);
  const placeOfB = places.get(b);
  return placeOfA !== undefined && placeOfB !== undefined ? placeOfA - placeOfB : collator.compare(a, b);
}

/** A new list in the order of the device's language. */
export function sortTexts(texts: Iterable<string>): string[] {
  const list = [...texts];
  learnTextOrder(list);
  const sorted = Uint32Array.from(list, (text) => places.get(text) ?? 0).sort();
  return Array.from(sorted, (place) => ordered[place] as string);
}
