import type { WineBottleResponse } from '@/api/records/bottle';
import { BottleState } from '@/constants/bottles';

import { CELLAR_BOTTLE_FIELDS, mapWineBottleReponseToCellarBottle } from './cellarBottle';
import { reuseUnchangedBottles } from './reuseUnchangedBottles';
import { readBottleRow } from './readBottleRow';
import { createBottle } from './testBottles';

it('renames the fields of a row and changes nothing else', () => {
  const row = {
    iBottle: 7,
    PScore: '90-93',
    UPCInfo: '[]',
    Value: null,
    Country: {},
    BR: '',
    BRBegin: 2020,
    NewOnServer: 1,
  };
  expect(mapWineBottleReponseToCellarBottle(row as unknown as WineBottleResponse)).toStrictEqual({
    iBottle: 7,
    pScore: '90-93',
    upcInfo: '[]',
    BR: '',
    BRBegin: 2020,
  });
});

it('maps each field of a row to its own name', () => {
  expect(new Set(CELLAR_BOTTLE_FIELDS).size).toBe(CELLAR_BOTTLE_FIELDS.length);
});

it('reuses the bottles that a new response repeats', () => {
  const existing = { 1: createBottle(1), 2: createBottle(2, { bin: 'A1' }) };
  const fresh = [createBottle(2), createBottle(1), createBottle(3)];
  const [changed, same, added] = reuseUnchangedBottles(existing, fresh);
  expect(same).toBe(existing[1]);
  expect([changed, added]).toEqual([fresh[0], fresh[2]]);
  expect(changed).toBe(fresh[0]);
});

it('reuses a bottle whose missing date arrives as zeros, and whose note ends with a blank line', () => {
  const texts = { PurchaseDate: '0000-00-00', BottleNote: 'Gift\n' };
  const row = { iBottle: 1, iWine: 5, BottleState: BottleState.IN_MY_CELLAR, ...texts };
  const existing = readBottleRow(row);
  expect([existing?.purchaseDate, existing?.bottleNote]).toEqual([undefined, 'Gift']);
  expect(readBottleRow(row, existing)).toBe(existing);
  expect(readBottleRow({ ...row, PurchaseDate: '2026-02-28' }, existing)?.purchaseDate).toBe('2026-02-28');
  expect(readBottleRow({ ...row, PurchaseDate: '2026-02-28 00:00:00' }, existing)?.purchaseDate).toBe('2026-02-28');
  expect(readBottleRow({ ...row, PurchaseDate: '2026-2-8T23:00:00' }, existing)?.purchaseDate).toBe('2026-02-08');
});
