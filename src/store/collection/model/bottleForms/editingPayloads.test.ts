import { BottleState, MIXED_CODE } from '@/constants/bottles';

import type { Bottle } from '../bottles/bottle';
import { type EditFormValues, getEditConsumedBottlesPayload, getInCellarPendingPayload } from './editingPayloads';
import { createFormValues } from './testFormValues';

const { PENDING, CONSUMED } = BottleState;
const [BOUGHT, DELIVERED] = ['2025-06-14', '2025-07-01'];

const values = {
  ...createFormValues({
    bin: 'Multiple',
    deliveryDate: new Date(DELIVERED),
    consumptionType: 1,
    consumptionDate: new Date(DELIVERED),
    consumptionNote: '',
  }),
  inventory: [7, 8],
};

const bottle = (BottleCostCurrency: string, ConsumptionRevenueCurrency?: string) =>
  ({ BottleCostCurrency, ConsumptionRevenueCurrency }) as Bottle;
const alike = [bottle('EUR'), bottle('EUR')];
const mixed = [bottle('EUR', 'EUR'), bottle('USD', 'USD')];
const ofOtherDays = alike.map((one, index) => {
  const day = `2024-03-0${index + 1}`;
  return { ...one, PurchaseDate: day, DeliveryDate: day };
});

type Case = {
  changes?: Partial<EditFormValues>;
  changed?: object;
  bottles?: Bottle[];
  body: object;
};

it.each<[string, Case]>([
  ['nothing', { body: {} }],
  ['nothing of bottles bought in two currencies', { bottles: mixed, body: { bottleCostCurrency: undefined } }],
  ['the store', { changed: { storeName: true }, body: { storeName: 'Harbour', bottleCostCurrency: undefined } }],
  [
    'the currency',
    { changed: { bottleCostAndCurrency: { currency: true } }, bottles: mixed, body: { bottleCost: 12.5 } },
  ],
  [
    'nothing when the price is cleared',
    {
      changes: { bottleCostAndCurrency: { cost: '', currency: 'EUR' } },
      changed: { bottleCostAndCurrency: true },
      body: {},
    },
  ],
  [
    'both dates, to the same day',
    {
      changes: { deliveryDate: new Date(BOUGHT) },
      changed: { purchaseDate: true, deliveryDate: true },
      body: { purchaseDate: BOUGHT, deliveryDate: BOUGHT, bottleCostCurrency: undefined },
    },
  ],
  [
    'the place, but not the note',
    { changed: { location: true, bin: true, bottleNote: false }, body: { location: 'Attic' } },
  ],
  [
    'the note, without its blank lines',
    { changes: { bottleNote: 'Signed\n\n' }, changed: { bottleNote: true }, body: { bottleNote: 'Signed' } },
  ],
  ['the state to delivered, which sends the place', { changed: { status: true }, body: { location: 'Attic' } }],
  [
    'the place and then the state to pending',
    { changes: { status: PENDING }, changed: { location: true }, body: { deliveryState: 'pending' } },
  ],
])('an edit changes %s', (_, { changes, changed = {}, bottles = alike, body }) => {
  expect(getInCellarPendingPayload({ ...values, ...changes }, changed, bottles)).toEqual({
    inventory: [7, 8],
    deliveryState: 'delivered',
    bottleCostCurrency: 'EUR',
    ...body,
  });
});

const differing = { bottleSize: MIXED_CODE, consumptionDate: 'Multiple', purchaseDate: 'Multiple' } as const;

it.each<[string, Case]>([
  ['nothing', { body: {} }],
  [
    'nothing of bottles that differ',
    {
      changes: { ...differing, deliveryDate: 'Multiple' },
      bottles: mixed,
      body: {
        iSize: undefined,
        consumptionDate: undefined,
        purchaseDate: undefined,
        deliveryDate: undefined,
        bottleCostCurrency: undefined,
        consumptionRevenueCurrency: undefined,
      },
    },
  ],
  [
    'the purchase date, which the form copied to the delivery date',
    {
      changes: { deliveryDate: new Date(BOUGHT) },
      changed: { purchaseDate: true },
      bottles: ofOtherDays,
      body: { deliveryDate: undefined },
    },
  ],
  [
    'the purchase date, which was picked, copied to the delivery date and then corrected',
    { changed: { purchaseDate: true }, bottles: ofOtherDays, body: { deliveryDate: undefined } },
  ],
  [
    'the delivery date, which the form copied to the purchase date',
    {
      changes: { purchaseDate: new Date(DELIVERED) },
      changed: { deliveryDate: true },
      bottles: ofOtherDays,
      body: { purchaseDate: undefined },
    },
  ],
  [
    'the delivery date, to the day that the form shows for a missing purchase date',
    {
      changes: { purchaseDate: new Date(DELIVERED) },
      changed: { deliveryDate: true },
      body: { purchaseDate: DELIVERED },
    },
  ],
  [
    'the note of bottles that were sold in another currency',
    {
      changed: { consumptionNote: true, location: true },
      bottles: [bottle('EUR', 'GBP'), bottle('EUR')],
      body: { consumptionNote: '', consumptionRevenueCurrency: 'GBP' },
    },
  ],
])('an edit of consumed bottles changes %s', (_, { changes, changed = {}, bottles = alike, body }) => {
  const edited = { ...values, status: CONSUMED, ...changes };
  expect(getEditConsumedBottlesPayload(edited, changed, bottles)).toEqual({
    inventory: [7, 8],
    iSize: 4,
    consumptionType: 1,
    consumptionDate: DELIVERED,
    purchaseDate: BOUGHT,
    deliveryDate: DELIVERED,
    bottleCostCurrency: 'EUR',
    consumptionRevenueCurrency: 'EUR',
    ...body,
  });
});
