import { z } from 'zod';

import { BottleSizeKey, BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';

import { isCurrency } from '../answers/money';

// Fields that several requests have in common.

/** A value of one of the shared enumerations. */
export const oneOf = <Value extends number>(values: Record<string, Value>, refusal = 'There is no such choice.') =>
  z.custom<Value>((value) => Object.values<unknown>(values).includes(value), refusal);

export const sizeCode = oneOf(BottleSizeKey, 'There is no such bottle size.');
export const consumptionKind = oneOf(ConsumptionTypeKey, 'There is no such kind of consumption.');
export const bottleState = oneOf(BottleState);

const text = (length: number) => z.string().max(length, `Please use at most ${length} characters.`);
export const bottleNote = text(NOTE_LENGTHS.BOTTLE);
export const purchaseNote = text(NOTE_LENGTHS.PURCHASE);
export const consumptionNote = text(NOTE_LENGTHS.CONSUMPTION);

/** How switches are sent. */
export const flag = z.union([z.literal(0), z.literal(1)]);

export const date = z.iso.date('This is not a date.');
/** "" where the member has chosen none. */
export const dateOrNone = z.union([date, z.literal('')], 'This is not a date.');
/** Null where the text of the field was no number. */
export const amount = z.number().nonnegative().nullable();
export const currency = z.union([z.literal(''), z.string().refine(isCurrency, 'There is no such currency.')]);
/** Whole requests name their bottles so. */
export const inventory = z.array(z.number().int()).min(1, 'Please choose a bottle.');

/** A day, or the moment of a consumption that was recorded with one press: its UTC day counts. */
export const consumptionDay = z.union(
  [date, z.iso.datetime().transform((moment) => moment.slice(0, 'yyyy-MM-dd'.length))],
  'This is not a date.',
);

/** What a request may say about the purchase of its bottles. */
export const purchaseFields = {
  iSize: sizeCode.optional(),
  bottleCost: amount.optional(),
  bottleCostCurrency: currency.optional(),
  purchaseDate: dateOrNone.optional(),
  purchaseNote: purchaseNote.optional(),
  storeName: z.string().optional(),
};
