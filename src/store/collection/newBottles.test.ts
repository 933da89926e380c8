import { provideSession } from '@/api/client/apiClient';
import { mayBeSaved, trackOutcome } from '@/api/client/trackOutcome';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { ConsumptionTypeKey } from '@/constants/bottles';
import { isOffline, watchConnection } from '@/platform/network';
import type { AppDispatch } from '@/store/store';
import { startSlices } from '@/store/testing/startSlices';

import { bottlesSlice } from './bottlesSlice';
import { addBottleThunk, consumeBottleNotInCellarThunk, fetchMyBottlesByWineThunk } from './bottleThunks';
import { cellarSlice } from './cellarSlice';
import { getAddBottlesPayload } from './model/bottleForms/buyingPayloads';
import { createFormValues } from './model/bottleForms/testFormValues';

const WINE = 112015;

const purchase = getAddBottlesPayload(createFormValues());
const taste = { iSize: 4, consumptionType: ConsumptionTypeKey.HAD_A_TASTE, consumptionDate: '2025-06-10' };

const addPurchase = (dispatch: AppDispatch, changes = {}, id = 'six') =>
  dispatch(addBottleThunk({ id, wineId: WINE, payload: { ...purchase, ...changes } })).unwrap();
const addTaste = (dispatch: AppDispatch) =>
  dispatch(consumeBottleNotInCellarThunk({ id: 'taste', wineId: WINE, payload: taste })).unwrap();
const creations = [
  ['six bottles', 6, addPurchase, 'six'],
  ['a taste', 1, addTaste, 'taste'],
] as const;

/** The collection isn't loaded, so the device can't tell new bottles from old ones. */
const startDevice = () => startSlices({ bottles: bottlesSlice.reducer, mycellar: cellarSlice.reducer });

let member: Awaited<ReturnType<typeof connectToService>>['member'];
let countBottles: () => Promise<number>;

/** Drops matching requests before they reach the service (`there`), or only their responses (`back`). */
const dropConnection = (isLost: RegExp, lostPart: 'there' | 'back', response: MockResponse = {}) =>
  mockApi(async ({ request, body }: SentRequest) => {
    const [method = '', path = ''] = request.split(' ');
    const send = () =>
      member.send(method.toUpperCase() as 'POST', path, typeof body === 'string' ? JSON.parse(body) : (body as object));
    if (!isLost.test(request)) return send();
    if (lostPart === 'back') await send();
    return response;
  });

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  ({ member } = await connectToService());
  countBottles = async () => (await startDevice().dispatch(fetchMyBottlesByWineThunk(WINE)).unwrap())!.length;
});

const CREATION = /^post .*wine\/\d+/;

it.each(creations)('creates %s once, whether the request or the response was lost', async (_, quantity, create) => {
  const before = await countBottles();
  for (const [index, lostPart] of (['there', 'back'] as const).entries()) {
    const { dispatch } = startDevice();
    dropConnection(/^post/, lostPart);
    await expect(create(dispatch)).rejects.toMatchObject({ outcome: 'unclear' });

    dropConnection(/my\/wines/, 'there');
    await expect(create(dispatch)).rejects.toMatchObject({ outcome: 'unclear' });

    dropConnection(/^$/, 'there');
    await create(dispatch);
    expect(await countBottles()).toBe(before + quantity * (index + 1));
  }
});

it.each(creations)('knows offline whether it may have created %s', async (_, quantity, create, id) => {
  const before = await countBottles();
  const { dispatch } = startDevice();
  const fail = async (lostPart: 'there' | 'back') => {
    jest.mocked(isOffline).mockResolvedValue(lostPart === 'there');
    dropConnection(/^post/, lostPart);
    await expect(trackOutcome<unknown>([id], () => create(dispatch))).rejects.toThrow('Network Error');
    return !!mayBeSaved(id);
  };
  expect([await fail('there'), await fail('back'), await fail('there')]).toEqual([false, true, true]);

  jest.mocked(isOffline).mockResolvedValue(false);
  dropConnection(/^$/, 'there');
  await create(dispatch);
  expect(await countBottles()).toBe(before + quantity);
});

it.each(creations)('creates %s once if there was reception for a moment only', async (_, quantity, create) => {
  const before = await countBottles();
  const { dispatch } = startDevice();
  jest.mocked(isOffline).mockResolvedValue(true);
  jest.mocked(watchConnection).mockImplementationOnce((onChange) => {
    onChange(true);
    return () => {};
  });
  dropConnection(/^post/, 'back');
  await expect(create(dispatch)).rejects.toMatchObject({ outcome: 'unclear' });

  jest.mocked(isOffline).mockResolvedValue(false);
  dropConnection(/^$/, 'there');
  await create(dispatch);
  expect(await countBottles()).toBe(before + quantity);
});

it.each(creations)('creates %s once if the session ended before the response', async (_, quantity, create, id) => {
  const before = await countBottles();
  const { dispatch } = startDevice();
  mockApi(async ({ request, body }) => {
    const response = await member.send('POST', request.replace('post ', ''), JSON.parse(String(body)) as object);
    provideSession(() => ({ id: 'next', accessToken: undefined }));
    return response;
  });
  const add = () => trackOutcome<unknown>([id], () => create(dispatch));
  await expect(add()).rejects.toThrow('The session has ended');
  expect(mayBeSaved(id)).toBe('unclear');

  dropConnection(/^$/, 'there');
  await add();
  expect(await countBottles()).toBe(before + quantity);
  provideSession(() => ({ id: '', accessToken: undefined }));
});

it.each(creations)('finds %s right after the response was lost', async (_, quantity, create) => {
  const before = await countBottles();
  dropConnection(CREATION, 'back');
  await create(startDevice().dispatch);
  expect(await countBottles()).toBe(before + quantity);
});

it.each([
  ['a retry finds the bottles if the first request arrived late', {}, 6],
  ['a retry creates new bottles if the member has changed the purchase', { quantity: 5 }, 11],
])('%s', async (_, changes, created) => {
  const before = await countBottles();
  const { dispatch } = startDevice();
  dropConnection(CREATION, 'there');
  await expect(addPurchase(dispatch)).rejects.toMatchObject({ outcome: 'failed' });
  await member.send('POST', `/bottles/cellar/wine/${WINE}`, purchase);

  dropConnection(/^$/, 'there');
  await addPurchase(dispatch, changes);
  expect(await countBottles()).toBe(before + created);
});

it('ignores bottles in another location when it looks for those of a lost response', async () => {
  const { dispatch } = startDevice();
  const add = (location: string) => addPurchase(dispatch, { location }, location);
  mockApi(async ({ request, body }) => {
    const [method = '', path = ''] = request.split(' ');
    const content = (typeof body === 'string' ? JSON.parse(body) : body) as { location?: string };
    if (content.location === 'Cellar') return {};
    const response = await member.send(method.toUpperCase() as 'POST', path, content);
    return content.location ? {} : response;
  });
  const [lost, created] = await Promise.allSettled([add('Cellar'), add('Fridge')]);
  expect(lost.status).toBe('rejected');
  expect(created).toMatchObject({ value: Array(6).fill({ Location: 'Fridge' }) });
});

it('keeps the bottles of two requests with lost responses apart', async () => {
  const before = await countBottles();
  const { dispatch } = startDevice();
  dropConnection(/^post/, 'back');
  await expect(addPurchase(dispatch, {}, 'first')).rejects.toMatchObject({ outcome: 'unclear' });
  // Not sent, because the look-up for the first has failed.
  await expect(addPurchase(dispatch, {}, 'next')).rejects.not.toHaveProperty('outcome');
  dropConnection(CREATION, 'there');
  await expect(addPurchase(dispatch, {}, 'next')).rejects.toThrow('Network Error');

  dropConnection(/^$/, 'there');
  for (const id of ['next', 'first']) await addPurchase(dispatch, {}, id);
  expect(await countBottles()).toBe(before + 12);
});

it.each([
  [1, 6],
  [6, 1],
])('creates %i bottles whose request was lost and %i whose response was lost, once each', async (lost, created) => {
  const before = await countBottles();
  const { dispatch } = startDevice();
  const add = (quantity: number) => addPurchase(dispatch, { quantity }, String(quantity));
  const addBoth = () => Promise.allSettled([add(lost), add(created)]);
  mockApi(async ({ request, body }) => {
    const { quantity } = JSON.parse(String(body)) as { quantity?: number };
    const [, path = ''] = request.split(' ');
    if (quantity === created) await member.send('POST', path, JSON.parse(String(body)) as object);
    return {};
  });
  await addBoth();
  dropConnection(/^$/, 'there');
  await addBoth();
  expect(await countBottles()).toBe(before + lost + created);
});

it.each([
  ['resends a rejected request without looking for the bottles', 400, false],
  ['looks for the bottles after a server error', 503, true],
])('%s', async (_, status, looks) => {
  const { dispatch } = startDevice();
  const requests = mockApi(() => ({ status, body: {} }));
  for (const [, , create] of creations) {
    await expect(create(dispatch)).rejects.toMatchObject({ status });
    await expect(create(dispatch)).rejects.toMatchObject({ status });
  }
  expect(requests.some(({ request }) => request.includes('my/wines'))).toBe(looks);
});

it.each([null, {}, { data: {} }, { data: [null, {}] }])(
  'looks for the bottles when the response is %j',
  async (body) => {
    const [, quantity, create] = creations[0];
    const before = await countBottles();
    const { dispatch } = startDevice();
    const unnamed = { status: 200, body };
    dropConnection(CREATION, 'there', unnamed);
    await expect(create(dispatch)).rejects.toThrow('The service has created no bottles');
    dropConnection(CREATION, 'back', unnamed);
    await create(dispatch);
    expect(await countBottles()).toBe(before + quantity);
  },
);

it.each(creations)('never creates %s for another member who signs in during a retry', async (_, __, create) => {
  const { dispatch } = startDevice();
  mockApi(() => ({}));
  await expect(create(dispatch)).rejects.toThrow('Network Error');
  const requests = mockApi(() => {
    provideSession(() => ({ id: 'next', accessToken: undefined }));
    return { status: 200, body: { Results: [] } };
  });
  await expect(create(dispatch)).rejects.toThrow('The session has ended');
  expect(requests.map(({ request }) => request)).toEqual(['post /my/wines']);
  provideSession(() => ({ id: '', accessToken: undefined }));
});

it('never takes equal bottles that the device has known for those of a lost request', async () => {
  const before = await countBottles();
  const { dispatch } = startDevice();
  await addPurchase(dispatch, {}, 'earlier');
  dropConnection(CREATION, 'there');
  await expect(addPurchase(dispatch)).rejects.toThrow('Network Error');

  dropConnection(/^$/, 'there');
  await addPurchase(dispatch);
  expect(await countBottles()).toBe(before + 12);
});
