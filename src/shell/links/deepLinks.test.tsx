import { act, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { provideSession } from '@/api/client/apiClient';
import { mockApi } from '@/api/testing/mockApi';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { useOpenLink } from '@/navigation/links/useOpenLink';
import { openRoute } from '@/navigation/testing/openRoute';
import { appStore } from '@/store/testing/appStore';

import { ActivityDeepLink, HomeDeepLink, NoteDeepLink } from './deepLinks';

it('opens a note although the response lacks its wine', async () => {
  mockApi(() => ({ status: 200, body: { Note: { iNote: 9, iWine: '5' }, Comments: null } }));
  await openScreens({ home: () => null, n: NoteDeepLink }, appStore, '/n?iNote=9');
  expect(openRoute).toHaveBeenLastCalledWith('wine/tastingNoteComments', { iNote: '9', iWine: '5' }, 'push');
});

it.each([
  ['another note on top of the open one', 8, [['wine/tastingNoteComments', { iNote: '8', iWine: '5' }, 'push']]],
  ['no second copy of the open note', 9, []],
])('opens %s', async (_, iNote, opened) => {
  mockApi(() => ({ status: 200, body: { Note: { iNote, iWine: 5 }, Comments: [] } }));
  const Note = () => {
    const openLink = useOpenLink();
    return <Button label="Open" onPress={() => openLink(`/n?iNote=${iNote}`)} />;
  };
  await openScreens({ note: Note, n: NoteDeepLink }, appStore, '/note?iNote=9&iWine=5');
  await press('Open');
  expect(openRoute.mock.calls).toEqual(opened);
});

it('opens home after a link, instead of the screen from which a previous member opened one', async () => {
  const Profile = () => {
    const openLink = useOpenLink();
    return <Button label="Open" onPress={() => openLink('/n?iNote=9')} />;
  };
  // This link screen never closes, as if the session had ended before it could.
  await openScreens({ profile: Profile, n: () => null, start: HomeDeepLink }, appStore, '/profile');
  await press('Open');
  provideSession(() => ({ id: 'next', accessToken: undefined }));
  openRoute.mockClear();
  await act(async () => router.push('/start'));
  await waitFor(() => expect(openRoute.mock.calls).toEqual([['home']]));
});

it('opens home below the linked screen', async () => {
  await openScreens({ home: () => null, start: ActivityDeepLink }, appStore, '/start');
  expect(openRoute.mock.calls).toEqual([['home'], ['activityLanding', undefined]]);
});
