import type { BottleResponse } from '@/api/records/bottle';
import type { AddBottlesPayload, ConsumeNotInCellarPayload, UpdateBottlesPayload } from '@/api/records/bottlePayloads';
import type { WinePurchasesResponse } from '@/api/records/purchase';
import { BottleState } from '@/constants/bottles';

import { createBottle } from '../cellarBottles/testBottles';
import {
  mapAddBottleToBottle,
  mapConsumeCellarBottleToBottle,
  mapConsumedNonCellarBottleToBottle,
  processUpdatedBottles,
} from './mapBottleRequests';
import {
  mapCellarBottleToBottle,
  mapDrinkableBottleToBottle,
  mapFetchBottleResponseToBottle,
  mapMyWineBottleToBottle,
  mapWinePurchaseToBottles,
} from './mapBottles';

const row = (fields: Partial<BottleResponse>) => ({
  iBottle: 5,
  iInventory: 5,
  iWine: 9,
  Size: '1.5L',
  iSize: 1,
  ...fields,
});

describe('bottles from responses', () => {
  it('keeps an unknown size of a collection bottle and generates its barcode', () => {
    const bottle = createBottle(12345, {
      size: '7ml',
      nativePriceCurrency: 'EUR',
      purchaseNote: 'Gift',
      bottleNote: 'Signed',
    });
    expect(mapCellarBottleToBottle(bottle)).toMatchObject({
      Size: '7ml',
      iSize: 4,
      SortSize: 12,
      Barcode: '012345',
      Currency: 'EUR',
      PurchaseNote: 'Gift',
      BottleNote: 'Signed',
    });
  });

  it.each([
    [true, BottleState.PENDING],
    [undefined, BottleState.IN_MY_CELLAR],
  ])("derives the state of a wine's bottle with Pending %s", (Pending, BottleState) => {
    expect(mapDrinkableBottleToBottle(row({ Pending, Price: 12, BottleCostCurrency: 'EUR' }), 9)).toMatchObject({
      BottleState,
      Currency: 'EUR',
      SortSize: 900,
    });
  });

  it.each([
    [0, undefined, undefined],
    [3, 'Restaurant purchase', 'Restaurant'],
  ])('reads the consumption type %i of a single bottle', (number, ConsumptionType, ShortType) => {
    const bottle = mapFetchBottleResponseToBottle(row({ ConsumptionType: number }));
    expect(bottle).toMatchObject({ iConsumptionType: number || undefined, ConsumptionType, ShortType, SortSize: 900 });
  });

  it('sets the location "none" for a row without one', () => {
    const bottle = { iBottle: 5, Location: '', NativePrice: 12, NativePriceCurrency: 'EUR' };
    expect(mapMyWineBottleToBottle(bottle)).toMatchObject({
      Location: 'none',
      BottleCost: 12,
      BottleCostCurrency: 'EUR',
    });
  });

  it('merges the fields of a purchase into its bottles', () => {
    const response = {
      wine: { iWine: 9, Wine: 'Nine' },
      purchases: [
        {
          iPurchase: 1,
          Size: '1.5L',
          StoreName: 'Shop',
          Bottles: [{ iBottle: 5 }, { iBottle: 6, StoreName: 'Fair' }],
        },
        { iPurchase: 2, Bottles: [] },
      ],
    } as unknown as WinePurchasesResponse;
    expect(mapWinePurchaseToBottles(response)).toMatchObject([
      { iBottle: 5, iWine: 9, Wine: 'Nine', iPurchase: 1, iSize: 1, SortSize: 900, StoreName: 'Shop' },
      { iBottle: 6, StoreName: 'Fair' },
    ]);
  });
});

describe('bottles from requests', () => {
  it('adds a pending bottle', () => {
    const payload = { iSize: 1, deliveryState: 'pending', purchaseDate: '2024-03-01', bottleCost: null };
    expect(mapAddBottleToBottle(payload as AddBottlesPayload, 12345, 9)).toMatchObject({
      iBottle: 12345,
      BottleState: BottleState.PENDING,
      DeliveryDate: '2024-03-01',
      BottleCost: 0,
      Size: '1.5L',
      Barcode: '0000012345',
    });
  });

  it('consumes bottles of the cellar, by default as drunk', () => {
    const payload = { inventory: [7, 8], consumptionType: 99 as never, consumptionDate: '2024-03-01' };
    const changes = {
      iWine: 9,
      BottleState: 0,
      iConsumptionType: 1,
      ShortType: 'Drank',
      ConsumptionDate: '2024-03-01',
    };
    expect(mapConsumeCellarBottleToBottle(9, payload)).toMatchObject([
      { iBottle: 7, ...changes },
      { iBottle: 8, ...changes },
    ]);
  });

  it.each([
    [3, 'Restaurant', 'Restaurant purchase'],
    [12, 'Tasted', "Drank from a friend's cellar"],
    [undefined, 'Tasted', 'Had a taste'],
  ])('consumes a bottle from elsewhere with the type %s', (consumptionType, StoreName, ConsumptionType) => {
    const payload = { iSize: 4, consumptionType, consumptionDate: '2024-03-01' } as ConsumeNotInCellarPayload;
    const bottle = mapConsumedNonCellarBottleToBottle({ ...payload, iBottle: 5, iWine: 9 });
    expect(bottle).toMatchObject({ StoreName, ConsumptionType, iConsumptionType: consumptionType, Barcode: '05' });
  });

  it.each<[string, Partial<UpdateBottlesPayload>, object]>([
    [
      'clears location and bin of a pending bottle',
      { deliveryState: 'pending', location: 'Cellar', iSize: 1, deliveryDate: '2024-03-01' },
      {
        Size: '1.5L',
        iSize: 1,
        SortSize: 900,
        size: '1.5L',
        BottleState: -1,
        Location: '',
        Bin: '',
        DeliveryDate: '2024-03-01',
      },
    ],
    [
      'changes only the fields in the request',
      { deliveryState: 'delivered', bin: '', bottleCost: 12 },
      { BottleState: 1, Bin: '', BottleCost: 12, Price: 12 },
    ],
  ])('%s', (_, payload, changes) => {
    const update = processUpdatedBottles({ inventory: [5, 6], ...payload } as UpdateBottlesPayload);
    expect(update).toStrictEqual([
      { id: 5, changes },
      { id: 6, changes },
    ]);
  });
});
