import { act, fireEvent, screen } from '@testing-library/react-native';

import type { WineReview } from '@/api/records/note';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { watchConnection } from '@/platform/network';
import { userProfile } from '@/store/members/userProfileSlice';
import { manuallyUpdateMyProfile, userSlice } from '@/store/members/usersSlice';
import { addCommentThunk } from '@/store/notes/commentThunks';
import type { UserComment } from '@/store/notes/model/userComment';
import { reviewsSlice } from '@/store/notes/reviewsSlice';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { store as appStore } from '@/store/store';
import { getMessages } from '@/store/testing/sentMessages';
import { startSlices } from '@/store/testing/startSlices';
import { wineSlice } from '@/store/wines/winesSlice';

import { Activities } from './Activities';
import { MyActivities } from './MyActivities';
import { getFilteredComments } from './userComments/getFilteredComments';

jest.mock('@/store/messages/sendMessage');
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () =>
  jest.requireActual('@/design-system/testing/tallList'),
);

const REVIEWS = 'get /search/notes/all';
const COMMENTS = 'get /search/notes/comments';

const commented = (iComment: number, Comment: string) => ({
  iNote: iComment,
  iWine: 5,
  iUser: 9,
  Name: 'Zoe',
  Comment: [{ iComment, iUser: 1, iNote: iComment, iWine: 5, Name: 'Ann', Comment, PostedDate: '2024-01-01T10:00:00' }],
});

let responses: Record<string, MockResponse>;
let requests: SentRequest[];

const getField = () => screen.getByPlaceholderText('Search reviews and comments');
const search = async (text: string) => {
  fireEvent.changeText(getField(), text);
  await flushTimers();
};
const open = async (initialUrl: string) => {
  const store = startSlices({
    preferences: preferencesSlice.reducer,
    reviews: reviewsSlice.reducer,
    userProfile: userProfile.reducer,
    users: userSlice.reducer,
    wines: wineSlice.reducer,
  });
  store.dispatch(manuallyUpdateMyProfile({ iUser: 7, Name: 'Me' }));
  await openScreens({ 'profile/myActivities': MyActivities, 'user/activities': Activities }, store, initialUrl);
};
/** Queries sent since the last call. */
const getSearches = (requested: string) =>
  requests
    .splice(0)
    .filter(({ request }) => request === requested)
    .map(({ query }) => (query as { q: string }).q);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  const nothing = { body: { Results: [], Summary: { Rows: 0 } } };
  responses = {
    'get /social/user/1': { body: { iUser: 1, Name: 'Ann', PermissionStatus: 1 } },
    [REVIEWS]: nothing,
    [COMMENTS]: { body: { Results: [commented(1, 'Smoky plums'), commented(2, 'Thin')], Summary: { Rows: 60 } } },
  };
  requests = mockApi(({ request }) => ({ status: 200, ...responses[request] }));
});

it('filters comments on the device, searches the service on submit, and searches reviews only on their tab', async () => {
  await open('/user/activities?userId=1&initialTab=COMMENTS');
  expect(screen.getByText('Thin')).toBeOnTheScreen();
  requests.splice(0);

  await search('plums');
  expect(screen.queryByText('Thin')).toBeNull();
  expect(requests).toEqual([]);
  responses[COMMENTS] = { body: { Results: [commented(3, 'More plums')], Summary: { Rows: 1 } } };
  fireEvent(getField(), 'submitEditing');
  fireEvent(getField(), 'endEditing');
  await flushTimers();
  expect(getSearches(COMMENTS)).toEqual(['plums']);
  expect(screen.getByText('More plums')).toBeOnTheScreen();

  await press('Reviews');
  expect(getSearches(REVIEWS)).toEqual(['plums']);
  expect(screen.getByText('No Results')).toBeOnTheScreen();
  await press('Comments');
  await search('');
  requests.splice(0);
  await press('Reviews');
  expect(getSearches(REVIEWS)).toEqual(['']);
  expect(screen.getByText("They haven't reviewed any wine")).toBeOnTheScreen();
});

it('searches for another text while the response to the first search is missing, and ignores its failure', async () => {
  await open('/user/activities?userId=1&initialTab=COMMENTS');
  responses[COMMENTS] = { body: { Results: [commented(3, 'Tar')], Summary: { Rows: 1 } } };
  let fail = () => {};
  mockApi(({ query }) =>
    (query as { q: string }).q === 'roses'
      ? new Promise((respond) => (fail = () => respond({ status: 500 })))
      : { status: 200, ...responses[COMMENTS] },
  );
  const submit = async (text: string) => {
    await search(text);
    fireEvent(getField(), 'submitEditing');
    await flushTimers();
  };
  await submit('roses');
  await submit('tar');
  expect(screen.getByText('Tar')).toBeOnTheScreen();
  fail();
  await flushTimers();
  expect(getMessages()).toEqual([]);

  await submit('roses');
  await submit('tar');
  await submit('roses');
  fail();
  await flushTimers();
  expect(getMessages()).toEqual(['Error fetching comments for query "roses"']);
});

it('refetches failed comments only when the member retries', async () => {
  const { [COMMENTS]: comments } = responses;
  responses[COMMENTS] = { status: 500 };
  await open('/user/activities?userId=1&initialTab=COMMENTS');
  expect(getSearches(COMMENTS)).toHaveLength(1);
  responses[COMMENTS] = comments!;
  await press('Try Again');
  expect(screen.getByText('Thin')).toBeOnTheScreen();
});

it('retries the failed lists in both tabs once the device is online', async () => {
  const { [COMMENTS]: comments, [REVIEWS]: reviews } = responses;
  responses[COMMENTS] = responses[REVIEWS] = { status: undefined };
  await open('/user/activities?userId=1&initialTab=COMMENTS');
  Object.assign(responses, { [COMMENTS]: comments, [REVIEWS]: reviews });
  await act(async () => {
    for (const [report] of jest.mocked(watchConnection).mock.calls) [false, true].forEach(report);
  });
  expect(screen.getByText('Thin')).toBeOnTheScreen();
  await press('Reviews');
  expect(screen.getByText("They haven't reviewed any wine")).toBeOnTheScreen();
});

it('shows that the next comments failed to load, and loads them on retry', async () => {
  const { [COMMENTS]: comments } = responses;
  await open('/user/activities?userId=1&initialTab=COMMENTS');
  responses[COMMENTS] = { status: undefined };
  fireEvent(screen.getByText('Thin'), 'endReached');
  await flushTimers();
  expect(screen.getByText('Unable to Retrieve Comments')).toBeOnTheScreen();
  // A search has separate pages: a retry would not load the failed one.
  await search('plums');
  expect(screen.queryByText('Unable to Retrieve Comments')).toBeNull();
  await search('');
  responses[COMMENTS] = comments!;
  getSearches(COMMENTS);
  await press('Try Again');
  expect(getSearches(COMMENTS)).toHaveLength(1);
  expect(screen.queryByText('Unable to Retrieve Comments')).toBeNull();
});

it('shows a comment that finishes posting after the member has returned to the list', async () => {
  await open('/profile/myActivities?initialTab=COMMENTS');
  responses[COMMENTS] = { body: { Results: [commented(3, 'Late plums')], Summary: { Rows: 1 } } };
  const request = { wineId: 5, note: {} as WineReview, comment: 'Late plums' };
  act(() => void appStore.dispatch(addCommentThunk.fulfilled({} as UserComment, '', request)));
  await flushTimers();
  expect(screen.getByText('Late plums')).toBeOnTheScreen();
});

it.each([
  [0, 0],
  [1, 2],
])('with permission %i shows the photo of the commenter %i times', async (PermissionStatus, faces) => {
  const ann = { iUser: 1, Name: 'Ann', ProfilePhotoUrl: 'https://example.com/ann.jpg', PermissionStatus };
  responses['get /social/user/1'] = { body: ann };
  await open('/user/activities?userId=1&initialTab=COMMENTS');
  expect(screen.getByText('Thin')).toBeOnTheScreen();
  expect(screen.queryAllByLabelText('profile image')).toHaveLength(faces);
});

it('invites the member to write a first review, and shows an error for an unknown member', async () => {
  await open('/profile/myActivities');
  expect(screen.getByText("You haven't reviewed any wine")).toBeOnTheScreen();
  expect(screen.getByText('Add Review')).toBeOnTheScreen();
  screen.unmount();

  responses['get /social/user/1'] = { status: 404, body: { error: 'not_found' } };
  await open('/user/activities?userId=1');
  expect(screen.getByText('This member could not be found.')).toBeOnTheScreen();
});

it.each([
  ['', [1, 2, 3]],
  ['q', [1, 2, 3]],
  ["l'é", [1, 2, 3]],
  ['plums', [1]],
  ['plumms', [1]],
  ['st', [1]],
  ['nv', [2]],
  ['Rhône', [3]],
  ['2015', [1]],
  ['Quill 2015', [1]],
  ['Ember Bru', [2]],
  ['Ember Brut', [2]],
  ['été', [3]],
  ['château', [3]],
  ['Rhône rouge', [3]],
])('finds by %j the comments %j', (query, found) => {
  const comments = [
    {
      iComment: 1,
      Comment: 'Opened it with friends, too early, but it smelled of plums',
      Wine: 'Quill Stone',
      Vintage: 2015,
    },
    { iComment: 2, Comment: 'Fresh', Wine: 'Ember Brut', Vintage: 1001 },
    {
      iComment: 3,
      Comment: 'Parfait pour un bel été',
      Wine: 'Ch&#226;teau Dask',
      Vintage: 2014,
      Region: 'Rhône',
      Color: 'Red',
    },
  ] as UserComment[];
  expect(getFilteredComments(comments, query).map(({ iComment }) => iComment)).toEqual(found);
});
