import type { ShortWineIdentity } from '@/api/records/identity';

import type { WineFetch } from '../WinePlaceholder';

/** What a card is told about its wine. */
export type WineCardFields = {
  imageUri?: string;
  wineName?: string;
  vintage?: number;
  varietal?: string;
  color?: string;
  country?: string;
  region?: string;
  subRegion?: string;
  appellation?: string;
  reviewCount?: number;
  /** Nothing says yet which wine it is: the card waits, or tells why it doesn't come. */
  loadState?: WineFetch;
};

/** Reads any record that names a wine. Records differ in where they keep picture and reviews: give those beside it. */
export const getWineCardFields = (record: Partial<ShortWineIdentity> = {}): WineCardFields => ({
  wineName: record.Wine,
  vintage: record.Vintage,
  varietal: record.Varietal,
  color: record.Color,
  country: record.Country,
  region: record.Region,
  subRegion: record.SubRegion,
  appellation: record.Appellation,
});
