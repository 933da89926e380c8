import { act, fireEvent, screen } from '@testing-library/react-native';
import { makeMutable } from 'react-native-reanimated';

import { renderWith } from '@/design-system/testing/renderWith';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';
import { cellarSlice, resetScopeOrderBySortDirection, setFiltersArray, setScope } from '@/store/collection/cellarSlice';

import { CellarSortFooter } from './CellarSortFooter';
import { FilterShortcuts } from './FilterShortcuts';

const createStore = () => startSlices({ mycellar: cellarSlice.reducer, preferences: preferencesSlice.reducer });
let store: ReturnType<typeof createStore>;

const show = () => renderWith(store, <FilterShortcuts />);

const sort = () => {
  const { orderBy, sortDirections, scope } = store.getState().mycellar;
  return `${orderBy[scope]} ${sortDirections[scope]}`;
};
// An open sheet hides what it covers from screen readers.
const isMarked = (label: string) =>
  screen.getByLabelText(label, { includeHiddenElements: true }).props.accessibilityState.selected;

beforeEach(() => {
  store = createStore();
});

it('sorts by another key and in the other direction until it is reset', () => {
  show();
  expect(isMarked('Sort Wine Name ascending')).toBe(false);
  fireEvent.press(screen.getByText('Sort'));
  fireEvent.press(screen.getByText('Producer'));
  expect(sort()).toBe('producer asc');
  fireEvent.press(screen.getByLabelText('sort descending'));
  expect(sort()).toBe('producer desc');
  expect(isMarked('Sort Producer descending')).toBe(true);
  expect(screen.getByText('Sort by')).toBeOnTheScreen();

  renderWith(store, <CellarSortFooter animatedFooterPosition={makeMutable(0)} />);
  fireEvent.press(screen.getByText('Reset'));
  expect(sort()).toBe('all asc');
  expect(store.getState().mycellar.resetToDefault).toBe(false);
});

it('moves the tick of the open list when the order is reset', () => {
  show();
  fireEvent.press(screen.getByText('Sort'));
  fireEvent.press(screen.getByText('Producer'));
  expect(screen.getByTestId('selectable-list-item-Producer')).toBeSelected();
  act(() => void store.dispatch(resetScopeOrderBySortDirection('cellar')));
  expect(screen.getByTestId('selectable-list-item-Wine Name')).toBeSelected();
  expect(screen.getByTestId('selectable-list-item-Producer')).not.toBeSelected();
});

it.each([
  ['pending', 'Quantity', 'Location & Bin'],
  ['consumed', 'Consumed Date', 'Quantity'],
  ['cellar', 'Location & Bin', 'Consumed Date'],
])('offers to sort "%s" by "%s", but not by "%s"', (scope, available, missing) => {
  store.dispatch(setScope(scope));
  show();
  fireEvent.press(screen.getByText('Sort'));
  expect(screen.getByTestId(`selectable-list-item-${available}`)).toBeOnTheScreen();
  expect(screen.queryByTestId(`selectable-list-item-${missing}`)).toBeNull();
});

it('counts the active filters', () => {
  store.dispatch(setFiltersArray({ cellarFilters: { country: ['France'], type: ['Red'] } }));
  show();
  expect(screen.getByText('2')).toBeOnTheScreen();
});

it('switches to the compact view', () => {
  show();
  fireEvent.press(screen.getByLabelText('Compact view'));
  expect(store.getState().preferences.displayPreferences.collectionViewMode).toBe('compact');
});
