import type { BottleSizeLabel, BottleState, ConsumptionTypeKey } from '@/constants/bottles';

import type { WineIdentity } from './identity';

export type ImportBatch = {
  ImportBatchId: string;
  /** UTC, with milliseconds and without a zone. */
  CreatedDate: string;
  /** "BRISK" for a receipt, "Bulk" for a spreadsheet. */
  Source?: string;
  /** Lines still waiting, identified or not. */
  ImportCount: number;
};

/** One imported purchase. The wine's identity is absent while it is unidentified. */
export type BulkImport = Partial<Omit<WineIdentity, 'Wine' | 'Locale' | 'MasterVarietal'>> & {
  iBulkImport: number;
  iUser: number;
  Imported: boolean;
  /** The member chose the wine. */
  Reviewed: boolean;
  ImportBatchId: string;
  Source?: string;
  BottleState: BottleState;
  Vintage: number;
  /** The wine as written in the source. */
  UserWine1: string;
  Quantity: number;
  BottleSize: string;
  Store?: string;
  PurchaseDate?: string;
  DeliveryDate?: string;
  BottleCost?: number | '';
  BottleCostCurrency?: string;
  PurchaseNote?: string;
  BottleNote?: string;
  /** "" and "none" mean no place. */
  Location?: string;
  Bin?: string;
  /** The kind's long text. */
  ConsumptionType?: string;
  ConsumptionDate?: string;
  ConsumptionNote?: string;
  MappedBottles: number;
  PremapEngine: string;
  /** 1 to 100. */
  PremapScore?: number;
  PremapTopWine?: string;
  /** The name of the identified wine. */
  WineMap?: string;
  LocaleMap?: string;
  UPCCode?: string;
  /** The whole address of the label picture. */
  ImageName?: string;
};

/** Answer of GET `/bulk-imports` and GET `/bulk-imports/batches`. */
export type ImportListResponse<Row extends ImportBatch | BulkImport> = { Summary: { Count: number }; Results: Row[] };

/** The new values of one line in the body of PATCH `/bulk-imports`. What is absent stays as it is. */
export type BulkImportEdit = {
  iBulkImport: number;
  BottleNote?: string;
  BottleSize?: BottleSizeLabel;
  Quantity?: number;
  BottleCost?: number;
  BottleCostCurrency?: string;
  /** The kind's code, although the line holds its text. */
  ConsumptionType?: ConsumptionTypeKey;
  ConsumptionDate?: string;
  ConsumptionNote?: string;
  BottleState: BottleState;
  DeliveryDate?: string;
  PurchaseDate?: string;
  PurchaseNote?: string;
  Store?: string;
  /** "" for none. */
  Location?: string;
  Bin?: string;
};
