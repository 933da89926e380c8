import { BottleState, type BottleSizeLabel, type ConsumptionTypeKey } from '@/constants/bottles';
import { getPictureUrl } from '@/platform/imageUrls';
import { code, day, flag, id, needed, number, or, record, rows, text, type Read } from '@/utils/answers/reading';

import { moreWineParts, vintage, wineParts } from './identity';

export const importBatch = record({
  ImportBatchId: needed(text),
  /** UTC, with milliseconds and without a zone. */
  CreatedDate: or(text, ''),
  /** "BRISK" for a receipt, "Bulk" for a spreadsheet. */
  Source: text,
  /** Lines still waiting, identified or not. */
  ImportCount: or(number, 0),
});
export type ImportBatch = Read<typeof importBatch>;

/** Without a place the service sends "" or "none". */
const place = (value: unknown) => (value === '' || value === 'none' ? undefined : text(value));

/** What a line tells of its wine, absent while that is unidentified. */
const match = {
  iWine: id,
  /** The member chose the wine. */
  Reviewed: flag,
  /** The name of the identified wine. */
  WineMap: text,
  Vintage: vintage,
  ...wineParts,
  ...moreWineParts,
  /** The address of the label's picture. */
  ImageName: (value: unknown) => getPictureUrl(text(value)),
};
export const matchFields = Object.keys(match) as (keyof typeof match)[];

/** One imported purchase. */
export const importLine = record({
  iBulkImport: needed(id),
  ImportBatchId: needed(text),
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
  PurchaseNote: text,
  BottleNote: text,
  Location: place,
  Bin: text,
  /** The kind's long text. */
  ConsumptionType: text,
  ConsumptionDate: day,
  ConsumptionNote: text,
  /** 1 to 100. */
  PremapScore: number,
  PremapTopWine: text,
  ...match,
});
export type BulkImport = Read<typeof importLine>;

/** Answer of POST `/bulk-imports/{id}/map`, as far as it tells of the new wine. */
export const matchedLine = record({ iBulkImport: needed(id), ...match });

/** Answer of PATCH `/bulk-imports`. */
export const editedLines = record({ data: or(rows(importLine), []) });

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
