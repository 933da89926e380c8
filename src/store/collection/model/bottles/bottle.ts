/**
 * One physical bottle as the bottle screens hold it. Every source fills its own share of the fields; records made
 * from whole rows of the service carry the other fields of the row as well.
 */
export type Bottle = {
  iBottle: number;
  /** The same number: purchases and the bottle rows of a wine call it by this name. */
  iInventory?: number;
  iWine: number;
  iPurchase?: number;
  iSize?: number;
  Size?: string;
  SortSize?: number;
  BottleState: number;
  Location?: string;
  Bin?: string;
  BinSort?: string;
  StoreName?: string;
  BottleNote?: string;
  /** In the currency of the purchase. */
  BottleCost?: number;
  BottleCostCurrency?: string;
  ConvertedBottleCost?: number;
  ExchangeRate?: number;
  /** In `Currency`, as is `Value`. */
  Price?: number;
  Currency?: string;
  Value?: number;
  Barcode?: string;
  PurchaseNote?: string;
  PurchaseDate?: string;
  DeliveryDate?: string;
  ConsumptionDate?: string;
  ConsumptionNote?: string;
  ConsumptionRevenue?: number | null;
  ConsumptionRevenueCurrency?: string;
  ConvertedConsumptionRevenue?: number;
  ConvertedConsumptionRevenueCurrency?: string;
  iConsumptionType?: number;
  ConsumptionType?: string;
  ShortType?: string;
  Pending?: boolean | number;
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
