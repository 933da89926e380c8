import { BottleState } from '@/constants/bottles';

import type { BottleFormValues } from './bottleFormValues';
import { getAddBottlesPayload, getUpdatePurchasePayload } from './buyingPayloads';
import { createFormValues } from './testFormValues';

const DAY = new Date('2025-06-14');

const body = {
  quantity: 6,
  iSize: 4,
  location: 'Attic',
  bin: 'C3',
  storeName: 'Harbour',
  bottleCost: 12.5,
  bottleCostCurrency: 'EUR',
  bottleNote: 'Signed',
  purchaseNote: 'Gift',
  purchaseDate: '2025-06-14',
  deliveryState: 'delivered',
};

it.each<[string, Partial<BottleFormValues>, object]>([
  ['bottles in the cellar', { bottleNote: 'Signed\n\n' }, body],
  [
    'pending bottles, which have no location and bin',
    { status: BottleState.PENDING, deliveryDate: new Date('2025-07-01') },
    { ...body, deliveryState: 'pending', deliveryDate: '2025-07-01', location: undefined, bin: undefined },
  ],
  [
    'bottles without price and date',
    { bottleCostAndCurrency: { cost: ' ' }, purchaseDate: undefined },
    { ...body, bottleCost: 0, bottleCostCurrency: '', purchaseDate: '' },
  ],
])('adds %s', (_, changes, expected) => {
  expect(getAddBottlesPayload(createFormValues(changes))).toMatchObject(expected);
});

it.each([
  ['18,5', 18.5],
  ['0', 0],
  ['', undefined],
  [undefined, undefined],
])('sends the price "%s" of a purchase as %d', (bottleCost, expected) => {
  const purchase = { purchaseDate: DAY, deliveryDate: new Date('2025-07-01'), purchaseNote: 'Gift', bottleCost };
  const bottleCostCurrency = { CurrencyCode: 'EUR', CurrencyName: 'Euro' };
  expect(getUpdatePurchasePayload({ ...purchase, bottleCostCurrency }, { deliveryDate: true })).toEqual({
    bottleCost: expected,
    bottleCostCurrency: 'EUR',
    purchaseDate: '2025-06-14',
    deliveryDate: '2025-07-01',
    purchaseNote: 'Gift',
    storeName: '',
  });
});
