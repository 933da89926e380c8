import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { openRoute } from '@/navigation/testing/openRoute';
import { answerRequests, type Answer } from '@/api/testing/answerRequests';
import { BottleState } from '@/constants/bottles';
import { EventActionModalProvider } from '@/design-system/sheets/choices/EventActionModalProvider';
import { IntlForTests } from '@/localisation/IntlForTests';
import { NonSerializablePropsProvider } from '@/navigation/NonSerializablePropsProvider';
import { rootReducer } from '@/store/rootReducer';
import { store } from '@/store/store';
import { setScope } from '@/store/collection/cellarSlice';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { createBottle } from '@/store/collection/model/cellarBottles/testBottles';

import { getWineActionOptions } from './getWineActionOptions';
import { WineCardActionMenu } from './WineCardActionMenu';

const mockOpenAddress = jest.fn();
jest.mock('expo-router', () => ({ useFocusEffect: jest.fn(), useRouter: () => ({}), usePathname: () => '/scope' }));
jest.mock('@/platform/openAddress', () => ({ openAddress: (address: string) => mockOpenAddress(address) }));

const BASE = 'consume addBottles addReview viewWineDetails viewMyBottles addNewVintage whereToBuy';

it.each([
  ['cellar', true, true, 'acceptDelivery relocate'],
  ['cellar', true, false, 'relocate'],
  ['pending', false, false, 'acceptDelivery'],
  ['consumed', true, true, 'undrink'],
  ['purchased', true, true, 'relocateUndrink acceptDelivery'],
  ['drinkability', true, true, 'relocate acceptDelivery'],
  ['drinkability', false, false, ''],
] as const)('offers in "%s", with bottles in the cellar %s and pending %s', (scope, inCellar, pending, first) => {
  const actions = getWineActionOptions({ scope, hasInCellarBottles: inCellar, hasPendingBottles: pending });
  expect(actions.join(' ')).toBe(`${first} ${BASE}`.trim());
});

const bottles = [
  createBottle(1, { iWine: 7 }),
  createBottle(2, { iWine: 7, bottleState: BottleState.CONSUMED }),
  createBottle(3, { iWine: 7, bottleState: BottleState.PENDING }),
  createBottle(4, { iWine: 8 }),
];

function openMenu(bottleState?: BottleState) {
  render(
    <Provider store={store}>
      <IntlForTests>
        <NonSerializablePropsProvider>
          <EventActionModalProvider>
            <WineCardActionMenu bottleState={bottleState} hasInCellarBottles hasPendingBottles wineId={7} />
          </EventActionModalProvider>
        </NonSerializablePropsProvider>
      </IntlForTests>
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText('open wine card action menu'));
}

beforeEach(() => {
  store.replaceReducer(rootReducer as unknown as Parameters<typeof store.replaceReducer>[0]);
  store.dispatch(fetchBottlesThunk.fulfilled({ Results: bottles }, ''));
  store.dispatch(setScope('purchased'));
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

it.each<[string, Answer, string | undefined]>([
  ['an offer', { status: 200, body: { winesearcher: { link: 'https://offers.example/7' } } }, undefined],
  ['no offer', { status: 200, body: {} }, 'Something went wrong. Please try again.'],
  ['a failure', {}, 'Something went wrong. Please try again.'],
])('looks for where to buy the wine and finds %s', async (_, answer, message) => {
  jest.spyOn(console, 'warn').mockImplementation();
  answerRequests(() => answer);
  const messages: unknown[] = [];
  const unsubscribe = store.subscribe(() => messages.push(store.getState().snackbar.message));
  openMenu();
  fireEvent.press(screen.getByText('Where to Buy'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  unsubscribe();
  expect(messages.find(Boolean)).toBe(message);
  expect(mockOpenAddress).toHaveBeenCalledTimes(message ? 0 : 1);
});
