import type { ConsumptionTypeKey } from '@/constants/bottles';

/** Pending bottles have no location yet. */
type DeliveryState = 'delivered' | 'pending';

/** Body of POST `/bottles/cellar/wine/{iWine}`. */
export type AddBottlesPayload = {
  iSize: number;
  quantity: number;
  location?: string;
  bin?: string;
  storeName: string;
  bottleNote: string;
  purchaseNote: string;
  bottleCost: number | null;
  bottleCostCurrency: string;
  deliveryState: DeliveryState;
  purchaseDate: string;
  deliveryDate?: string;
};

/** Body of POST `/bottles/cellar/wine/{iWine}/consume`. */
export type ConsumeInCellarPayload = {
  inventory: number[];
  consumptionType: ConsumptionTypeKey;
  consumptionDate: string;
  consumptionNote?: string;
  consumptionRevenue?: number | null;
  consumptionRevenueCurrency?: string;
};

/** Body of POST `/bottles/wine/{iWine}/consume`: a bottle that never was in the cellar. */
export type ConsumeNotInCellarPayload = {
  iSize: number;
  consumptionType?: ConsumptionTypeKey;
  consumptionDate: string;
  consumptionNote?: string;
  purchaseNote?: string;
  bottleCost?: number | null;
  bottleCostCurrency?: string;
  consumptionRevenueCurrency?: string;
};

/** Body of PUT `/bottles/bulk`. Absent fields stay unchanged. */
export type UpdateBottlesPayload = {
  inventory: number[];
  deliveryState: DeliveryState;
  iSize?: number;
  location?: string;
  bin?: string;
  bottleNote?: string;
  purchaseDate?: string;
  deliveryDate?: string;
  purchaseNote?: string;
  storeName?: string;
  bottleCost?: number | null;
  bottleCostCurrency?: string;
};

/** Body of PUT `/bottles/cellar/wine/{iWine}/consume` and PUT `/bottles/wine/{iWine}/consume`. */
export type EditConsumedBottlesPayload = {
  inventory: number[];
  /** `DELETE_BOTTLE` deletes the bottles for good. */
  consumptionType?: ConsumptionTypeKey;
  consumptionDate?: string;
  consumptionNote?: string;
  consumptionRevenue?: number | null;
  consumptionRevenueCurrency?: string;
  iSize?: number;
  bottleCost?: number | null;
  bottleCostCurrency?: string;
  purchaseNote?: string;
  purchaseDate?: string;
  deliveryDate?: string;
  storeName?: string;
};

/** Body of POST `/bottles/relocate`. Without `bin` the bottles lose theirs. */
export type RelocateBottlesPayload = { inventory: number[]; location: string; bin?: string };

/** Body of PUT `/bottles/wine/{iWine}/purchase/{iPurchase}`. */
export type UpdatePurchasePayload = {
  bottleCostCurrency: string;
  purchaseDate: string;
  purchaseNote: string;
  storeName: string;
  bottleCost?: number | null;
  deliveryDate?: string;
};
