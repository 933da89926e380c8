import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

/** What a card shows of its wine. */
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

/** How the service writes that it knows nothing. */
const isUnknown = (value: unknown) => value === undefined || value === null || value === 'none' || value === 'Unknown';

/** Without the fields that tell nothing, so that a card can leave them out. */
export function cleanWine(wine: CollectionWine): CleanedWine {
  const cleaned: Record<string, unknown> = {};
  for (const field of SHOWN_FIELDS) {
    const value = wine[field];
    if (!isUnknown(value)) cleaned[field] = value;
  }
  return cleaned;
}
