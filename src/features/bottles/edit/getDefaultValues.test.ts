import { BottleState } from '@/constants/bottles';
import type { Bottle } from '@/store/collection/model/bottles/bottle';

import { getDefaultValues } from './getDefaultValues';

const { IN_MY_CELLAR, PENDING, CONSUMED } = BottleState;
const [TODAY, BOUGHT, DELIVERED] = ['2026-01-31', '2024-05-03', '2024-05-20'];

const start = (...bottles: Partial<Bottle>[]) =>
  getDefaultValues(
    bottles.map((fields, index) => ({ iBottle: index + 1, iWine: 7, BottleState: IN_MY_CELLAR, ...fields })),
    { location: 'Attic', currency: 'CHF' },
  );

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 0, 31, 12) }));
afterEach(() => jest.useRealTimers());

it.each<[string, Partial<Bottle>[], object]>([
  [
    'a bottle with few details',
    [{}],
    {
      iBottles: [1],
      bottleSize: 4,
      // It has neither a location nor a store.
      location: '',
      storeName: '',
      bottleCostAndCurrency: { cost: '', currency: 'CHF' },
      purchaseDate: new Date(TODAY),
      deliveryDate: undefined,
      consumptionType: 1,
      consumptionDate: new Date(TODAY),
    },
  ],
  ['a pending bottle', [{ BottleState: PENDING, Location: 'none' }], { status: PENDING, location: 'Attic' }],
  ['a delivery without a purchase', [{ DeliveryDate: DELIVERED }], { purchaseDate: new Date(DELIVERED) }],
  ['a date of zeros', [{ DeliveryDate: '0000-00-00' }], { deliveryDate: undefined }],
  ['an encoded note', [{ PurchaseNote: 'Paul&#8217;s' }], { purchaseNote: 'Paul’s' }],
  [
    'bottles that differ in all but the bin',
    [
      {
        iSize: 4,
        Location: 'Cellar',
        Bin: 'A2',
        StoreName: 'Corkwell',
        BottleCost: 12.5,
        BottleCostCurrency: 'EUR',
        PurchaseDate: BOUGHT,
        iConsumptionType: 2,
        BottleNote: 'Signed',
      },
      { iSize: 1, Location: 'Fridge', Bin: 'A2', BottleCost: 85, BottleCostCurrency: 'USD', PurchaseDate: DELIVERED },
    ],
    {
      bottleSize: -1,
      location: 'Multiple',
      bin: 'A2',
      storeName: 'Multiple',
      bottleCostAndCurrency: { cost: '', currency: 'CHF' },
      purchaseDate: 'Multiple',
      deliveryDate: undefined,
      consumptionType: -1,
      bottleNote: 'Multiple',
    },
  ],
  [
    'equal bottles, one of which lacks fields that are empty in the other',
    [
      { BottleState: CONSUMED, Bin: '', PurchaseDate: BOUGHT, ConsumptionNote: '' },
      { BottleState: CONSUMED, PurchaseDate: `${BOUGHT}T00:00:00` },
    ],
    { status: CONSUMED, bin: '', purchaseDate: new Date(BOUGHT), consumptionNote: '', consumptionDate: undefined },
  ],
])('starts with %s', (_, bottles, values) => expect(start(...bottles)).toMatchObject(values));
