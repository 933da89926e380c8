import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { LEADING_NUMBERS } from '@/utils/texts/textPatterns';

const collator = new Intl.Collator(undefined, { numeric: true });

/** Sorts locations and bins: empty ones first, then those with a leading number by that number, then the others. */
export function sortListAlphanumerically(first = '', second = ''): number {
  const [a, b] = [decodeHtmlEntities(first), decodeHtmlEntities(second)];
  if (!a || !b) return Number(Boolean(a)) - Number(Boolean(b));
  const numberOfA = LEADING_NUMBERS.exec(a)?.[0];
  const numberOfB = LEADING_NUMBERS.exec(b)?.[0];
  if (numberOfA && numberOfB) return Number(numberOfA) - Number(numberOfB) || collator.compare(a, b);
  if (numberOfA || numberOfB) return numberOfA ? -1 : 1;
  return collator.compare(a, b);
}
