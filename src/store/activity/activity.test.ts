import type { ActingMember } from '@/api/records/activity';
import type { WineReview } from '@/api/records/note';
import { respondManually, mockApi } from '@/api/testing/mockApi';
import { addCommentThunk, deleteMyCommentThunk } from '@/store/notes/commentThunks';
import { updateWineReviewVoteThunk } from '@/store/notes/noteThunks';
import { startSlices } from '@/store/testing/startSlices';

import {
  activitiesSlice,
  selectFollowingData,
  selectFollowingDateRange,
  selectFollowingFetchStatus,
  selectForYouData,
  selectForYouFetchStatus,
  selectIdsForYouData,
} from './activitiesSlice';
import { fetchActivitiesFollowingThunk, fetchActivitiesForYouThunk } from './activityThunks';
import {
  getFirstWindow,
  getFollowingFeedDaysInterval,
  getForYouFeedDaysInterval,
  getWindowBefore,
} from './model/feedWindows';

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it.each([
  ['members are followed', getFollowingFeedDaysInterval, { 0: 12, 9: 12, 10: 9, 24: 9, 25: 6, 49: 6, 50: 3 }],
  ['wines are owned', getForYouFeedDaysInterval, { 0: 30, 100: 30, 101: 10, 500: 10, 501: 3 }],
])('looks back further when few %s', (_, getDays, days) => {
  expect(Object.fromEntries(Object.keys(days).map((count) => [count, getDays(Number(count))]))).toEqual(days);
});

it('starts today and goes back without a gap', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 31, 23, 59) });
  const first = getFirstWindow(12);
  expect(first).toEqual({ beginDate: '2024-03-20', endDate: '2024-04-01' });
  expect(getWindowBefore(first, 30)).toEqual({ beginDate: '2024-02-19', endDate: '2024-03-20' });
  jest.setSystemTime(new Date(2024, 3, 1, 0, 1));
  expect(getFirstWindow(12)).toEqual({ beginDate: '2024-03-21', endDate: '2024-04-02' });
  jest.useRealTimers();
});

const startFeeds = () => startSlices({ activities: activitiesSlice.reducer });

const first = { beginDate: '2024-05-01', endDate: '2024-05-11', isInitialLoadOrRefresh: true };
const older = { beginDate: '2024-04-21', endDate: '2024-05-01', isInitialLoadOrRefresh: false };
const oldest = { beginDate: '2024-04-11', endDate: '2024-04-21', isInitialLoadOrRefresh: false };

const action = (TransactDate: string, fields = {}) => ({ ObjectType: 'Purchase', iWine: 5, TransactDate, ...fields });
const member = (iUser: number, ...Actions: unknown[]) => ({ iUser, Name: 'Ada', Actions }) as ActingMember;

describe('the feed of followed members', () => {
  const readDays = ({ getState }: ReturnType<typeof startFeeds>) =>
    selectFollowingData(getState()).map(({ TransactDate }) => TransactDate);

  it('lists all actions by date, and skips only malformed rows', async () => {
    const body = {
      a: member(3, action('2024-05-02'), null, action('2024-05-04', { iWine: '6', Wine: 1884 })),
      b: null,
      c: member(4, action('2024-05-03'), 'soon'),
      d: { iUser: 5 },
    };
    mockApi(() => ({ status: 200, body }));
    const feeds = startFeeds();
    await feeds.dispatch(fetchActivitiesFollowingThunk(first));
    expect(selectFollowingData(feeds.getState())).toEqual([
      expect.objectContaining({ key: '2024-05-04@6@3@0@1', iUser: 3, iWine: 6, Wine: '1884' }),
      expect.objectContaining({
        key: '2024-05-03@5@4@1@0',
        iUser: 4,
        user: { iUser: 4, Name: 'Ada', ProfilePhotoUrl: null },
      }),
      expect.objectContaining({ key: '2024-05-02@5@3@0@0' }),
    ]);
  });

  it('adds older days, restarts with a refresh, and keeps its items after failures', async () => {
    const feeds = startFeeds();
    const load = async (window: typeof first, handler: Parameters<typeof mockApi>[0]) => {
      mockApi(handler);
      await feeds.dispatch(fetchActivitiesFollowingThunk(window));
      return readDays(feeds);
    };
    const respondWith = (day: string) => () => ({ status: 200, body: [member(3, action(day))] });
    expect(await load(first, respondWith('2024-05-02'))).toEqual(['2024-05-02']);
    expect(await load(older, respondWith('2024-04-30'))).toEqual(['2024-05-02', '2024-04-30']);
    for (const response of [
      {},
      { status: 500 },
      { status: 200, body: { error: 'busy' } },
      { status: 200, body: '<p>' },
    ]) {
      expect(await load(first, () => response)).toHaveLength(2);
      expect(selectFollowingFetchStatus(feeds.getState())).toBe('failed');
    }
    expect(selectFollowingDateRange(feeds.getState()).beginDate).toBe(older.beginDate);
    expect(await load(first, respondWith('2024-05-05'))).toEqual(['2024-05-05']);
  });

  it('has no gap when older days arrive after a refresh', async () => {
    const feeds = startFeeds();
    const respond = respondManually();
    const requests = [first, older, oldest, first].map((window) => ({
      window,
      send: () => feeds.dispatch(fetchActivitiesFollowingThunk(window)),
    }));
    for (const index of [0, 1]) {
      const sent = requests[index]!.send();
      await respond(index, { body: [member(3, action(requests[index]!.window.beginDate))] });
      await sent;
    }
    const [late, refresh] = [requests[2]!.send(), requests[3]!.send()];
    await respond(3, { body: [member(3, action('2024-05-06'))] });
    await refresh;
    await respond(2, { body: [member(3, action('2024-04-12'))] });
    await late;
    expect(readDays(feeds)).toEqual(['2024-05-06']);
    expect(selectFollowingDateRange(feeds.getState()).beginDate).toBe(first.beginDate);
    expect(selectFollowingFetchStatus(feeds.getState())).toBe('succeeded');
  });
});

it('merges the notes of a refresh and of older days without duplicates', async () => {
  const feeds = startFeeds();
  const notes = [
    [{ iNote: 1, TastingDate: '2024-05-02' }, null, { TastingDate: '2024-05-03' }],
    [{ iNote: 2, TastingDate: '2024-04-30' }],
    [
      { iNote: '3', TastingDate: '2024-05-04' },
      { iNote: 1, TastingDate: '2024-05-02', Votes: 5 },
    ],
  ];
  const requests = mockApi(() => ({ status: 200, body: notes[requests.length - 1] }));
  for (const window of [first, older, first]) await feeds.dispatch(fetchActivitiesForYouThunk(window));
  expect(selectIdsForYouData(feeds.getState())).toEqual([3, 1, 2]);
  expect(selectForYouData(feeds.getState())[1]).toHaveProperty('Votes', 5);
  expect(JSON.parse(String(requests[0]!.body))).toEqual({
    beginDate: first.beginDate,
    endDate: first.endDate,
    orderBy: 'TastingDate DESC',
  });

  mockApi(() => ({ status: 200, body: {} }));
  await feeds.dispatch(fetchActivitiesForYouThunk(first));
  expect(selectForYouFetchStatus(feeds.getState())).toBe('failed');
  expect(selectIdsForYouData(feeds.getState())).toHaveLength(3);
});

it('updates votes and comments that are made on other screens', async () => {
  const feeds = startFeeds();
  const note = { iNote: 7, iWine: 5, Helpful: false, Votes: 2 } as WineReview;
  mockApi(({ request }) => ({
    status: 200,
    body: request.endsWith('reviews')
      ? [note]
      : [
          member(
            3,
            action('2024-05-02', { iNote: 7, ObjectType: 'Comment' }),
            action('2024-05-01', { iNote: 7, ObjectType: 'Note' }),
          ),
        ],
  }));
  await feeds.dispatch(fetchActivitiesForYouThunk(first));
  await feeds.dispatch(fetchActivitiesFollowingThunk(first));
  const read = () => [
    selectForYouData(feeds.getState())[0],
    ...selectFollowingData(feeds.getState()).map(({ Helpful }) => Helpful),
  ];

  const vote = (Helpful: 0 | 1) => {
    const arg = { iWine: 5, iNote: 7, Helpful };
    feeds.dispatch(updateWineReviewVoteThunk.fulfilled({ iNote: 7, Helpful }, '', arg));
  };
  vote(1);
  vote(1);
  expect(read()).toEqual([expect.objectContaining({ Helpful: true, Votes: 3 }), undefined, true]);
  vote(0);
  expect(read()).toEqual([expect.objectContaining({ Helpful: false, Votes: 2 }), undefined, false]);

  type Added = Parameters<typeof addCommentThunk.fulfilled>;
  feeds.dispatch(addCommentThunk.fulfilled({ iNote: 7 } as Added[0], '', {} as Added[2]));
  expect(read()[0]).toHaveProperty('Comments', 1);
  feeds.dispatch(deleteMyCommentThunk.fulfilled({ commentId: 1 }, '', { wineId: 5, noteId: 7, commentId: 1 }));
  expect(read()[0]).toHaveProperty('Comments', 0);
});
