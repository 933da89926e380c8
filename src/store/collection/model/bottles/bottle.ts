import type { BottleResponse } from '@/api/records/bottle';

/**
 * A single bottle, as the bottle screens use it. Each source fills some of the fields; bottles made from whole rows of
 * the service keep the row's other fields too.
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
  /** Copy of `Size` under its name in `CellarBottle`. Set by bulk updates. */
  size?: string;
};

export type BottleChange = { id: number; changes: Partial<Bottle> };
