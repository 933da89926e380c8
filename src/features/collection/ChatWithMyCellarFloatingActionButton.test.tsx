import { fireEvent, screen } from '@testing-library/react-native';

import type { MyProfile } from '@/api/records/profile';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { appStore } from '@/store/testing/appStore';

import { ChatWithMyCellarFloatingActionButton } from './ChatWithMyCellarFloatingActionButton';

const TWICE = [1, 2];

it.each([
  [{}, 0],
  [{ tolvane: true }, 0],
  [{ tolvane: false, 'tolvane-cellar': true }, 0],
  [{ tolvane: true, 'tolvane-cellar': true }, 1],
])('with the features %j opens the chat %i times on a double press', (features, times) => {
  const FeatureMemberships = Object.entries(features).map(([name, isEnabled]) => ({ name, isEnabled }));
  appStore.dispatch(fetchMyProfileThunk.fulfilled({ iUser: 1, FeatureMemberships } as MyProfile, 'id', undefined));
  renderWith(appStore, <ChatWithMyCellarFloatingActionButton />);
  const button = screen.queryByRole('button', { name: 'chat with cellar' });
  if (button) TWICE.forEach(() => fireEvent.press(button));
  expect(jest.mocked(openRoute).mock.calls).toEqual(Array(times).fill(['cellarChat']));
});
