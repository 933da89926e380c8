import { ConsumptionTypeKey } from '@/constants/bottles';

import type { ConsumeBottlesFormValues } from './bottleFormValues';
import {
  getConsumeInCellarPayload,
  getConsumeNotInCellarPayload,
  getConsumptionNotePayload,
  getEditCellarConsumedBottlesPayload,
  getEditConsumedNonCellarBottlesPayload,
} from './drinkingPayloads';

const { DRANK_FROM_CELLAR, SOLD_OR_TRADED, HAD_A_TASTE } = ConsumptionTypeKey;
const consumptionDate = new Date('2025-06-14');
const day = '2025-06-14';

const values: ConsumeBottlesFormValues = {
  iBottles: [7, 8],
  consumptionType: DRANK_FROM_CELLAR,
  consumptionDate,
  consumptionNote: '',
  purchaseNote: '',
  bottleCostAndCurrency: { cost: '9,5', currency: 'EUR' },
  consumptionRevenueCostAndCurrency: { cost: '12,50', currency: '' },
};

it.each<[string, Partial<ConsumeBottlesFormValues>, object]>([
  ['drunk', {}, { consumptionType: 1 }],
  ['sold', { consumptionType: SOLD_OR_TRADED }, { consumptionType: 4, consumptionRevenue: 12.5 }],
  [
    'sold without revenue',
    { consumptionType: SOLD_OR_TRADED, consumptionRevenueCostAndCurrency: { cost: '', currency: 'EUR' } },
    { consumptionType: 4, consumptionRevenue: 0, consumptionRevenueCurrency: 'EUR' },
  ],
])('consumes bottles from the cellar that were %s', (_, changes, expected) => {
  expect(getConsumeInCellarPayload({ ...values, ...changes }, 'USD')).toEqual({
    inventory: [7, 8],
    consumptionDate: day,
    consumptionNote: '',
    consumptionRevenueCurrency: 'USD',
    ...expected,
  });
});

it('records a taste with the price that was typed before its field was hidden', () => {
  expect(getConsumeNotInCellarPayload({ ...values, consumptionType: HAD_A_TASTE }, 'USD')).toEqual({
    iSize: 4,
    purchaseNote: '',
    bottleCost: 9.5,
    bottleCostCurrency: 'EUR',
    consumptionNote: '',
    consumptionDate: day,
    consumptionType: 6,
    consumptionRevenueCurrency: 'EUR',
  });
});

const details = { consumptionType: SOLD_OR_TRADED, consumptionDate, consumptionNote: 'Corked' };
const consumptionRevenueCostAndCurrency = { cost: '12,50', currency: 'EUR' };

it.each([
  ['only the date when nothing was changed', {}, {}],
  ['a changed note', { consumptionNote: true }, { consumptionNote: 'Corked' }],
  [
    'a revenue whose currency was changed',
    { consumptionType: true, consumptionRevenueCostAndCurrency: { cost: false, currency: true } },
    { consumptionType: 4, consumptionRevenue: 12.5, consumptionRevenueCurrency: 'EUR' },
  ],
])('an edit of bottles consumed from the cellar sends %s', (_, dirtyFields, expected) => {
  const data = { ...details, consumptionRevenueCostAndCurrency };
  expect(getEditCellarConsumedBottlesPayload({ data, bottleIds: [7], dirtyFields })).toEqual({
    inventory: [7],
    consumptionDate: day,
    ...expected,
  });
});

it.each([
  ['nothing was changed', {}, {}],
  [
    'everything was changed',
    { consumptionDate: true, purchaseNote: true },
    { consumptionDate: day, purchaseNote: 'Lunch' },
  ],
])('an edit of bottles consumed elsewhere sends type, size and price when %s', (_, dirtyFields, expected) => {
  const bottleCostAndCurrency = { cost: '', currency: 'EUR' };
  const edited = { ...details, inventory: [7], bottleSize: 1, purchaseNote: 'Lunch', bottleCostAndCurrency } as const;
  expect(getEditConsumedNonCellarBottlesPayload({ ...edited, inventory: [7] }, dirtyFields)).toEqual({
    inventory: [7],
    consumptionType: 4,
    iSize: 1,
    bottleCost: 0,
    bottleCostCurrency: 'EUR',
    consumptionRevenueCurrency: 'EUR',
    ...expected,
  });
});

it('sends a note with the currencies that all bottles share', () => {
  const bottle = { iBottle: 7, iWine: 5, BottleState: 0, BottleCostCurrency: 'EUR', ConsumptionRevenueCurrency: 'USD' };
  const others = { ...bottle, iBottle: 8, ConsumptionRevenueCurrency: undefined };
  expect(getConsumptionNotePayload([bottle, others], '')).toEqual({
    inventory: [7, 8],
    consumptionNote: '',
    bottleCostCurrency: 'EUR',
  });
});
