import { createEntityAdapter, createSlice } from '@reduxjs/toolkit';
import { createMigrate, type PersistedState } from 'redux-persist';

import type { ActingMember, ActivityAction } from '@/api/records/activity';
import type { WineReview } from '@/api/records/note';
import type { Status } from '@/constants/status';
import type { Persistence } from '@/store/persistence/persisted';
import { compareLaterFirst } from '@/utils/isoDates';

export type ActivityFeedItem = ActivityAction & {
  key: string;
  iUser: number;
  /** Who did it. */
  user?: Omit<ActingMember, 'Actions'>;
};

const forYouAdapter = createEntityAdapter({
  selectId: ({ iNote }: WineReview) => iNote,
  sortComparer: (a, b) => compareLaterFirst(a.TastingDate, b.TastingDate),
});
const followingAdapter = createEntityAdapter({
  selectId: ({ key }: ActivityFeedItem) => key,
  sortComparer: (a, b) => compareLaterFirst(a.TransactDate, b.TransactDate),
});

type FeedStatus = Status | 'refetching';

const initialState = {
  posts: {
    forYou: forYouAdapter.getInitialState({ status: 'idle' as FeedStatus, error: null }),
    following: followingAdapter.getInitialState({ status: 'idle' as FeedStatus, error: null }),
  },
  dates: { forYou: { beginDate: '', endDate: '' }, following: { beginDate: '', endDate: '' } },
};

export type ActivitiesState = typeof initialState;

export const activitiesSlice = createSlice({
  name: 'activities',
  initialState,
  reducers: {},
});

export const activitiesPersistence: Persistence<ActivitiesState> = {
  key: 'activities',
  version: 0,
  migrate: createMigrate({ 0: (stored) => ({ ...initialState, ...stored }) as unknown as PersistedState }),
  blacklist: ['posts', 'dates'],
};
