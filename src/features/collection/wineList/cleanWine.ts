import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

const SHOWN_FIELDS = [
  'name',
  'vintage',
  'color',
  'variety',
  'appellation',
  'country',
  'region',
  'subRegion',
  'labelImage',
  'bottleState',
  'beginConsume',
  'endConsume',
  'proDrinkDates',
  'proScores',
  'myScore',
  'communityScore',
  'cNotes',
  'drinkability',
] as const satisfies (keyof CollectionWine)[];

export type CleanedWine = Partial<Pick<CollectionWine, (typeof SHOWN_FIELDS)[number]>>;

/** The values that the service uses for missing data. */
const isUnknown = (value: unknown) => value === undefined || value === null || value === 'none' || value === 'Unknown';

/** Omits missing values, so that the card can skip them. */
export function cleanWine(wine: CollectionWine): CleanedWine {
  const cleaned: Record<string, unknown> = {};
  for (const field of SHOWN_FIELDS) {
    const value = wine[field];
    if (!isUnknown(value)) cleaned[field] = value;
  }
  return cleaned;
}
