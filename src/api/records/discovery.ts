import { id, number, record, rowsOrNone, text, type Read } from '@/utils/answers/reading';

import { vintage, wineParts } from './identity';

const wineOrMember = record({
  iWine: id,
  Wine: text,
  Vintage: vintage,
  ...wineParts,
  CScore: number,
  ImageUrl: text,
  ThumbnailUrl: text,
  iUser: id,
  Name: text,
  ProfilePhotoUrl: text,
  City: text,
  Country: text,
  Notes: number,
  Bottles: number,
  /** May be empty. */
  Campaign: text,
});

/** A wine or a member worth a look. Without a name there is nothing to recognise, nor to read out. */
function discoveryItem(value: unknown) {
  const item = wineOrMember(value);
  return (item?.iWine && item.Wine) || (item?.iUser && item.Name) ? item : undefined;
}
export type DiscoveryItem = Read<typeof discoveryItem>;

/** Answer of the endpoints behind the blocks of the home screen; a list may mix both. */
export const discoveryItems = rowsOrNone(discoveryItem);
