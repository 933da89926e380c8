import { omit } from 'es-toolkit/object/omit';
import { createTransform } from 'redux-persist';

import { vintages } from '@/api/records/identity';
import { labelImage } from '@/api/records/labelImage';
import { vintageRow, wineRecord } from '@/api/records/wine';
import { getWineImages } from '@/platform/imageUrls';
import type { StoredFields } from '@/store/persistence/sanitizeStored';
import type { Collection } from '@/store/persistence/storedCollection';
import { id, required, withDefault, record, rows, storedRecord, text } from '@/utils/parsing/schema';

import { initialNotes } from './notesOfWine';
import type { WinesState } from './winesSlice';

const byWine: Collection = { id: 'iWine', chunkBy: 'iWine' };

export const wineCollections = { wine: byWine, vintages: byWine } satisfies Partial<
  Record<keyof WinesState, Collection>
>;

/** A photo that was added on this device has the URL of a local file, which may no longer exist. */
function storedLabelImage(value: unknown) {
  const image = labelImage(value);
  const isLocal = image?.ImageUrl?.startsWith('http') === false;
  return isLocal ? { ...image, ...getWineImages(image.FileName) } : image;
}

const storedVintage = record({ ...vintageRow.fields, ImageUrl: text, ThumbnailUrl: text });

export const storedWineFields = {
  wine: storedRecord({ ...wineRecord.fields, LabelImages: rows(storedLabelImage), Vintages: vintages }),
  vintages: storedRecord({ iWine: required(id), data: withDefault(rows(storedVintage), []) }),
} satisfies StoredFields;

const resetFetchStatus = ({ wine, vintages }: WinesState['fetchStatus']): WinesState['fetchStatus'] => ({
  wine: wine === 'loading' ? 'idle' : wine,
  vintages: vintages === 'loading' ? 'idle' : vintages,
  myNotes: 'idle',
  allNotes: 'idle',
});

const withoutNotes = (wines: Partial<WinesState>): Partial<WinesState> =>
  omit(wines, Object.keys(initialNotes) as (keyof typeof initialNotes)[]);

/**
 * Notes aren't stored: a wine can have thousands, which are refetched whenever it is opened. Also resets "loading" on
 * rehydration: the request ended with the app.
 */
export const storedWines = createTransform<Partial<WinesState>, Partial<WinesState>>(
  withoutNotes,
  (stored) => ({
    ...withoutNotes(stored),
    ...(stored.fetchStatus && { fetchStatus: resetFetchStatus(stored.fetchStatus) }),
  }),
  { whitelist: ['wines'] },
);
