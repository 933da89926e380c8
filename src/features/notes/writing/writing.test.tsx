import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { testPrivateNoteInput, testReviewNoteInput, testReviewRatingInput } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { convertDateToStringWithoutTime, newDateWithoutTime } from '@/localisation/dates';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { selectMyProfile, userSlice } from '@/store/members/usersSlice';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { draftsSlice } from '@/store/drafts/draftsSlice';
import { reviewsSlice, upsertReviews } from '@/store/notes/reviewsSlice';
import { searchSlice } from '@/store/search/searchSlice';
import { getMessages } from '@/store/testing/sentMessages';
import { startSlices } from '@/store/testing/startSlices';
import { selectWineById, wineSlice } from '@/store/wines/winesSlice';
import { fetchMyNotesThunk, fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { AddTastingNote } from './AddTastingNote';
import { EditTastingNote } from './EditTastingNote';
import { PrivateNote } from './PrivateNote';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const ADD = 'post /wines/5/notes?includeProfilePhoto=true';
const PRIVATE = '/wines/5/notes/private';

const opener = { handleOnSuccess: jest.fn(), handleOnClose: jest.fn() };
let responses: Record<string, MockResponse>;
let requests: SentRequest[];
let store: ReturnType<typeof startSlices>;

function Home() {
  const { storeAddTastingNoteProps } = useNonSerializablePropsContext();
  const open = (propsStoreId?: string) =>
    router.push({ pathname: '/addTastingNote', params: { wineId: '5', propsStoreId } });
  return (
    <>
      <Button label="Write" onPress={() => open()} />
      <Button label="Write for a sheet" onPress={() => open(storeAddTastingNoteProps(opener))} />
      <Button label="Keep" onPress={() => router.push('/privateNote?wineId=5')} />
    </>
  );
}

const screens = {
  home: Home,
  addTastingNote: AddTastingNote,
  editTastingNote: EditTastingNote,
  privateNote: PrivateNote,
  wine: () => <Button label="Return" onPress={() => router.back()} />,
};

const close = () => press(screen.getByLabelText('close'));
const type = (testID: string, text: string) => {
  fireEvent(screen.getByTestId(testID), 'focus');
  fireEvent.changeText(screen.getByTestId(testID), text);
};
const getChanges = () =>
  requests
    .filter(({ request }) => !request.startsWith('get'))
    .map(({ request, body }) => [request, body && JSON.parse(String(body))]);

const openApp = (initialUrl?: string) => openScreens(screens, store, initialUrl);

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  store = startSlices({
    drafts: draftsSlice.reducer,
    mycellar: cellarSlice.reducer,
    reviews: reviewsSlice.reducer,
    search: searchSlice.reducer,
    users: userSlice.reducer,
    wines: wineSlice.reducer,
  });
  store.dispatch({ type: 'users/manuallyUpdateMyProfile', payload: { iUser: 3, Name: 'Ada' } });
  responses = {
    'get /wines/5': { body: { iWine: 5, Wine: 'Quill', Vintage: 2015, MyPrivateNote: 'Two&#8217;s left' } },
    [ADD]: { body: { data: { note: { iNote: 9 } } } },
  };
  requests = mockApi(({ request }) => ({ status: 200, body: {}, ...responses[request] }));
});

it('uses a typed score even while the box has the focus, and sends a note once', async () => {
  const app = await openApp();
  await press('Write');
  await press('Submit');
  await press('Got It');
  expect(getChanges()).toEqual([]);

  type(testReviewRatingInput, '87');
  const button = screen.getByText('Submit');
  fireEvent.press(button);
  await press(button);
  expect(getChanges()).toEqual([[ADD, expect.objectContaining({ rating: 87, tastingNotes: null })]]);
  expect(getMessages()).toEqual(['Successfully added tasting note.']);
  expect(app.getPathname()).toBe('/home');
});

it.each([
  ['empty', ''],
  ['with another score', '85'],
])('uses the score of the slider while the box, %s, still has the focus', async (_, input) => {
  await openApp('/addTastingNote?wineId=5');
  const slider = screen.getByRole('adjustable');
  fireEvent(slider.parent!, 'layout', { nativeEvent: { layout: { width: 520 + 24 } } });
  type(testReviewRatingInput, input);
  const [track] = slider.children as [typeof slider];
  fireEvent(track, 'responderGrant', { nativeEvent: { locationX: 12 + 10 * 47 } });
  fireEvent(track, 'responderRelease');
  expect(screen.getByTestId(testReviewRatingInput)).toHaveProp('value', '96');
  await press('Submit');
  expect(getChanges()).toEqual([[ADD, expect.objectContaining({ rating: 96 })]]);
});

it('removes the score of a flawed wine, and requires a description of the flaw', async () => {
  await openApp('/addTastingNote?wineId=5');
  type(testReviewRatingInput, '92');
  fireEvent(screen.getByTestId(testReviewRatingInput), 'blur');
  expect(screen.getByText('Excellent')).toBeOnTheScreen();
  await press('Flawed or defective');
  expect(screen.queryByText('Excellent')).toBeNull();
  expect(screen.getByTestId(testReviewRatingInput)).toHaveProp('value', 'NR');
  await press('Submit');
  expect(screen.getByText('For a flawed wine, you must add a note describing the flaw.')).toBeOnTheScreen();
});

const [NEW, EDITED] = ['/addTastingNote?wineId=5', '/editTastingNote?wineId=5&note={"iNote":9}'];

it.each([
  ['text that was rejected', NEW, 400, /will be removed/],
  ['text that may have been posted', NEW, undefined, /may have been saved/],
  ['correction that may have been posted', EDITED, undefined, /may have been saved/],
])('keeps a %s, and asks before discarding it', async (_, form, status, question) => {
  for (const request of [ADD, 'put /wines/5/notes/9', 'get /wines/5/notes']) responses[request] = { status };
  const app = await openApp();
  act(() => router.push(form));
  await flushTimers();
  type(testReviewNoteInput, 'Smoky');
  await press('Submit');
  expect(getMessages()).toEqual(['Unable to save. Please try again.']);
  await close();
  await press('Finish Review');
  expect(form).toContain(app.getPathname());
  await close();
  expect(screen.getByText(question)).toBeOnTheScreen();
  await press('Leave');
  expect(app.getPathname()).toBe('/home');
});

it('does not count a note again that the profile already includes after a lost response', async () => {
  responses[ADD] = { status: undefined };
  responses['get /wines/5/notes'] = { status: undefined };
  responses['get /my/profile'] = { body: { iUser: 3, Notes: 8 } };
  await openApp('/addTastingNote?wineId=5');
  type(testReviewNoteInput, 'Smoky');
  await press('Submit');
  responses[ADD] = { body: { data: { note: { iNote: 9 } } } };
  responses['get /wines/5/notes'] = { body: [] };
  await press('Submit');
  expect(getMessages().at(-1)).toBe('Successfully added tasting note.');
  expect(selectMyProfile(store.getState()).Notes).toBe(8);
});

describe('after a review whose response was lost when its form had closed', () => {
  const write = async (text: string) => {
    await press('Write');
    type(testReviewNoteInput, text);
    await press('Submit');
  };

  async function loseReview(iNote: number) {
    let dropResponse = () => {};
    responses['get /wines/5/notes'] = { status: undefined };
    mockApi(({ request }) =>
      request === ADD
        ? new Promise((resolve) => (dropResponse = () => resolve({})))
        : { status: 200, body: {}, ...responses[request] },
    );
    await write('Smoky');
    await close();
    await act(async () => dropResponse());
    const TastingDate = convertDateToStringWithoutTime(newDateWithoutTime());
    responses['get /wines/5/notes'] = { body: [{ iNote, iWine: 5, iUser: 3, TastingNotes: 'Smoky', TastingDate }] };
    requests = mockApi(({ request }) => ({ status: 200, body: {}, ...responses[request] }));
    await act(() => store.dispatch(fetchMyNotesThunk({ iWine: 5 })));
  }

  it('posts another one instead of replacing it, also after a visit to another wine', async () => {
    await openApp();
    await loseReview(8);
    await act(() => store.dispatch(fetchMyNotesThunk({ iWine: 6 })));
    await write('Sweet');
    expect(getChanges()).toEqual([[ADD, expect.objectContaining({ tastingNotes: 'Sweet' })]]);
  });

  it('restores it if only an earlier review has the same text', async () => {
    await openApp();
    await write('Smoky');
    await loseReview(9);
    await press('Write');
    expect(screen.getByTestId(testReviewNoteInput)).toHaveDisplayValue('Smoky');
  });
});

it.each([
  ['review', 'Write', testReviewNoteInput, 'Submit'],
  ['private note', 'Keep', testPrivateNoteInput, 'Save'],
])(
  'lets the member leave while a %s is being sent, and restores one that was rejected',
  async (_, open, field, send) => {
    let respond = (_: MockResponse) => {};
    requests = mockApi(({ request }) =>
      responses[request]?.body && request.startsWith('get')
        ? { status: 200, ...responses[request] }
        : new Promise((resolve) => (respond = resolve)),
    );
    const app = await openApp();
    const expectText = () => expect(screen.getByTestId(field)).toHaveDisplayValue('Smoky');
    await press(open);
    type(field, 'Smoky');
    await press(send);
    await close();
    expect(app.getPathname()).toBe('/home');

    await press(open);
    expectText();
    expect(screen.getByRole('button', { name: send })).toBeBusy();
    await close();
    await act(async () => respond({ status: 400 }));
    expect(getMessages()).toEqual(['Unable to save. Please try again.']);

    await press(open);
    expectText();
    await press(send);
    await close();
    await press(open);
    await act(async () => respond({ status: 200, body: {} }));
    await flushTimers();
    // The response closes the reopened form too.
    expect(app.getPathname()).toBe('/home');
    await press(open);
    expect(screen.getByTestId(field)).not.toHaveDisplayValue('Smoky');
  },
);

/** Simulates the system's back gesture, which is blocked natively and only reported to the router. */
const swipe = async () => {
  const blockingScreens = screen.UNSAFE_root.findAll(
    ({ props }) => !!props.onNativeDismissCancelled && !!props.preventNativeDismiss,
  );
  await act(async () => blockingScreens.at(-1)?.props.onNativeDismissCancelled({ nativeEvent: { dismissCount: 1 } }));
  await flushTimers();
};

it('asks before a swipe from the edge discards a half-written note', async () => {
  const app = await openApp();
  await press('Write');
  await swipe();
  expect(app.getPathname()).toBe('/home');

  await press('Write');
  type(testReviewNoteInput, 'Smoky');
  await swipe();
  await press('Finish Review');
  expect(app.getPathname()).toBe('/addTastingNote');
  await swipe();
  await press('Leave');
  expect(app.getPathname()).toBe('/home');
  await press('Write');
  expect(screen.getByTestId(testReviewNoteInput)).not.toHaveProp('defaultValue', 'Smoky');
});

it('closes the form only once the member has returned from another screen', async () => {
  let respond = (_: MockResponse) => {};
  const app = await openApp();
  await press('Write');
  requests = mockApi(() => new Promise((resolve) => (respond = resolve)));
  type(testReviewNoteInput, 'Smoky');
  await press('Submit');
  await act(async () => router.push('/wine'));
  await act(async () => respond({ status: 200, body: {} }));
  await flushTimers();
  expect(app.getPathname()).toBe('/wine');
  expect(getMessages()).toEqual(['Successfully added tasting note.']);
  await press('Return');
  expect(app.getPathname()).toBe('/home');
});

it.each([
  ['an id', { data: { note: { iNote: 9 } } }, 9],
  ['no id', {}, undefined],
])('passes a saved note to its opener instead of going back: %s', async (_, body, iNote) => {
  responses[ADD] = { body };
  const app = await openApp();
  await press('Write for a sheet');
  type(testReviewNoteInput, 'Smoky');
  await press('Submit');
  expect(opener.handleOnSuccess.mock.calls).toEqual([[{ wineId: 5, iNote }]]);
  expect(app.getPathname()).toBe('/addTastingNote');
});

it('edits the current note, not the older one in the params', async () => {
  const note = { iNote: 9, iWine: 5, TastingNotes: 'Old', Rating: 90, TastingDate: '2024-01-05' };
  store.dispatch(upsertReviews([{ ...note, TastingNotes: 'New' } as never]));
  await openApp(`/editTastingNote?wineId=5&note=${encodeURIComponent(JSON.stringify(note))}`);
  expect(screen.getByTestId(testReviewNoteInput)).toHaveDisplayValue('New');
  await press('Submit');
  const [[request, body]] = getChanges() as [[string, object]];
  expect(request).toBe('put /wines/5/notes/9');
  expect(body).toMatchObject({ rating: 90, tastingNotes: 'New', tastingDate: '2024-01-05' });
});

it.each([
  ['nothing', () => {}, { tastingNotes: 'New', rating: null }],
  ['the score', () => type(testReviewRatingInput, '80'), { tastingNotes: 'New', rating: 80 }],
  ['the text', () => type(testReviewNoteInput, 'Mine'), { tastingNotes: 'Mine', rating: null }],
])('refetches the note, and keeps what the member has changed: %s', async (_, change, saved) => {
  const note = { iNote: 9, iWine: 5, iUser: 3, TastingNotes: 'Old', Rating: 90, TastingDate: '2024-01-05' };
  let respond = (_response: MockResponse) => {};
  requests = mockApi(({ request }) =>
    request === 'get /notes/9'
      ? new Promise((resolve) => (respond = resolve))
      : { status: 200, body: {}, ...responses[request] },
  );
  await openApp(`/editTastingNote?wineId=5&note=${encodeURIComponent(JSON.stringify(note))}`);
  change();
  await act(async () =>
    respond({ status: 200, body: { Note: { ...note, TastingNotes: 'New', Rating: null }, Comments: [] } }),
  );
  expect(screen.getByTestId(testReviewNoteInput)).toHaveDisplayValue(saved.tastingNotes);
  await press('Submit');
  expect(getChanges()[0]).toEqual(['put /wines/5/notes/9', expect.objectContaining(saved)]);
});

it('keeps no draft of a change that another device has made, too', async () => {
  const note = { iNote: 9, iWine: 5, TastingNotes: 'Old', Rating: 90, TastingDate: '2024-01-05' };
  await openApp(`/editTastingNote?wineId=5&note=${encodeURIComponent(JSON.stringify(note))}`);
  type(testReviewNoteInput, 'New');
  act(() => void store.dispatch(upsertReviews([{ ...note, TastingNotes: 'New' } as never])));
  expect(store.getState().drafts).toEqual({});
});

it('tolerates wrong types in the URL of a note', async () => {
  const note = { iNote: '3', TastingNotes: 2015, Rating: '91', TastingDate: {} };
  await openApp(`/editTastingNote?wineId=5&note=${encodeURIComponent(JSON.stringify(note))}`);
  expect(screen.getByTestId(testReviewNoteInput)).toHaveDisplayValue('2015');
  expect(screen.getByTestId(testReviewRatingInput)).toHaveDisplayValue('91');
});

it('shows why an old note that is too long can’t be saved, and sends it once it is shorter', async () => {
  const note = { iNote: 9, iWine: 5, TastingNotes: 'x'.repeat(6145) };
  await openApp(`/editTastingNote?wineId=5&note=${encodeURIComponent(JSON.stringify(note))}`);
  await press('Submit');
  expect(screen.getByText('Please use at most 6,144 characters.')).toBeOnTheScreen();
  await press('Got It');
  expect(getChanges()).toEqual([]);
  type(testReviewNoteInput, 'x'.repeat(6144));
  await press('Submit');
  expect(getChanges()).toHaveLength(1);
});

it('rejects an invalid date, and drops only the date when the draft is restored', async () => {
  const note = { iNote: 9, iWine: 5, TastingNotes: 'Smoky', TastingDate: '2024-01-05' };
  const path = `/editTastingNote?wineId=5&note=${encodeURIComponent(JSON.stringify(note))}`;
  const app = await openApp(path);
  type(testReviewNoteInput, 'Smoky, then sweet');
  fireEvent(screen.getByLabelText('enter text date'), 'focus');
  fireEvent.changeText(screen.getByLabelText('enter text date'), '122');
  await press('Submit');
  expect(screen.getByText('Please check the date of your tasting note.')).toBeOnTheScreen();
  expect(getChanges()).toEqual([]);

  app.unmount();
  await openApp(path);
  await press('Submit');
  const body = expect.objectContaining({ tastingNotes: 'Smoky, then sweet', tastingDate: '2024-01-05' });
  expect(getChanges()).toEqual([['put /wines/5/notes/9', body]]);
});

it('starts with the current private note, which may be newer than the stored wine', async () => {
  await store.dispatch(fetchWineByIdThunk(5));
  responses['get /wines/5'] = { body: { iWine: 5, Wine: 'Quill', MyPrivateNote: 'One left' } };
  await openApp('/privateNote?wineId=5');
  expect(screen.getByTestId(testPrivateNoteInput)).toHaveDisplayValue('One left');
});

it('offers no retry if the wine does not exist', async () => {
  responses['get /wines/5'] = { status: 404 };
  await openApp('/privateNote?wineId=5');
  expect(screen.getByText(/This wine can't be found/)).toBeOnTheScreen();
  expect(screen.queryByText('Try Again')).toBeNull();
});

it('restores the private note if the form was closed with an empty field', async () => {
  await openApp();
  await press('Keep');
  type(testPrivateNoteInput, '');
  await close();
  await press('Keep');
  expect(screen.getByTestId(testPrivateNoteInput)).toHaveDisplayValue('Two’s left');
});

it.each([
  [undefined, /may have been saved/],
  [400, /will not be saved/],
])('shows the outcome of a private note that failed with status %s before discarding it', async (status, text) => {
  await openApp();
  await press('Keep');
  responses[`post ${PRIVATE}`] = { status };
  await press('Save');
  await close();
  expect(screen.getByText(text)).toBeOnTheScreen();
});

it('reopens with the private note that was saved although its response was lost', async () => {
  await openApp();
  await press('Keep');
  type(testPrivateNoteInput, 'One left');
  responses[`post ${PRIVATE}`] = { status: undefined };
  responses['get /wines/5'] = { body: { iWine: 5, Wine: 'Quill', Vintage: 2015, MyPrivateNote: 'One left' } };
  await press('Save');
  await close();
  await press('Leave');
  await press('Keep');
  expect(screen.getByTestId(testPrivateNoteInput)).toHaveDisplayValue('One left');
});

it.each([
  ['Caf\u00e9 🍷\n\n', ['post', { privateNote: 'Café &#55356;&#57207;' }], 'Café &#55356;&#57207;'],
  ['', ['delete', undefined], undefined],
])('stores "%s" as private note, even if the wine fails to reload', async (text, [method, body], kept) => {
  const app = await openApp();
  await press('Keep');
  expect(screen.getByTestId(testPrivateNoteInput)).toHaveDisplayValue('Two’s left');
  responses['get /wines/5'] = { status: 500 };
  type(testPrivateNoteInput, text);
  await press('Save');
  expect(getChanges()).toEqual([[`${method} ${PRIVATE}`, body]]);
  expect(selectWineById(store.getState(), 5)?.MyPrivateNote).toBe(kept);
  expect(getMessages()).toEqual(['Your private note has been updated']);
  expect(app.getPathname()).toBe('/home');
});
