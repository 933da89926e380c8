import type { ProPublicationKey, ProScoreKey } from '@/constants/reviewSources';

import type { Bottle } from '../bottles/bottle';

export type WineLocation = {
  location?: string;
  bin?: string;
  /** Sort key of the bin; bottles without a bin come last. */
  binSort?: string;
  quantity: number;
};

export type ProScores = { [Key in ProScoreKey]?: string | number };
export type ProDrinkDates = { [Key in ProPublicationKey]?: { BeginConsume?: number; EndConsume?: number } };

/** A card of the collection lists: bottles of one wine. Fields in which they may differ come from the first of them. */
export type CollectionWine = {
  /** The values by which the bottles were grouped; unique within a list. */
  itemId: string;
  iWine: number;
  name: string;
  sortWine?: string;
  vintage: number;
  producer?: string;
  type?: string;
  color?: string;
  category?: string;
  country?: string;
  region?: string;
  subRegion?: string;
  appellation?: string;
  varietal?: string;
  variety?: string;
  labelImage?: string;
  bottleState: number;
  size?: string;
  /** The smallest of all its bottles. */
  sortSize?: number;
  storeName?: string;
  purchaseDate?: string;
  deliveryDate?: string;
  consumedDate?: string;
  beginConsume?: number;
  endConsume?: number;
  communityScore?: number;
  /** "92" or "88-91" */
  myScore?: string;
  cNotes?: number;
  proScores: ProScores;
  proDrinkDates: ProDrinkDates;
  drinkability?: number;
  quantity: number;
  /** Bottles that aren't consumed. */
  unconsumedQuantity: number;
  locations: WineLocation[];
  /** The place that all its bottles share, on cards grouped by place. */
  place?: Omit<WineLocation, 'quantity'>;
  value?: number;
  /** In the currency of the purchase. */
  price?: number;
  /** Of `value`, not of `price`. */
  currency?: string;
  bottles: Bottle[];
};
