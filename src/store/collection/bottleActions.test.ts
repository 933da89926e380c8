import { pick } from 'es-toolkit/object/pick';
import { pickBy } from 'es-toolkit/object/pickBy';

import { emptyDetails } from '@/api/records/bottle';
import { mockApi } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { BottleSizeKey, BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import type { AppDispatch } from '@/store/store';
import { startSlices } from '@/store/testing/startSlices';

import { bottlesSlice, selectAllBottles, selectAllPurchases, selectBottlesByIds } from './bottlesSlice';
import * as actions from './bottleThunks';
import { cellarSlice } from './cellarSlice';
import { fetchBottlesThunk } from './cellarThunks';
import { getAddBottlesPayload } from './model/bottleForms/buyingPayloads';
import { createFormValues } from './model/bottleForms/testFormValues';
import type { Bottle } from './model/bottles/bottle';
import { CELLAR_BOTTLE_FIELDS } from './model/cellarBottles/cellarBottle';

/** The local service's member has bottles of it in all states. */
const WINE = 112015;
const OTHER_WINE = 122010;
const [CELLARED, OTHER, DRUNK, PENDING] = [10001, 10002, 10006, 10009];
/** In another bin than the other two in the cellar. */
const B10 = 10003;
const [DAY, EARLIER] = ['2025-06-14', '2024-02-03'];
const { IN_MY_CELLAR, CONSUMED } = BottleState;
const { GAVE_AS_GIFT, SOLD_OR_TRADED, HAD_A_TASTE, DELETE_BOTTLE, SPOILED_NOT_RETURNED } = ConsumptionTypeKey;

const startDevice = () => startSlices({ bottles: bottlesSlice.reducer, mycellar: cellarSlice.reducer });

async function loadDevice() {
  const device = startDevice();
  await device.dispatch(fetchBottlesThunk()).unwrap();
  await device.dispatch(actions.fetchMyBottlesByWineThunk(WINE)).unwrap();
  return device;
}

/** Only correct after the next load. */
const stale = ['Price', 'Value', 'price', 'value', 'iPurchase', 'binSort', 'iConsumptionType'];
const isFresh = (field: string) => !stale.includes(field);
const moreFields = ['BottleState', 'Size', 'iSize', 'SortSize', 'BottleCostCurrency'];
const bottleFields = [...moreFields, ...Object.keys(emptyDetails)].filter(isFresh) as (keyof Bottle)[];
const listedFields = CELLAR_BOTTLE_FIELDS.filter(isFresh);

/** Empty strings, missing fields and "none" all mean that there is no value. */
const read = <Entry extends object>(entry: Entry | undefined, fields: (keyof Entry)[]) =>
  entry && pickBy(pick(entry, fields), (value) => ![undefined, '', 'none'].includes(value as string));

type Device = Awaited<ReturnType<typeof loadDevice>>;

const readBottle = ({ getState }: Device, id: number) => read(getState().bottles.bottles.entities[id], bottleFields);
const readListed = ({ getState }: Device, id: number) => read(getState().mycellar.bottles.entities[id], listedFields);

let device: Device;
let member: Awaited<ReturnType<typeof connectToService>>['member'];

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  ({ member } = await connectToService());
  device = await loadDevice();
});

const { quantity, ...edit } = getAddBottlesPayload(
  createFormValues({
    quantity: 2,
    bottleSize: BottleSizeKey['1.5L'],
    purchaseDate: new Date(EARLIER),
    deliveryDate: new Date(DAY),
  }),
);
const consumption = { consumptionDate: DAY, consumptionNote: 'Too warm' };

type Change = (dispatch: AppDispatch) => { unwrap: () => Promise<unknown> };

const changes: [string, Change, number, Partial<Bottle> | undefined][] = [
  [
    'moved',
    (dispatch) =>
      dispatch(actions.relocateBottlesThunk({ inventory: [OTHER, CELLARED], location: 'Attic', bin: 'C3' })),
    CELLARED,
    { Location: 'Attic', Bin: 'C3' },
  ],
  [
    'moved out of its bin',
    (dispatch) => dispatch(actions.relocateBottlesThunk({ inventory: [CELLARED], location: 'Attic', bin: '(n/a)' })),
    CELLARED,
    { Location: 'Attic' },
  ],
  [
    'edited',
    (dispatch) => dispatch(actions.updateBottlesThunk({ ...edit, inventory: [CELLARED] })),
    CELLARED,
    { Size: '1.5L', Bin: 'C3', BottleNote: 'Signed', BottleCost: 12.5, DeliveryDate: DAY },
  ],
  [
    'delivered',
    (dispatch) => dispatch(actions.updateBottlesThunk({ ...edit, inventory: [PENDING] })),
    PENDING,
    { BottleState: IN_MY_CELLAR, Location: 'Attic' },
  ],
  [
    'made pending',
    (dispatch) => dispatch(actions.updateBottlesThunk({ ...edit, deliveryState: 'pending', inventory: [CELLARED] })),
    CELLARED,
    { BottleState: BottleState.PENDING, DeliveryDate: DAY },
  ],
  [
    'un-drunk',
    (dispatch) => dispatch(actions.undrinkBottlesThunk({ wineId: WINE, bottleIds: [DRUNK] })),
    DRUNK,
    { BottleState: IN_MY_CELLAR },
  ],
  [
    'saved unchanged, with the currency that the form shows,',
    (dispatch) =>
      dispatch(
        actions.updateBottlesThunk({ inventory: [CELLARED], deliveryState: 'delivered', bottleCostCurrency: 'CHF' }),
      ),
    CELLARED,
    { BottleState: IN_MY_CELLAR },
  ],
  [
    'drunk',
    (dispatch) =>
      dispatch(
        actions.consumeBottleInCellarThunk({
          wineId: WINE,
          payload: { ...consumption, inventory: [CELLARED], consumptionType: GAVE_AS_GIFT },
        }),
      ),
    CELLARED,
    { BottleState: CONSUMED, ShortType: 'Gifted', ConsumptionNote: 'Too warm' },
  ],
  [
    'changed to spoiled after it was drunk',
    (dispatch) =>
      dispatch(
        actions.editConsumedBottlesThunk({
          wineId: WINE,
          bottlesPayload: { ...consumption, inventory: [DRUNK], consumptionType: SPOILED_NOT_RETURNED, iSize: 1 },
        }),
      ),
    DRUNK,
    { ConsumptionDate: DAY, Size: '1.5L' },
  ],
  [
    'changed to sold after it was drunk',
    (dispatch) =>
      dispatch(
        actions.editConsumedCellarBottlesThunk({
          wineId: WINE,
          bottlesPayload: {
            ...consumption,
            inventory: [DRUNK],
            consumptionType: SOLD_OR_TRADED,
            consumptionRevenue: 90,
            consumptionRevenueCurrency: 'EUR',
          },
        }),
      ),
    DRUNK,
    { ShortType: 'Sold', ConsumptionNote: 'Too warm', ConsumptionRevenue: 90 },
  ],
  [
    'deleted after it was drunk',
    (dispatch) =>
      dispatch(
        actions.editConsumedBottlesThunk({
          wineId: WINE,
          bottlesPayload: { inventory: [DRUNK], consumptionType: DELETE_BOTTLE },
        }),
      ),
    DRUNK,
    undefined,
  ],
];

it.each(changes)('a bottle that was %s equals the one that another device loads', async (_, change, id, expected) => {
  await change(device.dispatch).unwrap();
  const other = await loadDevice();
  const bottle = readBottle(device, id);
  if (expected) expect(bottle).toMatchObject(expected);
  expect(bottle).toEqual(expected && readBottle(other, id));
  expect(readBottle(other, id)).toEqual(bottle);
  expect(readListed(device, id)).toEqual(readListed(other, id));
});

it.each(changes)('a bottle that was %s has the same data elsewhere after a lost response', async (_, change, id) => {
  const requests = mockApi(async ({ request, body }) => {
    const isFirst = requests.length === 1;
    const [method = '', path = ''] = request.split(' ');
    const response = await member.send(method.toUpperCase() as 'POST', path, JSON.parse(String(body)) as object);
    return isFirst ? {} : response;
  });
  await change(device.dispatch).unwrap();
  const other = await loadDevice();
  expect(readBottle(device, id)).toEqual(readBottle(other, id));
  expect(readListed(device, id)).toEqual(readListed(other, id));
});

it.each<[string, Change]>([
  ['moved', (dispatch) => dispatch(actions.relocateBottlesThunk({ inventory: [B10], location: 'Cellar', bin: 'A2' }))],
  [
    'edited',
    (dispatch) => dispatch(actions.updateBottlesThunk({ inventory: [B10], deliveryState: 'delivered', bin: 'A2' })),
  ],
])('a bottle that was %s into a bin is listed with the others there', async (_, change) => {
  await change(device.dispatch).unwrap();
  const { entities } = device.getState().mycellar.bottles;
  expect(entities[B10]).toMatchObject(pick(entities[CELLARED]!, ['bin', 'binSort']));
});

it('new bottles equal those that another device loads', async () => {
  const added = await device
    .dispatch(actions.addBottleThunk({ wineId: WINE, payload: { ...edit, quantity } }))
    .unwrap();
  const tasted = await device
    .dispatch(
      actions.consumeBottleNotInCellarThunk({
        wineId: WINE,
        payload: { ...consumption, iSize: 4, consumptionType: HAD_A_TASTE, bottleCost: 9, bottleCostCurrency: 'USD' },
      }),
    )
    .unwrap();
  const ids = [...added, tasted!].map(({ iBottle }) => iBottle);
  expect(new Set(ids).size).toBe(3);
  const other = await loadDevice();
  for (const id of ids) expect(readBottle(device, id)).toEqual(readBottle(other, id));
});

it.each<[string, Change, number]>([
  ['a consumed bottle', (dispatch) => dispatch(actions.fetchBottleThunk(DRUNK)), DRUNK],
  ['a bottle', (dispatch) => dispatch(actions.fetchBottleThunk(CELLARED)), CELLARED],
  ['the unconsumed bottles of the wine', (dispatch) => dispatch(actions.fetchWineBottlesThunk(WINE)), PENDING],
  ['the purchases of the wine', (dispatch) => dispatch(actions.getWinePurchasesThunk(WINE)), CELLARED],
])('loading %s stores the same record as loading all bottles of the wine', async (_, fetch, id) => {
  const other = startDevice();
  await fetch(other.dispatch).unwrap();
  expect(readBottle(other, id)).toEqual(readBottle(device, id));
});

it('a bottle consumed from a card of the collection is in the store for the next screens', async () => {
  const other = startDevice();
  await other.dispatch(fetchBottlesThunk()).unwrap();
  const payload = { ...consumption, inventory: [CELLARED, 1], consumptionType: GAVE_AS_GIFT };
  mockApi(() => ({ status: 200, body: {} }));
  await other.dispatch(actions.consumeBottleInCellarThunk({ wineId: WINE, payload })).unwrap();
  const { Size, StoreName } = readBottle(device, CELLARED)!;
  expect(readBottle(other, CELLARED)).toMatchObject({ Size, StoreName, BottleState: CONSUMED, ShortType: 'Gifted' });
  expect(readBottle(other, 1)).toBeUndefined();
});

it('reloading a wine removes its bottles that were deleted elsewhere, and keeps those of other wines', async () => {
  await device.dispatch(actions.fetchMyBottlesByWineThunk(OTHER_WINE)).unwrap();
  const count = selectAllBottles(device.getState()).length;
  const other = await loadDevice();
  await other.dispatch(actions.deleteBottlesThunk({ wineId: WINE, inventory: [CELLARED] })).unwrap();
  expect(readBottle(other, CELLARED)).toBeUndefined();
  await device.dispatch(actions.fetchMyBottlesByWineThunk(WINE)).unwrap();
  expect(readBottle(device, CELLARED)).toBeUndefined();
  expect(selectAllBottles(device.getState())).toHaveLength(count - 1);
});

it('a rejected change leaves all records unchanged', async () => {
  const before = device.getState();
  mockApi(() => ({ status: 400, body: { error: 'bad_request' } }));
  for (const [, change] of changes)
    await expect(change(device.dispatch).unwrap()).rejects.toMatchObject({ status: 400 });
  expect(device.getState()).toEqual(before);
});

it("a new cost updates the price only if it is in the member's currency", async () => {
  const readPrice = () => selectBottlesByIds(device.getState(), [CELLARED])[0]?.Price;
  const before = readPrice();
  const payload = { inventory: [CELLARED], deliveryState: 'delivered' as const, bottleCost: 12 };
  await device.dispatch(actions.updateBottlesThunk({ ...payload, bottleCostCurrency: 'JPY' })).unwrap();
  expect(readPrice()).toBe(before);
  await device.dispatch(actions.updateBottlesThunk({ ...payload, bottleCostCurrency: 'USD' })).unwrap();
  expect(readPrice()).toBe(12);
});

it('editing a purchase updates its bottles', async () => {
  const late = { inventory: [PENDING], deliveryState: 'pending' as const, deliveryDate: '2040-01-01' };
  await device.dispatch(actions.updateBottlesThunk(late)).unwrap();
  await device.dispatch(actions.getWinePurchasesThunk(WINE)).unwrap();
  const [newest] = selectAllPurchases(device.getState());
  const payload = {
    purchaseDate: EARLIER,
    purchaseNote: 'Gift',
    storeName: 'Harbour',
    bottleCost: 5,
    bottleCostCurrency: 'USD',
  };
  await device.dispatch(actions.updatePurchaseThunk({ wineId: WINE, purchaseId: newest!.iPurchase, payload })).unwrap();
  const ids = newest!.Bottles.map(({ iInventory }) => iInventory);
  const bottles = selectBottlesByIds(device.getState(), ids);
  expect(bottles).toHaveLength(ids.length);
  for (const bottle of bottles) expect(bottle).toMatchObject({ StoreName: 'Harbour', Price: 5, PurchaseDate: EARLIER });
  expect(new Set(bottles.map(({ DeliveryDate }) => DeliveryDate)).size).toBe(2);
  const other = await loadDevice();
  for (const id of ids) expect(readBottle(device, id)).toEqual(readBottle(other, id));
  const purchases = selectAllPurchases(device.getState());
  expect(purchases.find(({ iPurchase }) => iPurchase === newest!.iPurchase)?.PurchaseDate).toBe(EARLIER);
  expect(purchases.map(({ PurchaseDate }) => PurchaseDate)).toEqual(
    purchases
      .map(({ PurchaseDate }) => PurchaseDate)
      .sort()
      .reverse(),
  );

  const emptied = { ...payload, purchaseNote: '', storeName: '', bottleCost: 0 };
  await device
    .dispatch(actions.updatePurchaseThunk({ wineId: WINE, purchaseId: newest!.iPurchase, payload: emptied }))
    .unwrap();
  for (const { PurchaseNote, StoreName, Price } of selectBottlesByIds(device.getState(), ids))
    expect([PurchaseNote || '', StoreName || '', Price]).toEqual(['', '', undefined]);
});

it.each([
  ['one bottle', actions.fetchBottleThunk(CELLARED), 'failed'],
  ["the member's bottles of the wine", actions.fetchMyBottlesByWineThunk(WINE), 'failed'],
  ["the wine's bottles", actions.fetchWineBottlesThunk(WINE), 'succeeded'],
])('a failed load of %s keeps the bottles', async (_, fetch, status) => {
  const { bottles } = device.getState().bottles;
  mockApi(() => ({}));
  const loading = device.dispatch(fetch as ReturnType<typeof actions.fetchBottleThunk>);
  expect(device.getState().bottles.status).toBe('loading');
  await loading;
  expect(device.getState().bottles).toMatchObject({ bottles, status });
});

it.each([
  [
    "the member's bottles of the wine",
    actions.fetchMyBottlesByWineThunk(WINE),
    (rows: unknown[]) => ({ Results: rows }),
  ],
  ["the wine's bottles", actions.fetchWineBottlesThunk(WINE), (rows: unknown[]) => rows],
])('a malformed row among %s leaves the others intact', async (_, fetch, toBody) => {
  mockApi(() => ({
    status: 200,
    body: toBody([null, { Size: '750ml' }, { iBottle: String(CELLARED), Bin: 'B7', iConsumptionType: '1' }]),
  }));
  await device.dispatch(fetch as ReturnType<typeof actions.fetchWineBottlesThunk>).unwrap();
  expect(selectBottlesByIds(device.getState(), [CELLARED])).toMatchObject([
    { iBottle: CELLARED, Bin: 'B7', iConsumptionType: 1 },
  ]);
  expect(selectAllBottles(device.getState()).every(({ iBottle }) => Number.isInteger(iBottle))).toBe(true);
});
