import { createEntityAdapter, createSelector, createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';

import { BottleState } from '@/constants/bottles';
import {
  consumeBottleInCellarThunk,
  deleteBottlesThunk,
  editConsumedBottlesThunk,
  editConsumedCellarBottlesThunk,
} from '@/store/collection/bottleThunks';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import type { RootState } from '@/store/store';

import { isAddBottleQueueItem, isConsumeBottleQueueItem, type QueueItem } from './queueItems';

const queueAdapter = createEntityAdapter({ selectId: ({ queueItemId }: QueueItem) => queueItemId });

export type BottlesToReview = {
  bottles: { iWine: number; iBottle: number }[];
  /** One per queue item. */
  wineIds: number[];
  /** Consumed bottles that no message has counted yet, because a submission failed. */
  uncounted: number;
};

const initialState = {
  queue: queueAdapter.getInitialState(),
  /** Items being submitted: until that ends, the member can't send, edit or remove them. */
  lockedIds: [] as string[],
  /** Items whose submission has failed. Their bottles may have been consumed all the same. */
  failedIds: [] as string[],
  /** Bottles for the next review prompt, which opens after a submission without failures once its screen is focused. */
  toReview: { bottles: [], wineIds: [], uncounted: 0 } as BottlesToReview,
};

type ActionQueueState = typeof initialState;
type Change = Partial<QueueItem>;

function changeItems({ queue, lockedIds }: ActionQueueState, updates: readonly { id: string; changes: Change }[]) {
  queueAdapter.updateMany(
    queue,
    updates.filter(({ id }) => !lockedIds.includes(id)),
  );
}

/** Removes bottles that can no longer be consumed from their items, and items without bottles from the queue. */
function dropBottles({ queue }: ActionQueueState, isRemoved: (iBottle: number) => boolean) {
  for (const item of Object.values(queue.entities).filter(isConsumeBottleQueueItem)) {
    const left = item.iBottles.filter((iBottle) => !isRemoved(iBottle));
    if (left.length === item.iBottles.length) continue;
    item.iBottles = left;
    item.bottles = item.bottles.filter(({ iBottle }) => left.includes(iBottle));
    if (!left.length) queueAdapter.removeOne(queue, item.queueItemId);
  }
}

/** Bottles to add or consume, queued until the member submits them. */
export const actionQueueSlice = createSlice({
  name: 'actionQueue',
  initialState,
  reducers: {
    addQueueItem({ queue, toReview }, { payload }: PayloadAction<QueueItem>) {
      // The message about a new queue doesn't count bottles of one that was discarded.
      if (!queue.ids.length) toReview.uncounted = 0;
      queueAdapter.addOne(queue, payload);
    },
    removeQueueItem({ queue, lockedIds }, { payload: { id } }: PayloadAction<{ id: string }>) {
      if (!lockedIds.includes(id)) queueAdapter.removeOne(queue, id);
    },
    updateQueueItem(state, { payload }: PayloadAction<Change & Pick<QueueItem, 'queueItemId'>>) {
      changeItems(state, [{ id: payload.queueItemId, changes: payload }]);
    },
    updateQueueItems(state, { payload }: PayloadAction<{ id: string; changes: Change }[]>) {
      changeItems(state, payload);
    },
    reset(state) {
      queueAdapter.removeMany(
        state.queue,
        state.queue.ids.filter((id) => !state.lockedIds.includes(id)),
      );
    },
    setBottlesToReview(state, { payload }: PayloadAction<BottlesToReview>) {
      state.toReview = payload;
    },
    /** Locks the items before their request, which continues when its screen closes. */
    lockQueueItems(state, { payload: { ids } }: PayloadAction<{ ids: string[] }>) {
      state.lockedIds.push(...ids);
    },
    /** Unlocks the items after their request, and removes them from the queue if it succeeded. */
    unlockQueueItems(state, { payload: { ids, areDone } }: PayloadAction<{ ids: string[]; areDone: boolean }>) {
      state.lockedIds = state.lockedIds.filter((id) => !ids.includes(id));
      if (areDone) queueAdapter.removeMany(state.queue, ids);
      else state.failedIds.push(...ids);
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(consumeBottleInCellarThunk.fulfilled, (state, { payload = [] }) => {
        const consumed = new Set(payload.map(({ iBottle }) => iBottle));
        dropBottles(state, (iBottle) => consumed.has(iBottle));
      })
      .addCase(fetchBottlesThunk.fulfilled, (state, { payload: { Results, unreadable = [] } }) => {
        const { queue, lockedIds, failedIds, toReview } = state;
        state.failedIds = [];
        if (!queue.ids.length) return;
        const left = new Set(unreadable);
        for (const { iBottle, bottleState } of Results) if (bottleState !== BottleState.CONSUMED) left.add(iBottle);
        for (const { queueItemId, iBottles } of Object.values(queue.entities).filter(isConsumeBottleQueueItem)) {
          // A running submission counts its own bottles.
          if (lockedIds.includes(queueItemId) || !failedIds.includes(queueItemId)) continue;
          toReview.uncounted += iBottles.filter((id) => !left.has(id)).length;
        }
        dropBottles(state, (iBottle) => !left.has(iBottle));
      })
      .addMatcher(
        isAnyOf(
          deleteBottlesThunk.fulfilled,
          editConsumedBottlesThunk.fulfilled,
          editConsumedCellarBottlesThunk.fulfilled,
        ),
        (state, { payload: { inventory } }) => dropBottles(state, (iBottle) => inventory.includes(iBottle)),
      );
  },
});

export const {
  addQueueItem,
  removeQueueItem,
  updateQueueItem,
  updateQueueItems,
  reset,
  lockQueueItems,
  unlockQueueItems,
  setBottlesToReview,
} = actionQueueSlice.actions;

const selectQueue = ({ actionQueue }: RootState) => actionQueue.queue;
const selectIds = <Id>(_: RootState, ids: readonly Id[]) => ids;

export const selectLockedQueueItemIds = ({ actionQueue }: RootState) => actionQueue.lockedIds;
export const selectBottlesToReview = ({ actionQueue }: RootState) => actionQueue.toReview;

export const { selectAll: selectAllQueueItems, selectTotal: selectTotalItemsInQueue } =
  queueAdapter.getSelectors(selectQueue);

export const selectAllAddBottleQueueItems = createSelector([selectAllQueueItems], (items) =>
  items.filter(isAddBottleQueueItem),
);
export const selectAllConsumeBottleQueueItems = createSelector([selectAllQueueItems], (items) =>
  items.filter(isConsumeBottleQueueItem),
);

export const selectAddBottleQueueItemsByIds = createSelector([selectQueue, selectIds<string>], ({ entities }, ids) =>
  ids.map((id) => entities[id]).filter(isAddBottleQueueItem),
);
export const selectConsumeBottleQueueItemsByIds = createSelector(
  [selectQueue, selectIds<string>],
  ({ entities }, ids) => ids.map((id) => entities[id]).filter(isConsumeBottleQueueItem),
);

/** Items that a form for these bottles edits. Those being submitted can't be edited any more. */
export const selectConsumeQueueItemsByBottleIds = createSelector(
  [selectAllConsumeBottleQueueItems, selectLockedQueueItemIds, selectIds<number>],
  (items, lockedIds, bottleIds) =>
    items.filter(
      ({ queueItemId, iBottles }) =>
        !lockedIds.includes(queueItemId) && iBottles.some((iBottle) => bottleIds.includes(iBottle)),
    ),
);

/** Expects one item per wine: its form edits the queued item instead of adding another. */
export const selectBottleCountByWineIdInQueue = createSelector(
  [selectAllConsumeBottleQueueItems],
  (items): Record<number, number> => Object.fromEntries(items.map(({ iWine, iBottles }) => [iWine, iBottles.length])),
);
