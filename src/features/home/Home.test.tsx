import { act, fireEvent, screen, within } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { mockApi } from '@/api/testing/mockApi';
import { EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { watchConnection } from '@/platform/network';
import { selectScope } from '@/store/collection/cellarSelectors';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { setEmailVerificationToken } from '@/store/session/authSlice';
import { appStore } from '@/store/testing/appStore';
import { NotificationProvider } from '@/widgets/notifications/NotificationProvider';

import { Home as HomeScreen } from './Home';

jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  usePathname: () => '/home',
  useSegments: () => ['(tabs)', '(home)', 'home'],
}));
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useScrollToTop: () => {},
}));

const Home = () => (
  <NotificationProvider>
    <HomeScreen />
  </NotificationProvider>
);

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

async function openHome(responses: Record<string, unknown> = {}) {
  mockApi(({ request }) => {
    const body = responses[request.slice('get '.length)];
    return body instanceof Error ? { status: 500 } : { status: 200, body };
  });
  await appStore.dispatch(fetchMyProfileThunk());
  renderWith(appStore, <Home />);
  // The blocks load after the first render, and their contents after that.
  await act(async () => {});
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  // Lists render the rest of their rows later.
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

it('shows a failed load instead of an empty collection, and offers a retry', async () => {
  mockApi(() => ({ status: 200, body: { error_description: 'Out of order' } }));
  await appStore.dispatch(fetchMyProfileThunk());
  renderWith(appStore, <Home />);
  expect(screen.getByText('Unable to load your collection')).toBeOnTheScreen();
  expect(screen.getAllByText('–')).toHaveLength(5);

  const Results = [{ iBottle: 1, iWine: 2, BottleState: 1, Wine: 'Quill' }];
  mockApi(({ request }) => ({ status: 200, body: request === 'get /my/profile' ? { iUser: 7 } : { Results } }));
  await act(async () => fireEvent.press(screen.getByText('Try Again')));
  expect(await screen.findByText('1 bottle of 1 wine')).toBeOnTheScreen();
  expect(screen.queryByText('Try Again')).toBeNull();
});

const STREAMLINED = ['streamlined-consume-bottles', 'streamlined-relocate', 'streamlined-accept-delivery'];

it('shows the tasks that are enabled for the member, and opens their screens', async () => {
  await openHome({ '/my/profile': { iUser: 7 } });
  const getTasks = () =>
    within(screen.getByLabelText('cellar management actions'))
      .getAllByRole('button')
      .map(({ props }) => props.accessibilityLabel as string);
  expect(getTasks()).toHaveLength(8);
  press('Consume');
  expect(openRoute).toHaveBeenLastCalledWith(ROUTES.CONSUME_BOTTLES_ACTION_SEARCH);
  press('Print Wine List');
  expect(openRoute).toHaveBeenLastCalledWith('(home)/printableWineList');

  mockApi(() => ({ status: 200, body: { iUser: 7, AllFeatureFlags: STREAMLINED, FeatureMemberships: [] } }));
  await act(async () => void (await appStore.dispatch(fetchMyProfileThunk())));
  expect(getTasks()).toEqual([
    'Add Bottles',
    'Consume',
    'Label Search',
    'Scan Barcode',
    'Review Wine',
    'Print Wine List',
  ]);
  press('Consume');
  expect(openRoute).toHaveBeenLastCalledWith(ROUTES.CELLAR_SCOPE, { title: 'cellar list', previousScreen: 'home' });
  expect(selectScope(appStore.getState())).toBe('cellar');
});

it('opens the e-mail verification once for each token, regardless of re-renders', async () => {
  await openHome();
  const countChecks = () => openRoute.mock.calls.filter(([name]) => name === ROUTES.EMAIL_VERIFICATION).length;
  act(() => void appStore.dispatch(setEmailVerificationToken('first')));
  screen.rerender(<Home />);
  expect(countChecks()).toBe(1);
  act(() => void appStore.dispatch(setEmailVerificationToken('second')));
  expect(openRoute).toHaveBeenLastCalledWith(ROUTES.EMAIL_VERIFICATION, { token: 'second' });
  expect(countChecks()).toBe(2);
});

it('shows discovery blocks, except those that are empty or have failed', async () => {
  await openHome({
    'my/wines/recent': [],
    'my/recommendations/network': new Error('Out of order'),
    'my/recommendations/users': [{ iUser: 5, Name: 'Mirelda' }],
    'my/recommendations/cellar': '<html></html>',
    'my/recommendations/wines': [null, { iWine: '9', Vintage: '1001', Wine: 'Quill', CScore: null, Campaign: 'top' }],
  });
  const texts = ['Your Recent Wines', 'From Your Community', 'From Your Cellar'];
  texts.forEach((text) => expect(screen.queryByText(text)).toBeNull());
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(screen.getByText('Grow Your Community')).toBeOnTheScreen();

  fireEvent.press(screen.getByText('N.V. Quill'));
  expect(openRoute).toHaveBeenLastCalledWith(ROUTES.WINE_DETAILS_REDESIGN, { wineId: '9' }, 'push');
  expect(track).toHaveBeenLastCalledWith(
    EVENTS.PRESS_WINE_CARD,
    expect.objectContaining({ iWine: 9, campaign: 'top', verticalIndex: 4, horizontalIndex: 0 }),
  );
});

it('loads failed discovery blocks again once the device is online, but no empty ones', async () => {
  await openHome({ 'my/recommendations/users': new Error('Out of order') });
  const requests = mockApi(() => ({ status: 200, body: [{ iUser: 5, Name: 'Mirelda' }] }));
  await act(async () => {
    for (const [report] of jest.mocked(watchConnection).mock.calls) [false, true].forEach(report);
  });
  expect(screen.getByText('Grow Your Community')).toBeOnTheScreen();
  expect(requests.map(({ request }) => request)).toEqual(['get my/recommendations/users']);
});
