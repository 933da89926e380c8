import type { ActingMember } from '@/api/records/activity';
import type { BottleResponse, CellarListResponse, DrinkabilityReportRow } from '@/api/records/bottle';
import type { CellarTimePoint } from '@/api/records/chart';
import type { MyProfile } from '@/api/records/profile';
import type { WinePurchase, WinePurchasesResponse } from '@/api/records/purchase';
import type { BinRecord } from '@/api/records/referenceLists';
import type { Wine } from '@/api/records/wine';

import { signIn, startService, TODAY, type Client } from './testing/signIn';

const WINE = 172011;

/** Everything that responses contain about the member's bottles of the wine, in one record. */
async function readCounts(member: Client, follower: Client) {
  const { Summary, Results } = await member.post<CellarListResponse>('/my/wines', {});
  const profile = await member.get<MyProfile>('/my/profile');
  const wine = await member.get<Wine>(`/wines/${WINE}`);
  const report = await member.get<{ Results: DrinkabilityReportRow[] }>('/wines/report/drinkability?formula=0');
  const { purchases } = await member.get<WinePurchasesResponse>(`/bottles/wine/${WINE}/purchase`);
  const feed = await follower.post<ActingMember[]>('/my/activity/social', { beginDate: TODAY, endDate: '2025-07-01' });
  const growth = await member.get<CellarTimePoint[]>('/ds/cellartime');
  const places = await member.get<[string, number][]>('/ds/cellar?groupby=producer');

  expect([profile.Purchased, profile.Pending, profile.Consumed]).toEqual([
    Summary.Purchased,
    Summary.Pending,
    Summary.Consumed,
  ]);
  expect(growth.at(-1)?.Cellared).toBe(Summary.Purchased - Summary.Pending - Summary.Consumed);
  expect(wine.CommunityHoldings?.InCellars).toBe(wine.MyHoldings?.Summary?.InCellar);
  return {
    states: Results.filter(({ iWine }) => iWine === WINE).map(({ BottleState }) => BottleState),
    unconsumed: (await member.get<BottleResponse[]>(`/bottles/wine/${WINE}`)).length,
    holdings: wine.MyHoldings?.Summary,
    inReport: report.Results.some(({ iWine }) => iWine === WINE),
    purchases: purchases.map(({ PurchaseQuantity, Remaining, Pending }) => [PurchaseQuantity, Remaining, Pending]),
    chart: places.find(([producer]) => producer === 'Quinta do Rebelim')?.[1] ?? 0,
    feed: feed.flatMap(({ Actions = [] }) =>
      Actions.filter(({ iWine }) => iWine === WINE).map(({ ObjectType, Quantity }) => `${ObjectType} ${Quantity}`),
    ),
  };
}

test('every response reflects added, accepted, relocated, consumed, restored and deleted bottles', async () => {
  const { service } = startService();
  const member = await signIn(service);
  const follower = await signIn(service, 'terncastle');

  const { data } = await member.post<{ data: { iBottle: number }[] }>(`/bottles/cellar/wine/${WINE}`, {
    iSize: 4,
    quantity: 3,
    storeName: 'Harbour Cellars',
    bottleNote: '',
    purchaseNote: '',
    bottleCost: 100,
    bottleCostCurrency: 'EUR',
    deliveryState: 'pending',
    purchaseDate: TODAY,
  });
  const [first = 0, ...others] = data.map(({ iBottle }) => iBottle);
  expect(await readCounts(member, follower)).toEqual({
    states: [-1, -1, -1],
    unconsumed: 3,
    holdings: { Purchased: 3, InCellar: 0, Pending: 3, Consumed: 0 },
    inReport: true,
    purchases: [[3, 3, 3]],
    chart: 1,
    feed: ['Purchase 3'],
  });

  const delivered = { inventory: [first], deliveryState: 'delivered', deliveryDate: '2025-06-20' };
  await member.put('/bottles/bulk', { ...delivered, location: 'Attic', bin: 'C3' });
  await member.put('/bottles/bulk', { inventory: [first], deliveryState: 'delivered', bin: 'C4' });
  await member.post('/bottles/relocate', { inventory: [first], location: 'Attic', bin: '(n/a)' });
  expect(await member.get(`/bottles/${first}`)).toMatchObject({
    BottleState: 1,
    Location: 'Attic',
    Price: 110,
    DeliveryDate: '2025-06-20',
  });
  expect(await member.get(`/bottles/${first}`)).not.toHaveProperty('Bin');
  const bins = await member.get<BinRecord[]>('/bottles/bins');
  expect(bins.filter(({ Location }) => Location === 'Attic')).toEqual([
    { Bin: 'C3', Location: 'Attic', BinSort: 'C0003' },
    { Bin: 'C4', Location: 'Attic', BinSort: 'C0004' },
  ]);

  await member.post(`/bottles/cellar/wine/${WINE}/consume`, {
    inventory: [first],
    consumptionType: 1,
    consumptionDate: '2025-06-22',
    consumptionNote: 'At last.',
    consumptionRevenueCurrency: 'USD',
  });
  expect(await readCounts(member, follower)).toMatchObject({
    states: [0, -1, -1],
    unconsumed: 2,
    holdings: { Purchased: 3, InCellar: 0, Pending: 2, Consumed: 1 },
    purchases: [[3, 2, 2]],
    chart: 1,
    feed: expect.arrayContaining(['Purchase 3', 'Consumed 1']),
  });

  await member.post(`/bottles/wine/${WINE}/undrink`, { inventory: [first] });
  const undrunk = await member.get<BottleResponse>(`/bottles/${first}`);
  expect(undrunk).toMatchObject({ BottleState: 1, Location: 'Attic', ConsumptionType: 0 });
  expect(undrunk).not.toHaveProperty('ConsumptionNote');
  expect(await readCounts(member, follower)).toMatchObject({ unconsumed: 3, chart: 2, feed: ['Purchase 3'] });

  await member.remove(`/bottles/wine/${WINE}`, { inventory: [first, ...others] });
  expect(await readCounts(member, follower)).toEqual({
    states: [],
    unconsumed: 0,
    holdings: { Purchased: 0, InCellar: 0, Pending: 0, Consumed: 0 },
    inReport: false,
    purchases: [],
    chart: 1,
    feed: [],
  });
});

test('splits a purchase when only some of its bottles change', async () => {
  const { service } = startService();
  const member = await signIn(service);
  await member.put('/bottles/bulk', { inventory: [10009, 10010], deliveryState: 'pending', storeName: 'Elsewhere' });
  const { purchases } = await member.get<WinePurchasesResponse>('/bottles/wine/112015/purchase');
  expect(purchases.map(({ StoreName, Bottles }) => [StoreName, Bottles.map(({ iBottle }) => iBottle)])).toEqual([
    ['Corkwell & Daughters', [10001, 10002, 10003, 10004, 10005, 10006]],
    ['The Lower Vault', [10007, 10008]],
    ['Fernmarket Wines', [10011]],
    ['Elsewhere', [10009, 10010]],
  ]);

  // A currency without an amount is ignored. A delivery date before the new purchase date is set to the same day.
  await member.put('/bottles/wine/112015/consume', {
    inventory: [10006],
    bottleCostCurrency: 'EUR',
    purchaseDate: '2025-01-01',
  });
  expect(await member.get('/bottles/10006')).toMatchObject({
    BottleCostCurrency: 'USD',
    PurchaseDate: '2025-01-01',
    DeliveryDate: '2025-01-01',
  });
});

const purchase = { bottleCostCurrency: 'USD', purchaseNote: '', storeName: '' };

test('keeps the delivery dates of bottles unless a purchase edit contains one', async () => {
  const member = await signIn(startService().service);
  const read = async (iWine: number) => {
    const { purchases } = await member.get<WinePurchasesResponse>(`/bottles/wine/${iWine}/purchase`);
    return purchases.flatMap(({ Bottles }) => Bottles.map(({ DeliveryDate }) => DeliveryDate));
  };
  await member.put('/bottles/bulk', { inventory: [10001], deliveryState: 'delivered', deliveryDate: TODAY });
  for (const iWine of [112015, 131001]) {
    const before = await read(iWine);
    const { purchases } = await member.get<WinePurchasesResponse>(`/bottles/wine/${iWine}/purchase`);
    const { iPurchase, PurchaseDate = TODAY, Bottles = [] } = purchases[0] ?? {};
    const body = { ...purchase, purchaseNote: 'Gift', purchaseDate: PurchaseDate };
    await member.put(`/bottles/wine/${iWine}/purchase/${iPurchase}`, body);
    expect(await read(iWine)).toEqual(before);
    await member.put(`/bottles/wine/${iWine}/purchase/${iPurchase}`, { ...body, deliveryDate: TODAY });
    expect((await read(iWine)).slice(0, Bottles.length)).toEqual(Bottles.map(() => TODAY));
  }
});

test('treats a price of 0 as a cleared field, but keeps a stored 0', async () => {
  const member = await signIn(startService().service);
  const changed = async (iWine: number) => {
    const path = `/bottles/wine/${iWine}/purchase`;
    const { purchases } = await member.get<WinePurchasesResponse>(path);
    const body = { ...purchase, purchaseNote: 'Gift', purchaseDate: TODAY, bottleCost: 0 };
    const { data } = await member.put<{ data: WinePurchase[] }>(`${path}/${purchases[0]?.iPurchase}`, body);
    return data[0]?.BottleCost;
  };
  expect([await changed(171994), await changed(162016)]).toEqual([0, undefined]);
});

test('keeps the revenue of sold bottles only', async () => {
  const member = await signIn(startService().service);
  const edit = async (changes: object) => {
    await member.put('/bottles/cellar/wine/142020/consume', { inventory: [10024], ...changes });
    return (await member.get<BottleResponse>('/bottles/10024')).ConsumptionRevenue;
  };
  expect(await edit({ consumptionNote: 'To Tobias' })).toBe(140);
  expect(await edit({ consumptionRevenue: 150 })).toBe(150);
  expect(await edit({ consumptionType: 2, consumptionRevenue: 160 })).toBeUndefined();
  expect(await edit({ consumptionRevenue: 170 })).toBeUndefined();
});

const consume = { consumptionType: 1, consumptionDate: TODAY };
const newBottles = {
  ...{ iSize: 4, quantity: 1, storeName: '', bottleNote: '', purchaseNote: '', bottleCost: null },
  ...{ bottleCostCurrency: '', purchaseDate: TODAY },
};

const untouched = startService().service;

test.each([
  ['inventory', 'POST', '/bottles/cellar/wine/112015/consume', { ...consume, inventory: [10001, 999999] }],
  ['inventory', 'POST', '/bottles/cellar/wine/112015/consume', { ...consume, inventory: [10006] }],
  ['inventory', 'POST', '/bottles/wine/112015/undrink', { inventory: [10001] }],
  ['inventory', 'POST', '/bottles/relocate', { inventory: [10009], location: 'Cellar' }],
  [
    'consumptionDate',
    'POST',
    '/bottles/cellar/wine/112015/consume',
    { ...consume, inventory: [10001], consumptionDate: '2025-06-24' },
  ],
  [
    'consumptionNote',
    'POST',
    '/bottles/cellar/wine/112015/consume',
    { ...consume, inventory: [10001], consumptionNote: 'x'.repeat(513) },
  ],
  [
    'deliveryDate',
    'PUT',
    '/bottles/wine/112015/purchase/501',
    { ...purchase, purchaseDate: TODAY, deliveryDate: '2025-06-14' },
  ],
  // `null` is how JSON sends a price that isn't a number (NaN). It must not delete the stored price.
  ['bottleCost', 'PUT', '/bottles/bulk', { inventory: [10001], deliveryState: 'delivered', bottleCost: null }],
  ['bottleCost', 'PUT', '/bottles/wine/112015/purchase/501', { ...purchase, purchaseDate: TODAY, bottleCost: null }],
  ['bottleCost', 'PUT', '/bottles/wine/112015/consume', { inventory: [10006], bottleCost: null }],
  ['bottleCost', 'POST', '/bottles/cellar/wine/112015', { ...newBottles, deliveryState: 'delivered', bottleCost: -1 }],
  ['quantity', 'POST', '/bottles/cellar/wine/112015', { ...newBottles, deliveryState: 'delivered', quantity: 12_015 }],
  ['location', 'POST', '/bottles/cellar/wine/112015', { ...newBottles, deliveryState: 'pending', location: 'Cellar' }],
  ['bin', 'PUT', '/bottles/bulk', { inventory: [10001], deliveryState: 'pending', bin: '' }],
] as const)('rejects an invalid %s and changes nothing: %s %s', async (field, method, path, body) => {
  const member = await signIn(untouched);
  const before = await member.post('/my/wines', {});
  const response = await member.send(method, path, body);
  expect(response).toMatchObject({
    status: 400,
    body: {
      error: 'bad_request',
      error_data: { [field]: { param: field, msg: expect.not.stringMatching(/invalid|expected/i) } },
    },
  });
  expect(await member.post('/my/wines', {})).toEqual(before);
});

test('starts with the default number of bottles, or with the number that a reset requests', async () => {
  const { service } = startService();
  const member = await signIn(service);
  const { Summary } = await member.post<CellarListResponse>('/my/wines', { bottleState: 1 });
  expect(Summary).toMatchObject({ Purchased: 334, Pending: 28, Consumed: 66 });

  await service.inject({ method: 'POST', url: '/standin/reset', payload: { bottles: 5000, today: TODAY } });
  const again = await signIn(service);
  expect((await again.post<CellarListResponse>('/my/wines', {})).Results).toHaveLength(5000);
});
