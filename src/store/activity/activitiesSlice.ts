import { createEntityAdapter, createSlice, type ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { createMigrate } from 'redux-persist';

import type { ActingMember, ActivityAction } from '@/api/records/activity';
import type { WineReview } from '@/api/records/note';
import { ACTIVITY_POSTS } from '@/constants/activity';
import type { Status } from '@/constants/status';
import { addCommentThunk, deleteMyCommentThunk } from '@/store/notes/commentThunks';
import { mergeLaterChanges, dropComment, getFetchedNote, getVote } from '@/store/notes/model/noteChanges';
import { fetchWineReviewThunk, updateWineReviewVoteThunk } from '@/store/notes/noteThunks';
import { addFields } from '@/store/persistence/migrateFields';
import type { Persistence } from '@/store/persistence/persisted';
import type { RootState } from '@/store/store';
import { compareLaterFirst } from '@/utils/isoDates';

import { fetchActivitiesFollowingThunk, fetchActivitiesForYouThunk } from './activityThunks';
import { organizeFollowingFeedData } from './model/followingFeed';

export type ActivityFeedItem = ActivityAction & {
  key: string;
  iUser: number;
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

export type FeedStatus = Status | 'refetching';

const noWindow = { beginDate: '', endDate: '' };

const initialState = {
  posts: {
    forYou: forYouAdapter.getInitialState({ status: 'idle' as FeedStatus, error: null }),
    following: followingAdapter.getInitialState({ status: 'idle' as FeedStatus, error: null }),
  },
  /** The date range that each feed loaded last, and continues from. */
  dates: { forYou: noWindow, following: noWindow },
};

export type ActivitiesState = typeof initialState;

function changeForYouNote(
  { posts: { forYou } }: ActivitiesState,
  id: number,
  getChanges: (note: WineReview) => Partial<WineReview>,
) {
  const note = forYou.entities[id];
  if (note) forYouAdapter.updateOne(forYou, { id, changes: getChanges(note) });
}

function followRequests(
  builder: ActionReducerMapBuilder<ActivitiesState>,
  feed: keyof ActivitiesState['posts'],
  { pending, rejected }: typeof fetchActivitiesForYouThunk | typeof fetchActivitiesFollowingThunk,
) {
  builder
    .addCase(pending, ({ posts }, { meta }) => {
      posts[feed].status = meta.arg.isInitialLoadOrRefresh ? 'refetching' : 'loading';
    })
    .addCase(rejected, ({ posts }) => {
      posts[feed].status = 'failed';
    });
}

/** Two feeds of other members' activity, each loaded from newest to oldest. */
export const activitiesSlice = createSlice({
  name: 'activities',
  initialState,
  reducers: {
    emptyFollowingFeed({ posts, dates }) {
      followingAdapter.removeAll(posts.following);
      dates.following = noWindow;
    },
  },
  extraReducers: (builder) => {
    followRequests(builder, 'forYou', fetchActivitiesForYouThunk);
    followRequests(builder, 'following', fetchActivitiesFollowingThunk);
    builder
      .addCase(fetchActivitiesForYouThunk.fulfilled, ({ posts, dates }, { payload, meta }) => {
        const { beginDate, endDate } = meta.arg;
        dates.forYou = { beginDate, endDate };
        forYouAdapter.setMany(posts.forYou, payload.data);
        posts.forYou.status = 'succeeded';
      })
      .addCase(fetchActivitiesFollowingThunk.fulfilled, ({ posts, dates }, { payload, meta }) => {
        const { beginDate, endDate } = meta.arg;
        const { isInitialLoadOrRefresh } = payload;
        posts.following.status = 'succeeded';
        // Stale: the feed was refreshed during the request. Adding this page would leave a gap that nothing fills.
        const isOutdated = !isInitialLoadOrRefresh && dates.following.beginDate > endDate;
        if (isOutdated) return;
        dates.following = { beginDate, endDate };
        const items = organizeFollowingFeedData(payload.data);
        followingAdapter[isInitialLoadOrRefresh ? 'setAll' : 'setMany'](posts.following, items);
      })
      .addCase(updateWineReviewVoteThunk.fulfilled, (state, { payload: { iNote, Helpful } }) => {
        changeForYouNote(state, iNote, (note) => getVote(note, Helpful));
        const { ids, entities } = state.posts.following;
        const isVotedNote = (key: string) =>
          entities[key]?.iNote === iNote && entities[key].ObjectType === ACTIVITY_POSTS.NOTE;
        const item = entities[ids.find(isVotedNote) ?? ''];
        if (item) item.Helpful = Boolean(Helpful);
      })
      .addCase(addCommentThunk.fulfilled, (state, { payload }) =>
        changeForYouNote(state, payload.iNote, ({ Comments }) => ({ Comments: (Comments || 0) + 1 })),
      )
      .addCase(deleteMyCommentThunk.fulfilled, (state, { meta }) =>
        changeForYouNote(state, meta.arg.noteId, dropComment),
      )
      .addCase(fetchWineReviewThunk.fulfilled, (state, { payload }) =>
        changeForYouNote(state, payload.Note.iNote, (note) => mergeLaterChanges(note, getFetchedNote(payload))),
      );
  },
});

export const { emptyFollowingFeed } = activitiesSlice.actions;

const selectForYouState = (state: RootState) => state.activities.posts.forYou;
const selectFollowingState = (state: RootState) => state.activities.posts.following;

export const selectForYouFetchStatus = (state: RootState) => selectForYouState(state).status;
export const selectFollowingFetchStatus = (state: RootState) => selectFollowingState(state).status;

export const { selectAll: selectForYouData, selectIds: selectIdsForYouData } =
  forYouAdapter.getSelectors(selectForYouState);
/** @public */
export const {
  selectAll: selectFollowingData,
  selectIds: selectIdsFollowingData,
  selectTotal: selectTotalFollowingData,
} = followingAdapter.getSelectors(selectFollowingState);

export const selectForYouDateRange = (state: RootState) => state.activities.dates.forYou;
export const selectFollowingDateRange = (state: RootState) => state.activities.dates.following;

export const activitiesPersistence: Persistence<ActivitiesState> = {
  key: 'activities',
  version: 0,
  migrate: createMigrate({ 0: addFields(initialState) }),
  blacklist: ['posts', 'dates'],
};
