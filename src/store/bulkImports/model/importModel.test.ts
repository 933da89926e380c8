import type { BulkImport } from '@/api/records/bulkImport';
import { BottleState } from '@/constants/bottles';
import { createFormValues } from '@/store/collection/model/bottleForms/testFormValues';

import { getEditBulkImportsPayload } from './getEditBulkImportsPayload';
import { getImportData } from './getImportData';
import { getBulkImportWineBottleCounts, sortBulkImports } from './importLines';

const { IN_MY_CELLAR, PENDING, CONSUMED } = BottleState;
const line = (fields: object) => fields as BulkImport;

it('sorts the least certain matches first, then by name', () => {
  const lines = [
    line({ iWine: 2, WineMap: 'Éclat', UserWine1: 'B' }),
    line({ UserWine1: 'C' }),
    line({ iWine: 1, WineMap: 'Dune', UserWine1: 'A', PremapScore: 0 }),
    line({ PremapScore: 100 }),
    line({ PremapScore: 40 }),
  ];
  expect([...lines].sort(sortBulkImports).map((each) => lines.indexOf(each))).toEqual([4, 3, 2, 0, 1]);
});

it.each([
  [[{ Quantity: 3, iWine: 7 }, { Quantity: 1, iWine: 7 }, {}], { numberOfBottles: 4, numberOfWines: 1 }],
  [[], {}],
])('counts %j', (lines, counts) => expect(getBulkImportWineBottleCounts(lines.map(line))).toEqual(counts));

it.each([
  [
    { BottleState: PENDING, Quantity: 3 },
    { scope: 'pending', pendingCount: 3, cellarCount: 0, consumedCount: 0 },
  ],
  [
    { BottleState: 5, Quantity: 3 },
    { scope: 'pending', pendingCount: 0 },
  ],
  [
    { BottleState: IN_MY_CELLAR, Quantity: 1, iWine: 7, WineMap: 'Dune' },
    { scope: 'cellar', title: 'Dune' },
  ],
  [
    { BottleState: IN_MY_CELLAR, BottleSize: '1.5L', BottleCost: 20, Store: 'Harbour', Location: 'Attic', Bin: 'A1' },
    { size: '1.5L', price: 20, storeName: 'Harbour', locations: [{ location: 'Attic', bin: 'A1' }] },
  ],
])('describes the line %j', (fields, expected) => expect(getImportData(line(fields))).toMatchObject(expected));

const DAY = '2025-06-14';
const values = createFormValues({
  bottleSize: 1,
  deliveryDate: 'Multiple',
  consumptionType: 2,
  consumptionDate: new Date(DAY),
  consumptionNote: '',
});
const place = { Location: 'Attic', Bin: 'C3' };

it.each([
  ['only the quantity', { quantity: true }, {}, { ...place, Quantity: 6 }],
  [
    'the price but not its currency, and the size',
    { bottleCostAndCurrency: { cost: true, currency: false }, bottleSize: true },
    {},
    { ...place, BottleCost: 12.5, BottleSize: '1.5L' },
  ],
  [
    'the currency, the notes and the day of delivery',
    { bottleCostAndCurrency: { currency: true }, bottleNote: true, purchaseNote: true, deliveryDate: true },
    { deliveryDate: new Date(DAY), bottleNote: 'Signed\n\n' },
    { ...place, BottleCostCurrency: 'EUR', BottleNote: 'Signed', PurchaseNote: 'Gift', DeliveryDate: DAY },
  ],
  [
    'no empty price',
    { bottleCostAndCurrency: { cost: true } },
    { bottleCostAndCurrency: { cost: '', currency: 'EUR' } },
    place,
  ],
  [
    'how the bottles were consumed',
    { status: true, consumptionType: true, consumptionNote: true, consumptionDate: true },
    { status: CONSUMED },
    { BottleState: CONSUMED, ConsumptionType: 2, ConsumptionNote: '', ConsumptionDate: DAY },
  ],
  ['no consumption type once its field is hidden', { consumptionType: true }, {}, place],
])('an edit of one line sends %s', (_, changed, changes, expected) => {
  expect(getEditBulkImportsPayload([7], { ...values, ...changes }, changed, [])).toEqual([
    { iBulkImport: 7, BottleState: IN_MY_CELLAR, ...expected },
  ]);
});

it('an edit of several lines keeps the values that differ between them', () => {
  const lines = [line({ BottleState: CONSUMED }), line({ BottleState: IN_MY_CELLAR }), undefined];
  const changed = { purchaseDate: true, deliveryDate: true, quantity: true, storeName: true };
  const edits = { PurchaseDate: DAY, Store: 'Harbour' };
  expect(getEditBulkImportsPayload([7, 8, 9], { ...values, status: undefined }, changed, lines)).toEqual([
    { iBulkImport: 7, BottleState: CONSUMED, ...edits },
    { iBulkImport: 8, BottleState: IN_MY_CELLAR, ...edits },
    { iBulkImport: 9, BottleState: PENDING, ...edits },
  ]);
  const mixed = { ...values, location: 'Multiple', bin: 'A1' };
  expect(getEditBulkImportsPayload([7, 8], mixed, {}, lines)).toEqual(
    [7, 8].map((iBulkImport) => ({ iBulkImport, BottleState: IN_MY_CELLAR, Bin: 'A1' })),
  );
});
