import '@/navigation/testing/mockRouter';

import { fireEvent, screen } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { renderWith } from '@/design-system/testing/renderWith';
import { openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';
import { manuallyUpdateMyProfile, userSlice } from '@/store/members/usersSlice';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';

import { WineCommentBlock } from './WineCommentBlock';
import { WineStorageBlock } from './WineStorageBlock';

const store = startSlices({ users: userSlice.reducer, preferences: preferencesSlice.reducer });

beforeAll(() => {
  openedScreen.pathname = '/activityLanding';
  store.dispatch(manuallyUpdateMyProfile({ iUser: 1 }));
});

const item: ActivityFeedItem = {
  key: 'purchase',
  ObjectType: 'Purchase',
  TransactDate: '2023-07-29T08:04:00',
  iWine: 5,
  iUser: 1,
  Vintage: 2015,
  Wine: 'Quill Red',
  Locale: 'USA, California',
  user: { iUser: 1, Name: 'Ada', ProfilePhotoUrl: null },
};

it.each([
  [item, 'You purchased'],
  [{ ...item, ObjectType: 'Consumed', user: { ...item.user, iUser: 2 } }, 'Ada consumed'],
  [{ ...item, ObjectType: 'Note', user: undefined }, ' removed'],
])('shows what happened to the bottles', (storageAction, text) => {
  renderWith(store, <WineStorageBlock storageAction={storageAction as ActivityFeedItem} />);
  expect(screen.getByText(text, { normalizer: (shown) => shown })).toBeOnTheScreen();
  expect(screen.getByText('USA, California')).toBeOnTheScreen();
});

it("opens the member's public profile from their own purchase", () => {
  renderWith(store, <WineStorageBlock storageAction={item} />);
  fireEvent.press(screen.getByText('You purchased'));
  expect(openRoute).toHaveBeenCalledWith('user/profile', { userId: '1' });
});

it('opens the note that a comment replies to', () => {
  const comment = { ...item, ObjectType: 'Comment', iNote: 7, Comment: 'So true' } as ActivityFeedItem;
  renderWith(store, <WineCommentBlock comment={comment} />);
  expect(screen.getByText('So true')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('2015 Quill Red'));
  expect(openRoute).toHaveBeenCalledWith('wine/tastingNoteComments', { iWine: '5', iNote: '7' });
  expect(track).toHaveBeenCalledWith(
    'press wine name link',
    expect.objectContaining({ category: 'reviews', screen_name: 'activityLanding', variant: 'Comment' }),
  );
});
