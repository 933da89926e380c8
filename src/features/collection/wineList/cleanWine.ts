import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

/** How the service writes that it knows nothing. */
const isUnknown = (value: unknown) => value === undefined || value === null || value === 'none' || value === 'Unknown';

export type CleanedWine = Partial<CollectionWine>;

/** Without the fields that tell nothing, so that a card can leave them out. */
export const cleanWine = (wine: CollectionWine): CleanedWine =>
  Object.fromEntries(Object.entries(wine).filter(([, value]) => !isUnknown(value)));
