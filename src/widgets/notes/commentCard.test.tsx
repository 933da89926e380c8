import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen } from '@testing-library/react-native';
import { NavigationContext } from 'expo-router/react-navigation';
import type { ComponentProps } from 'react';

import { mockApi } from '@/api/testing/mockApi';
import { BottomSheetModalContext } from '@/design-system/sheets/choices/BottomSheetModalContext';
import type { ActionMenuItemProps, SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { renderWith } from '@/design-system/testing/renderWith';
import { goBack, openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { userSlice } from '@/store/members/usersSlice';
import { sendMessage } from '@/store/messages/sendMessage';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';

import { CommentCard } from './CommentCard';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

Object.assign(openedScreen, {
  pathname: '/wine/tastingNoteComments',
  params: { shouldNavigateBackOnDelete: 'true' },
});

const store = startSlices({ preferences: preferencesSlice.reducer, users: userSlice.reducer });
const comment = {
  comment: 'Mine too.',
  iComment: 9,
  iCommentUser: 3,
  name: 'Ada',
  noteId: 7,
  postedDate: '2024-07-15T10:00:00',
  wineId: 5,
};

let options: ActionMenuItemProps[] = [];
const openModal = (request: SelectSheetRequest) => {
  if (request.type === 'ActionMenu') options = [...(request.options ?? [])];
};

let isFocused = true;
const navigation = { isFocused: () => isFocused } as React.ContextType<typeof NavigationContext>;

function openMenu(props: Partial<ComponentProps<typeof CommentCard>> = {}) {
  renderWith(
    store,
    <NavigationContext value={navigation}>
      <BottomSheetModalContext value={{ openModal }}>
        <CommentCard {...comment} {...props} />
      </BottomSheetModalContext>
    </NavigationContext>,
  );
  fireEvent.press(screen.getByLabelText('open comment action menu'));
  return options.map(({ label }) => label);
}

const press = (label: string) => act(() => options.find((option) => option.label === label)?.onPress?.());

beforeEach(() => jest.useFakeTimers({ now: new Date('2024-07-15T17:30:00Z') }));
afterEach(() => jest.useRealTimers());

it.each([
  ['2024-07-15T10:00:00', ['Share', 'Delete']],
  ['2024-07-15T10:00:00.250', ['Share', 'Delete']],
  ['2024-07-15T09:59:59', ['Share']],
  ['2024-07-15T23:00:00', ['Share', 'Delete']],
  ['yesterday', ['Share']],
  [undefined, ['Share']],
])('offers the author of a comment posted at %s: %j', (postedDate, labels) => {
  expect(openMenu({ isAuthor: true, postedDate })).toEqual(labels);
});

it('lets others report the comment', () => {
  expect(openMenu()).toEqual(['Report an issue']);
  press('Report an issue');
  const [, { reportInformation }] = openRoute.mock.lastCall as [string, { reportInformation: string }];
  expect(JSON.parse(reportInformation)).toEqual({
    type: 'comment',
    comment: 'Mine too.',
    commenterName: 'Ada',
    commentDate: '2024-07-15T10:00:00',
    iCommentUser: '3',
    iComment: '9',
    iWine: '5',
    iNote: '7',
  });
});

it.each([true, false])('deletes the comment, and closes the screen only if focused: %s', async (isStillFocused) => {
  isFocused = isStillFocused;
  const requests = mockApi(() => ({ status: 200, body: {} }));
  openMenu({ isAuthor: true });
  press('Delete');
  await act(() => jest.advanceTimersByTimeAsync(200));
  screen.getByText('Delete Comment?');
  fireEvent.press(screen.getByText('Delete'));
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(requests.map(({ request }) => request)).toEqual(['delete /wines/5/notes/7/comment/9']);
  expect(sendMessage).toHaveBeenCalledWith(expect.objectContaining({ message: 'Successfully deleted comment.' }));
  expect(goBack).toHaveBeenCalledTimes(isStillFocused ? 1 : 0);
});

it('shows the note with its own author if the list requests it', () => {
  const review = { review: 'Smoky', reviewAuthor: 'Bo', wine: 'Quill', vintage: 2015 };
  openMenu(review);
  expect(screen.queryByText('Smoky')).toBeNull();
  screen.unmount();
  openMenu({ ...review, showReview: true, profilePhotoUrl: 'ada.jpg', reviewProfilePhotoUrl: 'bo.jpg' });
  screen.getByText('Smoky');
  screen.getByText('Bo');
  expect(JSON.stringify(screen.toJSON()).match(/(ada|bo)\.jpg/g)).toEqual(['ada.jpg', 'bo.jpg']);
});
