import { uniq } from 'es-toolkit/array/uniq';

import { provideSession } from '@/api/client/apiClient';
import { mayBeSaved } from '@/api/client/trackOutcome';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { bottlesSlice } from '@/store/collection/bottlesSlice';
import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';

import {
  actionQueueSlice,
  addQueueItem,
  reset,
  selectAllQueueItems,
  selectLockedQueueItemIds,
  updateQueueItem,
} from '../actionQueueSlice';
import type { QueueItem } from '../queueItems';
import { createAddItem, createConsumeItem } from '../testing/testQueueItems';
import { addQueuedBottles } from './addQueuedBottles';
import { consumeQueuedBottles, popBottlesToReview } from './consumeQueuedBottles';
import { getAddAndConsumeWinePayload, getConsumeBottlesPayload } from './queuePayloads';

const { GAVE_AS_GIFT, SOLD_OR_TRADED, RESTAURANT_PURCHASE } = ConsumptionTypeKey;

describe('request bodies', () => {
  const sale = { consumptionType: SOLD_OR_TRADED, consumptionNote: 'Unseen' };
  const groupsOf = (...items: ReturnType<typeof createConsumeItem>[]) =>
    getConsumeBottlesPayload(items, 'USD').map(({ inventory }) => inventory);

  it.each([
    ['the same note and day', { consumptionDate: new Date('2025-06-14T09:00Z') }, [[1, 2, 3]]],
    ['another day', { consumptionDate: new Date('2025-06-15') }, [[1, 2], [3]]],
    ['another note', { consumptionNote: 'Corked' }, [[1, 2], [3]]],
    ['another reason', { consumptionType: GAVE_AS_GIFT }, [[1, 2], [3]]],
    ['another wine', { iWine: 8 }, [[1, 2], [3]]],
  ])('merge only equal consumptions of a wine: %s', (_, other, groups) => {
    expect(groupsOf(createConsumeItem([1, 2]), createConsumeItem([3], other))).toEqual(groups);
  });

  it('contain each sale separately, with its revenue and without a note', () => {
    const price = { cost: '12,50', currency: 'EUR' };
    const sales = [
      createConsumeItem([1], { ...sale, consumptionRevenueCostAndCurrency: price }),
      createConsumeItem([2], { ...sale, consumptionRevenueCostAndCurrency: { cost: '', currency: '' } }),
    ];
    expect(getConsumeBottlesPayload(sales, 'USD')).toMatchObject([
      { consumptionRevenue: 12.5, consumptionRevenueCurrency: 'EUR', consumptionNote: undefined },
      { consumptionRevenue: undefined, consumptionRevenueCurrency: 'USD', consumptionNote: undefined },
    ]);
  });

  it('default to a restaurant purchase for a bottle that is added as consumed', () => {
    const notes = { consumptionNote: 'With friends', purchaseNote: 'By the glass' };
    const item = createAddItem({ status: BottleState.CONSUMED, consumptionDate: new Date('2025-06-14'), ...notes });
    expect(getAddAndConsumeWinePayload(item)).toMatchObject({
      ...notes,
      consumptionType: RESTAURANT_PURCHASE,
      consumptionDate: '2025-06-14',
      bottleCost: 12.5,
    });
  });
});

describe('a submission', () => {
  const WINE = 112015;
  const purchaseDate = new Date('2025-06-14');

  type Loss = 'there' | 'back' | undefined;
  let member: Awaited<ReturnType<typeof connectToService>>['member'];
  /** Whether a POST gets lost ("there"), or only its response ("back"). */
  let getLoss: (body: { quantity?: number; inventory?: number[] }) => Loss;
  let requests: SentRequest[];
  let running: number;
  let maxConcurrent: number;

  beforeEach(async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    ({ member } = await connectToService());
    getLoss = () => undefined;
    running = maxConcurrent = 0;
    requests = mockApi(async ({ request, body }) => {
      // Refetched after submissions, and irrelevant here.
      if (request.endsWith('drinkability')) return { status: 200, body: { Results: [] } };
      const [method = '', path = ''] = request.split(' ');
      const content = (typeof body === 'string' ? JSON.parse(body) : body) as object;
      const loss = method === 'post' ? getLoss(content) : undefined;
      maxConcurrent = Math.max(maxConcurrent, ++running);
      const response = loss === 'there' ? {} : await member.send(method.toUpperCase() as 'POST', path, content);
      running -= 1;
      return loss ? {} : response;
    });
  });

  const start = (...items: QueueItem[]) => {
    const store = startSlices({
      actionQueue: actionQueueSlice.reducer,
      bottles: bottlesSlice.reducer,
      mycellar: cellarSlice.reducer,
      preferences: preferencesSlice.reducer,
    });
    for (const item of items) store.dispatch(addQueueItem(item));
    return { ...store, readIds: () => selectAllQueueItems(store.getState()).map(({ queueItemId }) => queueItemId) };
  };
  const listBottles = async () => (await start().dispatch(fetchMyBottlesByWineThunk(WINE)).unwrap())!;
  const createPurchase = (queueItemId: string, quantity = 1, iWine = WINE) =>
    createAddItem({ queueItemId, quantity, iWine, purchaseDate });

  it('adds a whole queue with at most six concurrent requests, and ignores a second call', async () => {
    const listAll = async () => (await start().dispatch(fetchBottlesThunk()).unwrap()).Results;
    const before = await listAll();
    const wines = uniq(before.map(({ iWine }) => iWine)).slice(0, 10);
    const { dispatch, readIds } = start(
      ...wines.flatMap((iWine) => [iWine, iWine]).map((iWine, index) => createPurchase(String(index), 2, iWine)),
    );
    const [outcome, second] = await Promise.all([dispatch(addQueuedBottles()), dispatch(addQueuedBottles())]);
    expect(outcome).toEqual({ bottles: 40, hasFailed: false, isQueueSent: true });
    expect(second).toBeUndefined();
    expect(maxConcurrent).toBe(6);
    expect(readIds()).toEqual([]);
    expect(await listAll()).toHaveLength(before.length + 40);
  });

  it('sends only the selected items, and keeps rejected ones in the queue', async () => {
    const { dispatch, readIds } = start(createPurchase('a'), createPurchase('rejected', -1), createPurchase('c'));
    expect(await dispatch(addQueuedBottles(['a', 'rejected']))).toEqual({
      bottles: 1,
      hasFailed: true,
      isQueueSent: false,
    });
    expect(readIds()).toEqual(['rejected', 'c']);
  });

  it('neither duplicates nor loses bottles after lost requests or responses, even for equal items', async () => {
    const before = (await listBottles()).length;
    const { dispatch, readIds } = start(...['a', 'b', 'c', 'd'].map((id) => createPurchase(id)));
    const losses: Loss[] = ['back', 'there'];
    getLoss = () => losses.shift();
    expect(await dispatch(addQueuedBottles())).toMatchObject({ bottles: 0, hasFailed: true });
    // The others aren't sent until the outcome of the first is known.
    expect(readIds()).toHaveLength(4);
    expect(await listBottles()).toHaveLength(before + 1);

    expect(await dispatch(addQueuedBottles())).toMatchObject({ bottles: 4, hasFailed: false });
    expect(readIds()).toEqual([]);
    expect(await listBottles()).toHaveLength(before + 4);
  });

  it.each([undefined, { data: [null, {}] }])('counts bottles as added when the response is %j', async (body) => {
    const { dispatch, readIds } = start(createPurchase('a', 6));
    mockApi(() => ({ status: 200, body }));
    expect(await dispatch(addQueuedBottles())).toMatchObject({ bottles: 6, hasFailed: false });
    expect(readIds()).toEqual([]);
  });

  it('stops sending once the service no longer responds', async () => {
    const ids = Array.from({ length: 30 }, (_, index) => String(index));
    const { dispatch, readIds } = start(...ids.map((id) => createPurchase(id)));
    getLoss = () => 'there';
    await dispatch(addQueuedBottles());
    expect(readIds()).toEqual(ids);
    expect(requests.filter(({ request }) => request.startsWith('post /bottles')).length).toBeLessThan(12);
  });

  it.each([
    ['immediately', false],
    ['before the retry', true],
  ])('checks %s which bottles were consumed despite a lost response', async (_, isOffline) => {
    const inCellar = (await listBottles()).filter(({ BottleState: state }) => state === BottleState.IN_MY_CELLAR);
    const [first = 0, lost = 0, late = 0, equal = 0] = inCellar.map(({ iBottle }) => iBottle);
    const payload = { iWine: WINE, consumptionNote: 'Late', consumptionType: GAVE_AS_GIFT };
    const { dispatch, readIds } = start(
      createConsumeItem([first], { iWine: WINE }),
      createConsumeItem([lost], { iWine: WINE, consumptionNote: 'Lost' }),
      createConsumeItem([late], payload),
      createConsumeItem([equal], payload),
    );
    getLoss = ({ inventory }) => {
      if (!inventory) return isOffline ? 'there' : undefined;
      return inventory.includes(lost) ? 'back' : inventory.includes(late) ? 'there' : undefined;
    };
    expect(await dispatch(consumeQueuedBottles())).toMatchObject({ hasFailed: true });
    expect(readIds()).toEqual([...(isOffline ? [lost] : []), late, equal].map(String));

    getLoss = () => undefined;
    requests.length = 0;
    // Both include the bottles that were consumed at the first attempt.
    expect(await dispatch(consumeQueuedBottles())).toEqual({ count: 4, hasFailed: false });
    expect(dispatch(popBottlesToReview())).toMatchObject({
      bottles: [first, lost, late, equal].map((iBottle) => ({ iWine: WINE, iBottle })),
      wineIds: [WINE, WINE],
    });
    expect(dispatch(popBottlesToReview()).wineIds).toEqual([]);
    expect(requests.filter(({ request }) => request.endsWith('/consume'))).toHaveLength(isOffline ? 2 : 1);
    expect(readIds()).toEqual([]);
  });

  it('counts bottles once that a lost response has consumed, but none that another device has', async () => {
    const { dispatch } = start(createConsumeItem([1]));
    const responses: MockResponse[] = [];
    mockApi(() => responses.shift() ?? {});
    expect(await dispatch(consumeQueuedBottles())).toMatchObject({ hasFailed: true });
    dispatch(addQueueItem(createConsumeItem([2])));
    dispatch(fetchBottlesThunk.fulfilled({ Results: [] }, ''));
    expect(await dispatch(consumeQueuedBottles())).toEqual({ count: 1, hasFailed: false });

    dispatch(addQueueItem(createConsumeItem([3])));
    // The request and its check have no response, but then the collection loads.
    responses.push({}, {}, { status: 200, body: { Results: [] } });
    expect(await dispatch(consumeQueuedBottles())).toEqual({ count: 1, hasFailed: false });

    dispatch(addQueueItem(createConsumeItem([4])));
    responses.push({}, {}, { status: 200, body: { Results: [{ iBottle: 4, iWine: 7, BottleState: 1 }] } });
    expect(await dispatch(consumeQueuedBottles())).toMatchObject({ hasFailed: true });
    expect(mayBeSaved('4')).toBeUndefined();
  });

  it('does not count bottles of a queue that was discarded after a failure', async () => {
    const { dispatch } = start(createConsumeItem([1]), createConsumeItem([2], { consumptionNote: 'Alone' }));
    mockApi(({ body }) => (String(body).includes('Alone') ? { status: 500 } : { status: 200, body: {} }));
    expect(await dispatch(consumeQueuedBottles())).toEqual({ count: 1, hasFailed: true });
    dispatch(reset());
    dispatch(addQueueItem(createConsumeItem([3])));
    expect(await dispatch(consumeQueuedBottles())).toEqual({ count: 1, hasFailed: false });
  });

  it('removes bottles that were consumed on another device from a rejected item', async () => {
    const inCellar = (await listBottles()).filter(({ BottleState: state }) => state === BottleState.IN_MY_CELLAR);
    const [drunk = 0, left = 0] = inCellar.map(({ iBottle }) => iBottle);
    const consumption = { consumptionType: GAVE_AS_GIFT, consumptionDate: '2025-06-14' };
    await member.send('POST', `/bottles/cellar/wine/${WINE}/consume`, { inventory: [drunk], ...consumption });
    const { dispatch, getState } = start(createConsumeItem([drunk, left], { iWine: WINE }));
    expect(await dispatch(consumeQueuedBottles())).toMatchObject({ hasFailed: true });
    expect(selectAllQueueItems(getState())).toMatchObject([{ iBottles: [left], bottles: [{ iBottle: left }] }]);
  });

  it.each([
    ['their outcome has been checked', false],
    ['the member has signed out', true],
  ])('locks items until %s', async (_, signsOut) => {
    const { dispatch, getState } = start(createConsumeItem([1], { iWine: WINE }));
    const readLocked = () => selectLockedQueueItemIds(getState());
    const lockedDuring: string[][] = [];
    mockApi(({ request }) => {
      lockedDuring.push(readLocked());
      if (signsOut) provideSession(() => ({ id: 'next', accessToken: undefined }));
      return request.endsWith('/consume') ? {} : { status: 503 };
    });
    expect(await dispatch(consumeQueuedBottles())).toEqual(signsOut ? undefined : { count: 0, hasFailed: true });
    expect(lockedDuring).toEqual(signsOut ? [['1']] : [['1'], ['1'], ['1']]);
    expect(readLocked()).toEqual([]);
    provideSession(() => ({ id: '', accessToken: undefined }));
  });

  it('ignores edits of its items while it runs', async () => {
    const { dispatch, getState } = start(createPurchase('a'));
    const submission = dispatch(addQueuedBottles());
    dispatch(updateQueueItem({ queueItemId: 'a', quantity: 9 }));
    expect(selectAllQueueItems(getState())).toMatchObject([{ quantity: 1 }]);
    expect(await submission).toMatchObject({ bottles: 1 });
  });
});
