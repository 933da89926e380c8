import '@/navigation/testing/mockRouter';

import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import type { WineReview } from '@/api/records/note';
import { mockApi } from '@/api/testing/mockApi';
import { renderWith } from '@/design-system/testing/renderWith';
import * as systemCalendar from '@/localisation/systemCalendar';
import { openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { manuallyUpdateMyProfile, userSlice } from '@/store/members/usersSlice';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';

import { formatCardDate } from './formatCardDate';
import { ReviewCard } from './ReviewCard';

const store = startSlices({ users: userSlice.reducer, preferences: preferencesSlice.reducer });

beforeAll(() => {
  openedScreen.pathname = '/activityLanding';
  store.dispatch(manuallyUpdateMyProfile({ iUser: 1 }));
});

it.each([
  ['2023-08-08', false, 'Aug 8, 2023'],
  ['2023-12-5', false, 'Dec 5, 2023'],
  ['2023-07-29T00:04:00', false, 'Jul 29, 2023'],
  ['2023-07-29T08:04:00', true, 'Jul 29, 2023, 08:04 AM'],
  ['2023-07-29T08:04:00Z', true, 'Jul 28, 2023, 10:04 PM'],
  ['2024-02-30T00:00:00', false, ''],
  ['', false, ''],
  ['soon', false, ''],
  ['soonT', true, ''],
])('in Honolulu formats "%s" (with its time: %s) as "%s"', (date, showTime, text) => {
  jest.spyOn(systemCalendar, 'getValidTimeZone').mockReturnValue('Pacific/Honolulu');
  expect(formatCardDate(date, showTime)).toBe(text);
});

describe('a tasting note', () => {
  const note = {
    iNote: 7,
    iWine: 5,
    iUser: 3,
    Name: 'Ada',
    Rating: 92,
    TastingNotes: 'Smoky',
    Wine: 'Quill Red',
    Vintage: 2015,
    Votes: 2,
    Comments: 4,
    AllowComments: true,
  } as WineReview;
  const comments = { iWine: '5', iNote: '7' };

  it('opens its comments when pressed anywhere except on its controls', () => {
    const onPressCardAnalytics = jest.fn();
    renderWith(store, <ReviewCard note={note} onPressCardAnalytics={onPressCardAnalytics} wineId={5} />);
    fireEvent.press(screen.getByText('Smoky'));
    expect(onPressCardAnalytics).toHaveBeenCalledWith({ label: 'Quill Red', iReview: 7, iUser: 3, iWine: 5 });
    fireEvent.press(screen.getByTestId('open-comments-button'));
    fireEvent.press(screen.getByText('2015 Quill Red'));
    fireEvent.press(screen.getByText(/Ada/));
    expect(openRoute.mock.calls).toEqual([
      ['wine/tastingNoteComments', comments],
      ['wine/tastingNoteComments', { ...comments, focusCommentInput: 'true' }],
      ['wine/detailsRedesign', { wineId: '5' }],
      ['user/profile', { userId: '3' }],
    ]);
  });

  it('ignores presses with `shouldIgnoreCardPress`, and without a wine or an id', () => {
    renderWith(store, <ReviewCard note={note} shouldIgnoreCardPress wineId={5} />);
    fireEvent.press(screen.getByText('Smoky'));
    screen.rerender(<ReviewCard note={note} />);
    fireEvent.press(screen.getByText('Smoky'));
    screen.rerender(<ReviewCard note={{ ...note, iNote: 0 }} wineId={5} />);
    fireEvent.press(screen.getByText('Smoky'));
    fireEvent.press(screen.getByTestId('open-comments-button'));
    expect(openRoute).not.toHaveBeenCalled();
  });

  it.each([
    [false, 1],
    [true, 0],
  ])('toggles the vote (helpful before: %s) to %d', async (Helpful, vote) => {
    const requests = mockApi(() => ({ status: 200 }));
    renderWith(store, <ReviewCard note={{ ...note, Helpful }} wineId={5} />);
    fireEvent.press(screen.getByTestId('vote'));
    await waitFor(() => expect(requests).toHaveLength(1));
    expect(requests.map(({ request, body }) => [request, JSON.parse(String(body))])).toEqual([
      ['put /wines/5/notes/7/vote', { helpful: vote, Helpful: vote }],
    ]);
    // The count comes from `note`, which is unchanged.
    expect(within(screen.getByTestId('vote')).getByText('2')).toBeOnTheScreen();
  });

  it('offers only the actions that make sense for the note', () => {
    renderWith(
      store,
      <ReviewCard isAuthor note={{ ...note, AllowComments: false, TastingNotes: '', Wine: '' }} wineId={5} />,
    );
    expect(screen.getByText(/You/)).toBeOnTheScreen();
    expect(screen.getByTestId('vote')).toBeDisabled();
    expect(screen.queryByTestId('open-comments-button')).toBeNull();
    expect(screen.queryByTestId('translate-comment')).toBeNull();
    expect(screen.queryByText(/2015/)).toBeNull();
  });
});
