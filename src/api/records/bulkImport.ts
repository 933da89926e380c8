import { BottleState, type BottleSizeLabel, type ConsumptionTypeKey } from '@/constants/bottles';
import { getPictureUrl } from '@/platform/imageUrls';
import {
  code,
  day,
  flag,
  id,
  note,
  required,
  number,
  withDefault,
  record,
  rows,
  text,
  type Infer,
} from '@/utils/parsing/schema';

import { moreWineParts, vintage, wineParts } from './identity';

export const importBatch = record({
  ImportBatchId: required(text),
  /** UTC, with milliseconds and without a time zone. */
  CreatedDate: withDefault(text, ''),
  /** "BRISK" for a receipt, "Bulk" for a spreadsheet. */
  Source: text,
  /** Remaining lines, identified or not. */
  ImportCount: withDefault(number, 0),
});
export type ImportBatch = Infer<typeof importBatch>;

/** "" and "none" mean that there is no location. */
const place = (value: unknown) => (value === '' || value === 'none' ? undefined : text(value));

/** The wine of a line. Absent until it is identified. */
const match = {
  iWine: id,
  /** Whether the member chose the wine. */
  Reviewed: flag,
  /** The name of the identified wine. */
  WineMap: text,
  Vintage: vintage,
  ...wineParts,
  ...moreWineParts,
  /** URL of the label image. */
  ImageName: (value: unknown) => getPictureUrl(text(value)),
};
export const matchFields = Object.keys(match) as (keyof typeof match)[];

/** One imported purchase. */
export const importLine = record({
  iBulkImport: required(id),
  ImportBatchId: required(text),
  Source: text,
  BottleState: code(BottleState),
  /** The wine as written in the source. */
  UserWine1: text,
  Quantity: number,
  BottleSize: text,
  Store: text,
  PurchaseDate: day,
  DeliveryDate: day,
  BottleCost: number,
  BottleCostCurrency: text,
  PurchaseNote: note,
  BottleNote: note,
  Location: place,
  Bin: text,
  /** Long name of the type. */
  ConsumptionType: text,
  ConsumptionDate: day,
  ConsumptionNote: note,
  /** How sure the service is of its match, in percent. */
  PremapScore: number,
  PremapTopWine: text,
  ...match,
});
export type BulkImport = Infer<typeof importLine>;

/** Response of POST `/bulk-imports/{id}/map`: only the fields of the new wine. */
export const matchedLine = record({ iBulkImport: required(id), ...match });

/** Response of PATCH `/bulk-imports`. */
export const editedLines = record({ data: withDefault(rows(importLine), []) });

/** Changes to one line in the body of PATCH `/bulk-imports`. Absent fields stay unchanged. */
export type BulkImportEdit = {
  iBulkImport: number;
  BottleNote?: string;
  BottleSize?: BottleSizeLabel;
  Quantity?: number;
  BottleCost?: number;
  BottleCostCurrency?: string;
  /** The type's code, although the line contains its long name. */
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
