import { createEntityAdapter, createSlice } from '@reduxjs/toolkit';

export type QueueItem = { queueItemId: string; flow: 'addBottles' | 'consumeBottles'; iWine: number };

const queueAdapter = createEntityAdapter({ selectId: ({ queueItemId }: QueueItem) => queueItemId });

/** Changes of bottles that the member has prepared and not sent yet. */
export const actionQueueSlice = createSlice({
  name: 'actionQueue',
  initialState: { queue: queueAdapter.getInitialState() },
  reducers: {
    addQueueItem({ queue }, { payload }: { payload: QueueItem }) {
      queueAdapter.addOne(queue, payload);
    },
  },
});

export const { addQueueItem } = actionQueueSlice.actions;
