import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { renderWith } from '@/design-system/testing/renderWith';
import { logoutThunk } from '@/store/session/sessionThunks';
import { appStore } from '@/store/testing/appStore';

import { YourActivity } from '../YourActivity';

let mockParams = {};
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useRoute: () => ({ params: mockParams }),
}));
const mockNavigation = { setOptions: jest.fn() };
const mockUseEffect = useEffect;
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) => mockUseEffect(effect, [effect]),
  useNavigation: () => mockNavigation,
  useNavigationContainerRef: () => ({}),
  usePathname: () => '/wine/yourActivity',
  useRouter: () => ({}),
}));
jest.mock('@/widgets/wine/useWine', () => ({ useWine: () => ({ card: {} }) }));

const bottle = {
  iBottle: 1,
  iWine: 7,
  BottleState: 0,
  ConsumptionDate: '2024-03-01',
  ConsumptionNote: 'With the lamb',
};
const note = { iNote: 2, iWine: 7, TastingDate: '2024-05-01', TastingNotes: 'Ripe' };

/** `responses` are those for bottles and for notes, in this order. */
function open(params: object, responses: [MockResponse, MockResponse]) {
  mockApi(({ request }) => responses[request === 'post /my/wines' ? 0 : 1]);
  mockParams = { iWine: '7', ...params };
  renderWith(appStore, <YourActivity />);
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  // Empties the store, as after a reload.
  act(() => void appStore.dispatch(logoutThunk.fulfilled(undefined, '')));
});

it('loads missing data, and offers a retry if a part of it fails', async () => {
  const responses: [MockResponse, MockResponse] = [{ status: 200, body: { Results: [bottle] } }, {}];
  open({}, responses);
  expect(await screen.findByText('With the lamb')).toBeOnTheScreen();
  const retry = await screen.findByText('Try Again');
  responses[1] = { status: 200, body: [note] };
  fireEvent.press(retry);
  expect(await screen.findByText('Ripe')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText('Try Again')).toBeNull());
});

it.each([
  ['the activities in its URL', JSON.stringify([null, note]), 'Ripe'],
  ['only the activities that can be read', JSON.stringify([5, { TastingDate: '2024-05-01', TastingNotes: 12 }]), '12'],
  ['the day of a new taste in any time zone', '[{"ConsumptionDate":"2024-03-01T04:30:00.000Z"}]', 'Mar 1, 2024'],
  ['the loaded activities if the URL has no valid list', '{"a":', 'With the lamb'],
])('shows %s', async (_, activity, text) => {
  open({ activity }, [
    { status: 200, body: { Results: [bottle] } },
    { status: 200, body: [] },
  ]);
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(screen.getAllByText(/^You/)).toHaveLength(1);
});

it('distinguishes a wine without activity from a failed request', async () => {
  const responses: [MockResponse, MockResponse] = [{ status: 200, body: { Results: [] } }, {}];
  open({ iWine: '8' }, responses);
  const retry = await screen.findByText('Try Again');
  expect(screen.queryByText('No Activity')).toBeNull();
  responses[1] = { status: 200, body: [] };
  fireEvent.press(retry);
  expect(await screen.findByText('No Activity')).toBeOnTheScreen();
});
