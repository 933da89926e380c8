import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { startSlices } from '@/store/testing/startSlices';
import { cellarSlice, saveQuery, setFiltersArray, setScope } from '@/store/collection/cellarSlice';

import { CollectionScreenHeader } from './CollectionScreenHeader';

const mockSetParams = jest.fn();
let mockParams: object | undefined;
jest.mock('expo-router', () => ({ useNavigation: () => ({ setParams: mockSetParams }), usePathname: () => '/scope' }));
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useRoute: () => ({ params: mockParams }),
}));
jest.mock('@/navigation/opening/useGoBack', () => ({ useGoBack: () => jest.fn() }));

const createStore = () => startSlices({ mycellar: cellarSlice.reducer });
let store: ReturnType<typeof createStore>;

const show = () => renderWith(store, <CollectionScreenHeader />);

beforeEach(() => {
  store = createStore();
  mockParams = undefined;
});

it('searches in the scope while the member types', () => {
  store.dispatch(setScope('pending'));
  show();
  expect(screen.getByRole('header')).toHaveTextContent('Pending');
  fireEvent.press(screen.getByLabelText('open search'));
  expect(screen.queryByLabelText('camera search')).toBeNull();
  fireEvent.changeText(screen.getByPlaceholderText('Search Pending Delivery'), 'red');
  expect(store.getState().mycellar.query).toBe('red');
  fireEvent.press(screen.getByText('Cancel'));
  expect(store.getState().mycellar.query).toBe('');
  expect(screen.getByRole('header')).toHaveTextContent('Pending');
});

it('shows a query that was set elsewhere, and keeps the search open when it is cleared', () => {
  show();
  act(() => void store.dispatch(saveQuery('amber')));
  expect(screen.getByDisplayValue('amber')).toBeOnTheScreen();
  act(() => void store.dispatch(saveQuery('')));
  expect(screen.getByPlaceholderText('Search My Cellar')).toBeOnTheScreen();
});

it.each([
  [undefined, 'landing'],
  [{ previousScreen: 'home' }, 'home'],
  [{ previousScreen: 'nonsense' }, 'landing'],
])('goes back from a screen with the parameters %j to "%s", without filters', (params, route) => {
  mockParams = params;
  store.dispatch(setFiltersArray({ cellarFilters: { country: ['France'] } }));
  show();
  fireEvent.press(screen.getByLabelText('go back'));
  expect(openRoute).toHaveBeenCalledWith(route);
  expect(mockSetParams).toHaveBeenCalledWith({ previousScreen: 'landing' });
  expect(store.getState().mycellar.filtersArray.cellarFilters?.country).toEqual([]);
});
