import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { useState } from 'react';

import type { WineReview } from '@/api/records/note';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { testMyNotesChipButton, testTastingNoteCard } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { userSlice } from '@/store/members/usersSlice';
import { reviewsSlice } from '@/store/notes/reviewsSlice';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';
import { wineSlice } from '@/store/wines/winesSlice';

import { ProReviewsCard } from './ProReviewsCard';
import { Reviews } from './Reviews';
import { ReviewsCard } from './ReviewsCard';

jest.unmock('@/navigation/opening/openRoute');
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () =>
  jest.requireActual('@/design-system/testing/tallList'),
);

const ME = 3;
const note = (iNote: number, fields: Partial<WineReview> = {}) => ({
  iNote,
  iUser: 4,
  Name: 'Cleo',
  TastingNotes: `Note ${iNote}`,
  TastingDate: '2024-01-05',
  ...fields,
});
const wine = { iWine: 5, Wine: 'Quill', Vintage: 2015, ScoreSummary: { PNotes: 2, CNotes: 4 } };
const proReviews = [
  { iProReview: 1, ProPublication: 'Quennick Letter', Reviewer: 'Ida', Score: 95, ReviewText: 'Firm' },
  { iProReview: 2, ProPublication: 'Nowhere Post', Score: 91, ReviewText: 'Subscribe to see review text.' },
  // Entered by members, without an id of their own.
  ...['Soft', 'Ripe'].map((ReviewText) => ({ ProPublication: 'Moss Weekly', ReviewText, fUserEntered: true })),
];

/** The second `ReviewsCard` mounts late, like cards below the fold. */
function WinePage() {
  const [isLong, setIsLong] = useState(false);
  return (
    <>
      <ReviewsCard />
      <ProReviewsCard />
      <Button label="Scroll" onPress={() => setIsLong(true)} />
      {isLong && <ReviewsCard />}
    </>
  );
}

const screens = {
  home: () => null,
  'wine/detailsRedesign': WinePage,
  'wine/reviewDetails': Reviews,
};

let responses: Record<string, MockResponse>;
let requests: SentRequest[];
let store: ReturnType<typeof startSlices>;

const getPath = () => (screen as unknown as { getPathnameWithParams: () => string }).getPathnameWithParams();
const open = (initialUrl: string) => openScreens(screens, store, initialUrl);
/** Offsets of the pages of all notes that were fetched since the last call. */
const getPages = () =>
  requests
    .splice(0)
    .filter(({ request, query }) => request.endsWith('/notes') && !(query as { my?: boolean }).my)
    .map(({ query }) => (query as { offset: number }).offset);
const getTexts = () =>
  screen.queryAllByText(/^Note \d+$/).map(({ props }) => String((props as { children: unknown }).children));

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  store = startSlices({
    preferences: preferencesSlice.reducer,
    reviews: reviewsSlice.reducer,
    users: userSlice.reducer,
    wines: wineSlice.reducer,
  });
  store.dispatch({ type: 'users/manuallyUpdateMyProfile', payload: { iUser: ME, Name: 'Ada' } });
  const body = { ...wine, ProReviews: { Publications: [{ Reviews: proReviews }, {}] } };
  store.dispatch({ type: 'wines/fetchWineByIdThunk/fulfilled', payload: body });
  const own = [note(1, { iUser: ME, TastingDate: '2024-02-01' }), note(2, { iUser: ME })];
  responses = { my: { body: own }, all: { body: [...own, note(7), note(8), note(9, { TastingNotes: '' })] } };
  requests = mockApi(({ query }) => {
    const { my, offset = 0 } = (query ?? {}) as { my?: boolean; offset?: number };
    const { body, ...rest } = responses[my ? 'my' : 'all']!;
    return { status: 200, body: (body as unknown[] | undefined)?.slice(offset, offset + 50), ...rest };
  });
});

it("summarises members' reviews, with the member's own separate from the others", async () => {
  await open('/wine/detailsRedesign?wineId=5');
  expect(screen.getByText('4 Member Reviews')).toBeOnTheScreen();
  expect(getTexts()).toHaveLength(3);
  expect(screen.getAllByText(/posted a review/)).toHaveLength(3);
  await press("You've reviewed this 2 times.");
  expect(getPath()).toBe('/wine/reviewDetails?wineId=5');
  expect(screen.getAllByTestId(testTastingNoteCard)).toHaveLength(2);
});

it('shows the latest score of each critic, and links to that review', async () => {
  await open('/wine/detailsRedesign?wineId=5');
  await press('Nowhere Post');
  expect(getPath()).toBe('/wine/reviewDetails?wineId=5&iReview=2');
  expect(screen.getAllByTestId('pro-review')).toHaveLength(4);
  expect(screen.getByText('Subscribe')).toBeOnTheScreen();
});

it('fetches the notes once per opened screen, and again after those of another wine replaced them', async () => {
  await open('/wine/detailsRedesign?wineId=5');
  await press('Scroll');
  expect(getPages()).toEqual([0]);
  const go = async (move: () => void) => {
    act(move);
    await flushTimers();
    return getPages();
  };
  // All loaded notes fit on the screen, so the list fetches the next page.
  expect(await go(() => router.push('/wine/reviewDetails?wineId=5'))).toEqual([5]);
  expect(await go(() => router.back())).toEqual([]);
  expect(await go(() => router.push('/wine/detailsRedesign?wineId=6'))).toEqual([0]);
  expect(await go(() => router.back())).toEqual([0]);
});

it.each([
  ['has no reviews', {}, /^Be the first/],
  ['members only scored', { ScoreSummary: { PNotes: 0, CNotes: 1 } }, '1 Member Review'],
])('describes a wine that %s', async (_, fields, text) => {
  store.dispatch({ type: 'wines/fetchWineByIdThunk/fulfilled', payload: { iWine: 5, ...fields } });
  responses = { my: { body: [] }, all: { body: [] } };
  await open('/wine/detailsRedesign?wineId=5');
  expect(screen.getByText(text)).toBeOnTheScreen();
});

it('shows that the reviews failed to load, and retries', async () => {
  store.dispatch({ type: 'wines/fetchWineByIdThunk/fulfilled', payload: { iWine: 5 } });
  const { all } = responses;
  responses.all = { status: 500 };
  await open('/wine/detailsRedesign?wineId=5');
  expect(screen.queryByText(/^Be the first/)).toBeNull();
  responses.all = all!;
  await press('Try Again');
  expect(getTexts()).toContain('Note 7');
});

it('lists the reviews of the selected scope, and all when it is pressed again', async () => {
  await open('/wine/reviewDetails?wineId=5');
  const chooseAndCount = async (testID: string) => {
    await press(screen.getAllByTestId(testID)[0]!);
    return screen.queryAllByTestId(testTastingNoteCard).length;
  };
  expect(await chooseAndCount('community-notes-chip')).toBe(3);
  expect(await chooseAndCount(testMyNotesChipButton)).toBe(2);
  expect(await chooseAndCount('pro-reviews-chip')).toBe(0);
  expect(await chooseAndCount('pro-reviews-chip')).toBe(5);
});

it('restores the selected scope on return from the reviews of another wine', async () => {
  store.dispatch({ type: 'wines/fetchWineByIdThunk/fulfilled', payload: { ...wine, iWine: 6 } });
  await open('/wine/reviewDetails?wineId=5');
  fireEvent.press(screen.getAllByTestId(testMyNotesChipButton)[0]!);
  act(() => router.push('/wine/detailsRedesign?wineId=6'));
  await flushTimers();
  await press(/^View All 4/);
  expect(getTexts()).toContain('Note 7');
  act(() => router.back());
  act(() => router.back());
  await flushTimers();
  expect(getPath()).toBe('/wine/reviewDetails?wineId=5');
  expect(getTexts()).toEqual(['Note 1', 'Note 2']);
});

it('restores the reviews when fetching another order fails, and retries', async () => {
  await open('/wine/reviewDetails?wineId=5');
  const { all } = responses;
  responses.all = { status: 500 };
  await press(screen.getByLabelText('Sort reviews'));
  await press('Highest Score First');
  expect(getTexts()).toHaveLength(4);
  responses.all = all!;
  await press('Try Again');
  expect(screen.queryByText('Try Again')).toBeNull();
});
