// Comparing by the rules of the device's language is slow on phones: every comparison calls into the system. A list of
// thousands of names is ordered that way once; afterwards only the places in that order are compared.

const collator = new Intl.Collator();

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

function createOrder() {
  const order = { texts: [] as string[], places: new Map<string, number>() };
  const learn = (texts: Iterable<string>) => {
    const unknown = new Set<string>();
    for (const text of texts) if (!order.places.has(text)) unknown.add(text);
    if (!unknown.size) return;

    const merged: string[] = [];
    let taken = 0;
    for (const text of [...unknown].sort(collator.compare)) {
      const place = findPlace(order.texts, text, taken);
      while (taken < place) merged.push(order.texts[taken++] as string);
      merged.push(text);
    }
    while (taken < order.texts.length) merged.push(order.texts[taken++] as string);
    order.texts = merged;
    order.places = new Map(merged.map((text, place) => [text, place]));
  };
  return { order, learn };
}

const names = createOrder();
/** Apart from the names, whose thousands would have to be numbered anew for a handful of headers. */
const headers = createOrder();

/** Prepares `compareTexts` for long lists. */
export const learnTextOrder = names.learn;

/** The place of a text among all that were learned. */
export const getTextPlace = (text: string): number | undefined => names.order.places.get(text);

/** Compares by the rules of the device's language. */
export function compareTexts(a: string, b: string): number {
  if (a === b) return 0;
  const { places } = names.order;
  const placeOfA = places.get(a);
  const placeOfB = places.get(b);
  return placeOfA !== undefined && placeOfB !== undefined ? placeOfA - placeOfB : collator.compare(a, b);
}

/** Spares `sortTexts` from adding to its order list by list. */
export const learnHeaderOrder = headers.learn;

/** A new list of headers in the order of the device's language. */
export function sortTexts(texts: Iterable<string>): string[] {
  const list = [...texts];
  headers.learn(list);
  const { texts: ordered, places } = headers.order;
  const sorted = Uint32Array.from(list, (text) => places.get(text) ?? 0).sort();
  return Array.from(sorted, (place) => ordered[place] as string);
}
