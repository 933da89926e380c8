import type { ShortWineIdentity } from '@/api/records/identity';

import type { WineFetch } from '../WinePlaceholder';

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
  /** Set while the wine is unknown: the card then shows that it is loading, has failed or wasn't found. */
  loadState?: WineFetch;
};

/** Reads any record that names a wine. Add picture and reviews yourself: records differ in where they keep them. */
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
