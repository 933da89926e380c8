import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { testAddCommentButton, testCommentInput } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { userSlice } from '@/store/members/usersSlice';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { draftsSlice } from '@/store/drafts/draftsSlice';
import { commentsSlice } from '@/store/notes/commentsSlice';
import { deleteMyReviewThunk } from '@/store/notes/noteThunks';
import { resetReviews, reviewsSlice } from '@/store/notes/reviewsSlice';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { searchSlice } from '@/store/search/searchSlice';
import { getMessages } from '@/store/testing/sentMessages';
import { startSlices } from '@/store/testing/startSlices';
import { wineSlice } from '@/store/wines/winesSlice';

import { TastingNoteComments } from './TastingNoteComments';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const NOTE = 'get /notes/7';
const POST = 'post /wines/5/notes/7/comment';

const note = { iNote: 7, iWine: 5, iUser: 2, Name: 'Bo', TastingNotes: 'Smoky', AllowComments: true };
const comment = (iComment: number, PostedDate: string) => ({
  iComment,
  iUser: 4,
  Name: 'Cleo',
  Comment: `Comment ${iComment}`,
  PostedDate,
});
const thread = [
  comment(1, '2024-07-15T10:00:00'),
  comment(2, '2024-07-16T10:00:00'),
  comment(3, '2024-07-14T10:00:00'),
];

let responses: Record<string, MockResponse>;
let requests: SentRequest[];
let store: ReturnType<typeof startSlices>;

const screens = {
  home: () => <Button label="Read" onPress={() => router.push('/comments?iWine=5&iNote=7')} />,
  comments: TastingNoteComments,
  other: () => <Button label="Return" onPress={() => router.back()} />,
};

const post = () => press(screen.getByTestId(testAddCommentButton));
const count = (requested: string) => requests.filter(({ request }) => request === requested).length;

async function openThread() {
  const app = await openScreens(screens, store);
  await press('Read');
  return app;
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  store = startSlices({
    mycellar: cellarSlice.reducer,
    search: searchSlice.reducer,
    comments: commentsSlice.reducer,
    drafts: draftsSlice.reducer,
    preferences: preferencesSlice.reducer,
    reviews: reviewsSlice.reducer,
    users: userSlice.reducer,
    wines: wineSlice.reducer,
  });
  store.dispatch({ type: 'users/manuallyUpdateMyProfile', payload: { iUser: 3, Name: 'Ada' } });
  responses = {
    'get /wines/5': { body: { iWine: 5, Wine: 'Quill', Vintage: 2015 } },
    [NOTE]: { body: { Note: note, Comments: thread, Wine: { iWine: 5, Wine: 'Quill', Vintage: 2015 } } },
    [POST]: { body: { data: { comment: { iComment: 9 } } } },
  };
  requests = mockApi(({ request }) => ({ status: 200, body: {}, ...responses[request] }));
});

it('shows the note with its thread, oldest first, and closes after a comment was posted', async () => {
  const app = await openThread();
  expect(screen.getByText('2015 Quill')).toBeOnTheScreen();
  expect(screen.getByText('3 Comments')).toBeOnTheScreen();
  const shown = screen.getAllByText(/^Comment \d$/).map(({ props }) => [props.children].flat().join(''));
  expect(shown).toEqual(['Comment 3', 'Comment 1', 'Comment 2']);

  fireEvent.changeText(screen.getByTestId(testCommentInput), 'Me too');
  await post();
  expect(requests.find(({ request }) => request === POST)?.body).toContain('Me too');
  expect(getMessages()).toEqual(['Your comment has been posted!']);
  expect(app.getPathname()).toBe('/home');
});

it('posts a comment only once after a lost response', async () => {
  responses[POST] = { status: undefined };
  const app = await openThread();
  fireEvent.changeText(screen.getByTestId(testCommentInput), 'Me too');
  await post();
  const posted = { ...comment(9, '2024-07-17T10:00:00'), iUser: 3, Comment: 'Me too' };
  responses[NOTE] = { body: { Note: note, Comments: [...thread, posted] } };
  await post();
  expect(count(POST)).toBe(1);
  expect(app.getPathname()).toBe('/home');
});

it('posts another comment instead of replacing one that arrived despite a lost response', async () => {
  let dropResponse = () => {};
  mockApi(({ request }) =>
    request === POST
      ? new Promise((resolve) => (dropResponse = () => resolve({})))
      : { status: 200, body: {}, ...responses[request] },
  );
  await openThread();
  fireEvent.changeText(screen.getByTestId(testCommentInput), 'Me too');
  await post();
  act(() => router.back());
  await act(async () => dropResponse());
  const posted = { ...comment(9, '2024-07-17T10:00:00'), iUser: 3, Comment: 'Me too' };
  responses[NOTE] = { body: { Note: note, Comments: [...thread, posted] } };
  requests = mockApi(({ request }) => ({ status: 200, body: {}, ...responses[request] }));
  await press('Read');
  expect(screen.getByTestId(testAddCommentButton)).toBeDisabled();
  responses[POST] = { body: { data: { comment: { iComment: 10 } } } };
  fireEvent.changeText(screen.getByTestId(testCommentInput), 'And another');
  await post();
  expect(requests.filter(({ request }) => !request.startsWith('get')).map(({ request }) => request)).toEqual([POST]);
});

it('focuses the field, with its text, when "Add Comment" returns to an open thread', async () => {
  await openThread();
  const getField = () => screen.getByTestId(testCommentInput);
  fireEvent.changeText(getField(), 'Me too');
  const unfocused = getField();
  await act(async () => router.setParams({ focusCommentInput: 'true' }));
  // Fields only take the focus when they mount.
  expect(getField()).not.toBe(unfocused);
  expect(getField().props).toMatchObject({ autoFocus: true, defaultValue: 'Me too' });
});

it('shows the name of the wine while its other details are loading', async () => {
  responses['get /wines/5'] = { hangs: true };
  await openThread();
  expect(screen.getByText('2015 Quill')).toBeOnTheScreen();
});

it('keeps a rejected comment, shows the reason, and asks before discarding it', async () => {
  const message = 'The user is not currently accepting comments on this tasting note.';
  responses[POST] = { status: 400, body: { error_description: message } };
  const app = await openThread();
  fireEvent.changeText(screen.getByTestId(testCommentInput), 'Me too');
  await post();
  await press(screen.getByLabelText('go back'));
  expect(screen.getByText(/will be removed/)).toBeOnTheScreen();
  await press('Return to Finish');
  expect(app.getPathname()).toBe('/comments');

  responses[POST] = responses[NOTE] = { status: 500 };
  await post();
  expect(getMessages()).toEqual([message, 'Something went wrong. Please try again.']);
  fireEvent.changeText(screen.getByTestId(testCommentInput), '');
  await press(screen.getByLabelText('go back'));
  expect(screen.getByText(/may have been saved/)).toBeOnTheScreen();
  await press('Leave');
  expect(app.getPathname()).toBe('/home');
});

it('shows that the note was deleted while the member was writing', async () => {
  await openThread();
  fireEvent.changeText(screen.getByTestId(testCommentInput), 'Me too');
  responses[NOTE] = responses[POST] = { status: 404, body: { error: 'not_found' } };
  await post();
  expect(screen.getByText('This review is no longer available.')).toBeOnTheScreen();
});

it('has no comment field if the author has disabled comments', async () => {
  responses[NOTE] = { body: { Note: { ...note, AllowComments: false }, Comments: [] } };
  await openThread();
  expect(screen.getByText('0 Comments')).toBeOnTheScreen();
  expect(screen.queryByTestId(testCommentInput)).toBeNull();
});

it('shows that the thread failed to load, until a retry succeeds', async () => {
  const response = responses[NOTE]!;
  responses[NOTE] = { status: 500 };
  await openThread();
  expect(screen.queryByText(/\d Comments/)).toBeNull();
  responses[NOTE] = response;
  await press('Try Again');
  expect(screen.getByText('3 Comments')).toBeOnTheScreen();
});

it('refetches a note that other screens have evicted from the store, but never a deleted one', async () => {
  await openThread();
  await act(async () => router.push('/other'));
  await flushTimers();
  act(() => void store.dispatch(resetReviews()));
  await flushTimers();
  expect(count(NOTE)).toBe(1);
  await press('Return');
  expect(count(NOTE)).toBe(2);
  expect(screen.getByText('Smoky')).toBeOnTheScreen();

  await act(() => store.dispatch(deleteMyReviewThunk({ wineId: 5, noteId: 7 })));
  await flushTimers();
  expect(count(NOTE)).toBe(2);
});
