import type {
  BottleSizeKey,
  BottleState,
  ConsumptionTypeKey,
  MIXED_CODE,
  MULTIPLE_BOTTLE_DEFAULT_VALUE,
} from '@/constants/bottles';

export type CostAndCurrency = {
  /** As typed, with a decimal comma or point; "" for none. */
  cost: string;
  currency?: string;
};

type Mixed = typeof MULTIPLE_BOTTLE_DEFAULT_VALUE;
type MixedCode = typeof MIXED_CODE;

/** Midnight UTC of the day. */
export type FormDate = Date | Mixed | undefined;

/**
 * Values of the bottle forms, each of which uses some of the fields. If the bottles of a form differ in a field, its
 * value is "Multiple", or -1 for a code, and every bottle keeps its own.
 */
export type BottleFormValues = {
  /** "" for an empty field. */
  quantity: number | '';
  bottleSize: BottleSizeKey | MixedCode;
  status: BottleState;
  location: string;
  bin: string;
  storeName: string;
  /** Per bottle. */
  bottleCostAndCurrency: CostAndCurrency;
  bottleNote: string;
  purchaseNote: string;
  purchaseDate?: FormDate;
  deliveryDate?: FormDate;
  consumptionType?: ConsumptionTypeKey | MixedCode;
  consumptionDate?: FormDate;
  consumptionNote?: string;
  consumptionRevenueCostAndCurrency?: CostAndCurrency;
  iBottles?: number[];
  iWine?: number;
};

export type ConsumeBottlesFormValues = {
  iBottles: number[];
  consumptionType: ConsumptionTypeKey;
  consumptionDate: Date;
  consumptionNote: string;
  /** Price of a bottle that was drunk elsewhere. */
  bottleCostAndCurrency: CostAndCurrency;
  /** For sold bottles. */
  consumptionRevenueCostAndCurrency: CostAndCurrency;
  purchaseNote: string;
};
