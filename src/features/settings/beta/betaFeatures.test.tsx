import { act, fireEvent, screen } from '@testing-library/react-native';

import { mockApi } from '@/api/testing/mockApi';
import { renderWith } from '@/design-system/testing/renderWith';
import { draftsSlice } from '@/store/drafts/draftsSlice';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { manuallyUpdateMyProfile, userSlice } from '@/store/members/usersSlice';
import { startSlices } from '@/store/testing/startSlices';

import { BetaFeaturesScreen } from './BetaFeaturesScreen';

const mockBack = jest.fn();
jest.mock('expo-router', () => ({
  useIsFocused: () => true,
  useLocalSearchParams: () => ({}),
  useNavigation: () => ({ isFocused: () => true, addListener: () => () => {} }),
  usePathname: () => '/profile/betaFeatures',
  useRouter: () => ({ canGoBack: () => true, back: mockBack }),
}));

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const feature = (iFeatureMembership: number, isToggleAvailable = true) => ({
  iFeatureMembership,
  name: `feature-${iFeatureMembership}`,
  displayName: `Feature ${iFeatureMembership}`,
  isEnabled: false,
  isToggleAvailable,
});

it.each([
  ['saves features that are switched back, except one that was rejected', 400, [['1', { isEnabled: false }]]],
  [
    'saves features that are switched back, including one that timed out',
    504,
    [
      ['1', { isEnabled: false }],
      ['2', { isEnabled: false }],
    ],
  ],
])('%s', async (_, status, expectedChanges) => {
  jest.useFakeTimers();
  mockBack.mockClear();
  jest.spyOn(console, 'warn').mockImplementation();
  const requests = mockApi(({ request, body }) =>
    request.endsWith('/2') && String(body).includes('true') ? { status } : { status: 200, body: {} },
  );
  const store = startSlices({ drafts: draftsSlice.reducer, users: userSlice.reducer });
  store.dispatch(
    manuallyUpdateMyProfile({ iUser: 3, FeatureMemberships: [feature(1), feature(2), feature(3, false)] }),
  );
  renderWith(store, <BetaFeaturesScreen />);
  const press = async (role: string, name: string) => {
    fireEvent.press(screen.getByRole(role as 'button', { name }));
    await act(() => jest.advanceTimersByTimeAsync(2000));
  };
  /** By feature, because retries repeat the requests. */
  const readSent = () => [
    ...new Map(requests.splice(0).map(({ request, body }) => [request.split('/').at(-1), JSON.parse(String(body))])),
  ];

  expect(screen.queryByText('Feature 3')).toBeNull();
  await press('switch', 'Feature 1');
  await press('switch', 'Feature 2');
  await press('button', 'Save');
  expect(readSent()).toEqual([
    ['1', { isEnabled: true }],
    ['2', { isEnabled: true }],
  ]);
  expect(mockBack).not.toHaveBeenCalled();

  await press('switch', 'Feature 1');
  await press('switch', 'Feature 2');
  await press('button', 'Save');
  expect(readSent()).toEqual(expectedChanges);
  expect(mockBack).toHaveBeenCalled();
});

it('saves a feature that is switched back after the form closed during its first save', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  let dropResponse = () => {};
  const isLost = new Promise<void>((resolve) => (dropResponse = resolve));
  const requests = mockApi(() => isLost.then(() => ({})));
  const store = startSlices({ drafts: draftsSlice.reducer, users: userSlice.reducer });
  store.dispatch(manuallyUpdateMyProfile({ iUser: 3, FeatureMemberships: [feature(1), feature(2)] }));
  const press = (role: 'button' | 'switch', name: string) =>
    act(async () => fireEvent.press(screen.getByRole(role, { name })));

  const { unmount } = renderWith(store, <BetaFeaturesScreen />);
  await press('switch', 'Feature 1');
  await press('button', 'Save');
  unmount();
  await act(async () => dropResponse());

  renderWith(store, <BetaFeaturesScreen />);
  await press('switch', 'Feature 1');
  await press('button', 'Save');
  expect(requests.map(({ body }) => JSON.parse(String(body)) as object)).toEqual([
    { isEnabled: true },
    { isEnabled: true },
    { isEnabled: false },
    { isEnabled: false },
  ]);
});

it('skips malformed features', async () => {
  const FeatureMemberships = [
    null,
    'odd',
    { isToggleAvailable: true },
    feature(1),
    { ...feature(2), displayName: null },
  ];
  mockApi(() => ({ status: 200, body: { iUser: 3, FeatureMemberships } }));
  const store = startSlices({ drafts: draftsSlice.reducer, users: userSlice.reducer });
  await store.dispatch(fetchMyProfileThunk());
  renderWith(store, <BetaFeaturesScreen />);
  const offered = screen.getAllByRole('switch', { name: /./ });
  expect(offered.map(({ props }) => props.accessibilityLabel)).toEqual(['Feature 1', 'feature-2']);
});
