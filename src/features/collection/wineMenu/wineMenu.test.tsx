import { act, fireEvent, screen } from '@testing-library/react-native';
import { NavigationContext } from 'expo-router/react-navigation';

import { appStore } from '@/store/testing/appStore';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { setScope } from '@/store/collection/cellarSlice';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { createBottle } from '@/store/collection/model/cellarBottles/testBottles';

import { getWineActionOptions } from './getWineActionOptions';
import { WineCardActionMenu } from './WineCardActionMenu';
import { WineMenuProvider } from './WineMenuProvider';

const mockOpenExternalUrl = jest.fn();
jest.mock('expo-router', () => ({ useFocusEffect: jest.fn(), useRouter: () => ({}), usePathname: () => '/scope' }));
jest.mock('@/platform/openExternalUrl', () => ({ openExternalUrl: (url: string) => mockOpenExternalUrl(url) }));

const BASE = 'consume addBottles addReview viewWineDetails viewMyBottles addNewVintage whereToBuy';

it.each([
  ['cellar', true, true, 'acceptDelivery relocate'],
  ['cellar', true, false, 'relocate'],
  ['pending', false, false, 'acceptDelivery'],
  ['consumed', true, true, 'undrink'],
  ['purchased', true, true, 'relocateUndrink acceptDelivery'],
  ['drinkability', true, true, 'relocate acceptDelivery'],
  ['drinkability', false, false, ''],
] as const)(
  'offers the actions of the scope "%s" (bottles in the cellar: %s, pending: %s)',
  (scope, inCellar, pending, first) => {
    const actions = getWineActionOptions({ scope, hasInCellarBottles: inCellar, hasPendingBottles: pending });
    expect(actions.join(' ')).toBe(`${first} ${BASE}`.trim());
  },
);

const bottles = [
  createBottle(1, { iWine: 7 }),
  createBottle(2, { iWine: 7, bottleState: BottleState.CONSUMED }),
  createBottle(3, { iWine: 7, bottleState: BottleState.PENDING }),
  createBottle(4, { iWine: 8 }),
];

const isFocused = jest.fn(() => true);
const navigation = { isFocused, addListener: () => () => {} };

function openMenu(bottleState?: BottleState) {
  renderWith(
    appStore,
    <NavigationContext value={navigation as never}>
      <WineMenuProvider>
        <WineCardActionMenu bottleState={bottleState} hasInCellarBottles hasPendingBottles wineId={7} />
      </WineMenuProvider>
    </NavigationContext>,
  );
  fireEvent.press(screen.getByLabelText('open wine card action menu'));
}

beforeEach(() => {
  appStore.dispatch(fetchBottlesThunk.fulfilled({ Results: bottles }, ''));
  appStore.dispatch(setScope('purchased'));
});

it.each([
  [BottleState.IN_MY_CELLAR, '1'],
  [BottleState.CONSUMED, '2'],
  [undefined, '1,2,3'],
])('relocates the bottles in the state %s', (state, bottleIds) => {
  openMenu(state);
  fireEvent.press(screen.getByText('Relocate/Un-Drink'));
  const params = { wineId: '7', bottleIds, source: 'cellar' };
  expect(openRoute).toHaveBeenCalledWith('bottles/relocateBottles', params);
});

const offer: MockResponse = { status: 200, body: { winesearcher: { link: 'https://offers.example/7' } } };

it.each<[string, MockResponse, string | undefined]>([
  ['an offer', offer, undefined],
  ['no offer', { status: 200, body: {} }, 'Something went wrong. Please try again.'],
  ['a failure', {}, 'Something went wrong. Please try again.'],
])('looks for where to buy the wine and finds %s', async (_, response, message) => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockApi(() => response);
  const messages: unknown[] = [];
  const unsubscribe = appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
  openMenu();
  fireEvent.press(screen.getByText('Where to Buy'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  unsubscribe();
  expect(messages.find(Boolean)).toBe(message);
  expect(mockOpenExternalUrl).toHaveBeenCalledTimes(message ? 0 : 1);
});

it('opens no offer after the member has left the screen', async () => {
  mockApi(() => {
    isFocused.mockReturnValue(false);
    return offer;
  });
  openMenu();
  fireEvent.press(screen.getByText('Where to Buy'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  expect(mockOpenExternalUrl).not.toHaveBeenCalled();
});
