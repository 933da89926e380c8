import { id, number, record, rowsOrEmpty, text, type Infer } from '@/utils/parsing/schema';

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
  /** Campaign under which the service recommends the item. May be empty. */
  Campaign: text,
});

/** A wine or a member. Skipped without a name, since there would be nothing to recognize it by or to read out. */
function discoveryItem(value: unknown) {
  const item = wineOrMember(value);
  return (item?.iWine && item.Wine) || (item?.iUser && item.Name) ? item : undefined;
}
export type DiscoveryItem = Infer<typeof discoveryItem>;

/** Response of the endpoints for the home screen's blocks. A list may mix wines and members. */
export const discoveryItems = rowsOrEmpty(discoveryItem);
