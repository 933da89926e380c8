import { NO_BIN_LABEL } from '@/constants/locations';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { SPLIT_ON_LETTERS_AND_NUMBERS } from '@/utils/texts/textPatterns';

const collator = new Intl.Collator(undefined, { numeric: true });

const split = (label: string): string[] => decodeHtmlEntities(label).match(SPLIT_ON_LETTERS_AND_NUMBERS) ?? [];

function compareSegments(a: string, b: string): number {
  // On Android, `Intl.Collator` takes some 30 µs, and most bins of a location begin with the same word.
  if (a === b) return 0;
  const difference = Number(a) - Number(b);
  return Number.isNaN(difference) ? collator.compare(a, b) : difference;
}

/** Natural sort order for bins: "Rack 2" before "Rack 10", and no bin last. */
export function sortByAlphanumerically({ label: a }: { label: string }, { label: b }: { label: string }): number {
  if (a === NO_BIN_LABEL || b === NO_BIN_LABEL) return Number(a === NO_BIN_LABEL) - Number(b === NO_BIN_LABEL);
  const first = split(a);
  const second = split(b);
  for (let i = 0; i < Math.min(first.length, second.length); i++) {
    const order = compareSegments(first[i] as string, second[i] as string);
    if (order) return order;
  }
  return first.length - second.length;
}
