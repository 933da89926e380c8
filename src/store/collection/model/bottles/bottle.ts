import type { BottleResponse } from '@/api/records/bottle';

/**
 * One physical bottle as the bottle screens hold it. Every source fills its own share of the fields; records made
 * from whole rows of the service carry the other fields of the row as well.
 */
export type Bottle = Omit<Partial<BottleResponse>, 'ConsumptionType' | 'ConsumptionRevenue' | 'BottleState'> & {
  iBottle: number;
  iWine: number;
  BottleState: number;
  SortSize?: number;
  ConvertedBottleCost?: number;
  ExchangeRate?: number;
  ConsumptionRevenue?: number | null;
  ConvertedConsumptionRevenue?: number;
  ConvertedConsumptionRevenueCurrency?: string;
  ConsumptionType?: string;
  Wine?: string;
  Vintage?: number;
  Producer?: string;
  Locale?: string;
  Type?: string;
  Varietal?: string;
  Country?: string;
  Region?: string;
  /** The label once more, by the name that the collection's records use. Written by bulk updates. */
  size?: string;
};

/** What an update changes in the bottle with the identifier `id`. */
export type BottleChange = { id: number; changes: Partial<Bottle> };
