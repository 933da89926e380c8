import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import {
  consumeBottleInCellarThunk,
  deleteBottlesThunk,
  editConsumedBottlesThunk,
} from '@/store/collection/bottleThunks';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import type { RootState } from '@/store/store';
import { startSlices } from '@/store/testing/startSlices';

import * as queue from './actionQueueSlice';
import { isAddBottleQueueItem, isConsumeBottleQueueItem, type QueueItem } from './queueItems';
import { createAddItem, createConsumeItem } from './testing/testQueueItems';

const added = createAddItem();
const [first, second] = [createConsumeItem([1, 2]), createConsumeItem([3])];

const start = (...items: QueueItem[]) => {
  const store = startSlices({ actionQueue: queue.actionQueueSlice.reducer });
  for (const item of items) store.dispatch(queue.addQueueItem(item));
  return store;
};
const listIds = (state: RootState) => queue.selectAllQueueItems(state).map(({ queueItemId }) => queueItemId);

it.each<[boolean, object]>([
  [true, {}],
  [true, { status: 0 }],
  [false, { quantity: '2' }],
  [false, { quantity: '' }],
  [false, { bottleSize: 5 }],
  [false, { status: undefined }],
  [false, { iWine: 0 }],
  [false, { flow: 'consumeBottles' }],
])('isAddBottleQueueItem returns %s for an item with %j', (expected, changes) => {
  expect(isAddBottleQueueItem({ ...added, ...changes } as QueueItem)).toBe(expected);
});

it.each<[boolean, object]>([
  [true, {}],
  [false, { consumptionDate: undefined }],
  [false, { consumptionDate: 'soon' }],
  [false, { iBottles: undefined }],
  [false, { bottles: undefined }],
  [false, { consumptionType: 99 }],
])('isConsumeBottleQueueItem returns %s for an item with %j', (expected, changes) => {
  expect(isConsumeBottleQueueItem({ ...first, ...changes } as QueueItem)).toBe(expected);
});

it('updates items in place, and ignores unknown ones', () => {
  const { dispatch, getState } = start(added, first, second);
  dispatch(queue.addQueueItem({ ...added, quantity: 9 }));
  dispatch(queue.updateQueueItem({ queueItemId: added.queueItemId, quantity: 3 }));
  dispatch(queue.updateQueueItem({ queueItemId: 'gone', quantity: 3 }));
  dispatch(
    queue.updateQueueItems([
      { id: 'gone', changes: {} },
      { id: '3', changes: { consumptionNote: 'Corked' } },
    ]),
  );
  dispatch(queue.removeQueueItem({ id: 'gone' }));
  expect(queue.selectAllQueueItems(getState())).toEqual([
    { ...added, quantity: 3 },
    first,
    { ...second, consumptionNote: 'Corked' },
  ]);
  dispatch(queue.reset());
  expect(queue.selectTotalItemsInQueue(getState())).toBe(0);
});

it('finds items by their ids, their bottles and their wine', () => {
  const malformed = createAddItem({ queueItemId: 'odd', quantity: '2' as unknown as number });
  const state = start(malformed, added, first, second).getState();
  expect(queue.selectTotalItemsInQueue(state)).toBe(4);
  expect(queue.selectAllAddBottleQueueItems(state)).toEqual([added]);
  expect(queue.selectAddBottleQueueItemsByIds(state, ['gone', 'odd', '3', 'added'])).toEqual([added]);
  expect(queue.selectConsumeBottleQueueItemsByIds(state, ['3', 'added', '1,2'])).toEqual([second, first]);
  expect(queue.selectConsumeQueueItemsByBottleIds(state, [2, 9])).toEqual([first]);
  expect(queue.selectBottleCountByWineIdInQueue(state)).toEqual({ 7: 1 });
});

it('neither edits nor removes an item while it is being submitted', () => {
  const { dispatch, getState } = start(added, first, second);
  const ids = ['1,2', 'added'];
  dispatch(queue.lockQueueItems({ ids }));
  dispatch(queue.updateQueueItem({ queueItemId: '1,2', consumptionNote: 'Corked' }));
  dispatch(queue.removeQueueItem({ id: 'added' }));
  expect(queue.selectConsumeQueueItemsByBottleIds(getState(), [1])).toEqual([]);
  dispatch(queue.reset());
  expect(queue.selectAllQueueItems(getState())).toEqual([added, first]);

  dispatch(queue.unlockQueueItems({ ids: ['added'], areDone: true }));
  dispatch(queue.unlockQueueItems({ ids: ['1,2'], areDone: false }));
  expect(listIds(getState())).toEqual(['1,2']);
  expect(queue.selectLockedQueueItemIds(getState())).toEqual([]);
});

const { IN_MY_CELLAR, PENDING, CONSUMED } = BottleState;
const inState = (iBottle: number, bottleState: BottleState) => ({ iBottle, bottleState }) as CellarBottle;
const inventory = [1, 3];

it.each([
  [
    'consumed',
    consumeBottleInCellarThunk.fulfilled(
      inventory.map((iBottle) => ({ iBottle }) as Bottle),
      '',
      { wineId: 7, payload: { inventory, consumptionType: 1, consumptionDate: '' } },
    ),
  ],
  ['deleted', deleteBottlesThunk.fulfilled({ wineId: 7, inventory }, '', { wineId: 7, inventory })],
  [
    'saved as consumed by an edit',
    editConsumedBottlesThunk.fulfilled({ inventory, consumptionType: ConsumptionTypeKey.DONATED }, '', {
      wineId: 7,
      bottlesPayload: { inventory },
    }),
  ],
  ['missing from a refetch', fetchBottlesThunk.fulfilled({ Results: [inState(2, PENDING), inState(3, CONSUMED)] }, '')],
])('drops bottles that were %s, and items without bottles', (_, action) => {
  const { dispatch, getState } = start(added, first, second);
  dispatch(action);
  expect(listIds(getState())).toEqual(['added', '1,2']);
  expect(queue.selectAllQueueItems(getState())[1]).toMatchObject({ iBottles: [2], bottles: [{ iBottle: 2 }] });
});

it('keeps bottles that a refetch still contains, even if they are unreadable', () => {
  const { dispatch, getState } = start(first);
  dispatch(fetchBottlesThunk.fulfilled({ Results: [inState(1, IN_MY_CELLAR)], unreadable: [2] }, ''));
  expect(queue.selectAllQueueItems(getState())).toEqual([first]);
});
