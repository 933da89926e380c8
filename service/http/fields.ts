import { z } from 'zod';

import { BottleSizeKey, BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';
import { cutToDay } from '@/utils/isoDates';

import { isCurrency } from '../responses/money';

// Fields that several requests share. Forms show the error texts below the field that they are about.

/** Ids in bodies must be numbers. Some lists contain strings: an app that sends those on should fail here. */
export const recordId = z.number().int();

export const oneOf = <Value extends number>(values: Record<string, Value>, message = 'There is no such choice.') =>
  z.custom<Value>((value) => Object.values<unknown>(values).includes(value), message);

export const sizeCode = oneOf(BottleSizeKey, 'There is no such bottle size.');
const NO_SUCH_KIND = 'There is no such kind of consumption.';
export const consumptionKind = oneOf(ConsumptionTypeKey, NO_SUCH_KIND);
/** Type 0 deletes bottles. */
export const kindOfConsumed = consumptionKind.refine((kind) => kind !== ConsumptionTypeKey.DELETE_BOTTLE, NO_SUCH_KIND);
export const bottleState = oneOf(BottleState);

export const text = (length: number) => z.string().max(length, `Please use at most ${length} characters.`);
export const bottleNote = text(NOTE_LENGTHS.BOTTLE);
export const purchaseNote = text(NOTE_LENGTHS.PURCHASE);
export const consumptionNote = text(NOTE_LENGTHS.CONSUMPTION);

export const handle = z.string().regex(/\S/, 'Please choose a handle.');

export const flag = z.union([z.literal(0), z.literal(1)]);

export const date = z.iso.date('This is not a date.');
/** "" where the member has chosen none. */
export const dateOrNone = z.union([date, z.literal('')], 'This is not a date.');
/** Rejects `null`: an invalid number is parsed as `NaN`, which JSON turns into `null`. */
export const price = z.number('Enter a price of 0 or more.').nonnegative('Enter a price of 0 or more.');
/** Here `null` means no price. */
export const priceOrNone = price.nullable();
export const currency = z.string().refine((code) => code === '' || isCurrency(code), 'There is no such currency.');
/** Without a limit, a mistyped number can use up the memory. */
export const quantity = z
  .number()
  .int()
  .min(1, 'Add at least one bottle.')
  .max(10_000, 'Add at most 10,000 bottles at a time.');
export const inventory = z.array(recordId).min(1, 'Please choose a bottle.');

/** A day, or the timestamp that quick consumption sends: its UTC day counts. */
export const consumptionDay = z.union([date, z.iso.datetime().transform(cutToDay)], 'This is not a date.');

export const purchaseFields = {
  iSize: sizeCode.optional(),
  bottleCost: price.optional(),
  bottleCostCurrency: currency.optional(),
  purchaseDate: dateOrNone.optional(),
  purchaseNote: purchaseNote.optional(),
  storeName: z.string().optional(),
};
