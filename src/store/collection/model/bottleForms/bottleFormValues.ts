import type {
  BottleSizeKey,
  BottleState,
  ConsumptionTypeKey,
  MIXED_CODE,
  MULTIPLE_BOTTLE_DEFAULT_VALUE,
} from '@/constants/bottles';

export type CostAndCurrency = {
  /** As typed, with the decimal separator of the member's choice; "" for none. */
  cost: string;
  currency?: string;
};

type Mixed = typeof MULTIPLE_BOTTLE_DEFAULT_VALUE;
type MixedCode = typeof MIXED_CODE;

/** Midnight UTC of the day. */
export type FormDate = Date | Mixed | undefined;

/**
 * What the forms of bottles hold; each has its share of the fields. Where the bottles of a form differ, a field reads
 * "Multiple", or -1 when it holds a code, and every bottle keeps its own value.
 */
export type BottleFormValues = {
  /** Empty while the member types. */
  quantity: number | '';
  bottleSize: BottleSizeKey | MixedCode;
  status: BottleState;
  location: string;
  bin: string;
  storeName: string;
  /** Of one bottle. */
  bottleCostAndCurrency: CostAndCurrency;
  bottleNote: string;
  purchaseNote: string;
  purchaseDate?: FormDate;
  deliveryDate?: FormDate;
  consumptionType?: ConsumptionTypeKey | MixedCode;
  consumptionDate?: FormDate;
  consumptionNote?: string;
  consumptionRevenueCostAndCurrency?: CostAndCurrency;
  /** The bottles that the form is about. */
  iBottles?: number[];
  iWine?: number;
};

export type ConsumeBottlesFormValues = {
  iBottles: number[];
  consumptionType: ConsumptionTypeKey;
  consumptionDate: Date;
  consumptionNote: string;
  /** What a bottle drunk elsewhere cost. */
  bottleCostAndCurrency: CostAndCurrency;
  /** What a sold bottle brought. */
  consumptionRevenueCostAndCurrency: CostAndCurrency;
  purchaseNote: string;
};
