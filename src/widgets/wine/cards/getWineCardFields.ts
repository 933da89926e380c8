import type { ShortWineIdentity } from '@/api/records/identity';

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
