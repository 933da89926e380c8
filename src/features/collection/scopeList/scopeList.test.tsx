import { act, fireEvent, screen } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';

import { appStore } from '@/store/testing/appStore';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import type { GroupedWineSearchResponse } from '@/api/records/search';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { setCollectionViewMode } from '@/store/preferences/preferencesSlice';
import { selectQuery } from '@/store/collection/cellarSelectors';
import { resetScopedFilters, saveQuery, setFiltersArray, setScope } from '@/store/collection/cellarSlice';
import { cellarBarcodeSearchThunk, fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { useAppSelector } from '@/store/store';
import { createBottle } from '@/store/collection/model/cellarBottles/testBottles';

import { FilteredBottlesProvider, useFilteredBottles } from '../FilteredBottlesProvider';
import { MyCellarWineSectionList } from './MyCellarWineSectionList';
import { useSearchOnOpening } from './useSearchOnOpening';

let mockParams: Record<string, string> = {};
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () =>
  jest.requireActual('@/design-system/testing/tallList'),
);
jest.mock('expo-router', () => ({
  useFocusEffect: jest.fn(),
  useLocalSearchParams: () => mockParams,
  usePathname: () => '/scope',
  useRouter: () => ({}),
}));
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useRoute: () => ({ params: mockParams }),
}));

const ScopeList = withConfirmationModal(function ScopeList() {
  const { bottles } = useFilteredBottles();
  return useSearchOnOpening() && <MyCellarWineSectionList bottles={bottles} />;
});

const Screen = () => (
  <FilteredBottlesProvider>
    <ScopeList />
  </FilteredBottlesProvider>
);

type Action = Parameters<typeof appStore.dispatch>[0];
const change = (...actions: Action[]) => act(async () => actions.forEach((action) => appStore.dispatch(action)));

const bottles = [
  createBottle(1, { iWine: 1, wine: 'Quill Red', sortWine: 'Quill Red', keywords: 'quill red', vintage: 1001 }),
  createBottle(2, {
    iWine: 2,
    wine: 'Amber White',
    sortWine: 'Amber White',
    keywords: 'amber white',
    region: 'Unknown',
    country: 'Italy',
    masterVarietal: 'Riesling',
    pScore: '88-92',
    beginConsume: 2020,
    endConsume: 2030,
  }),
];
const load = (Results = bottles) => fetchBottlesThunk.fulfilled({ Results }, '');

beforeEach(() => {
  // The list checks its rows again after a delay.
  jest.useFakeTimers();
  mockParams = {};
  appStore.dispatch(setScope('cellar'));
  appStore.dispatch(resetScopedFilters());
  appStore.dispatch(setCollectionViewMode('default'));
  appStore.dispatch(load());
});

it('lists the wines with their known details, and with fewer in the compact view', async () => {
  renderWith(appStore, <Screen />);
  expect(screen.getByText('2 bottles of 2 wines')).toBeOnTheScreen();
  expect(screen.getAllByRole('header').map(({ props }) => props.children)).toEqual(expect.arrayContaining(['A', 'Q']));
  expect(screen.getByText('N.V. Quill Red')).toBeOnTheScreen();
  expect(screen.getByText('2015 Amber White')).toBeOnTheScreen();
  expect(screen.getByText('88-92')).toBeOnTheScreen();
  expect(screen.getByText(/2020-2030/)).toBeOnTheScreen();
  expect(screen.queryByText(/Unknown/)).toBeNull();

  await change(setCollectionViewMode('compact'));
  expect(screen.getByText('Riesling')).toBeOnTheScreen();
  expect(screen.queryByText('88-92')).toBeNull();
  expect(screen.queryByText(/2020-2030/)).toBeNull();
});

const foundNothing = { Results: [], Summary: { Count: 0, searchTerm: '0123' } } satisfies GroupedWineSearchResponse;

it.each<[string, Action[], string]>([
  ['a query', [saveQuery('zzz')], 'No Results'],
  ['a filter', [setFiltersArray({ cellarFilters: { country: ['France'] } })], 'No Results'],
  ['a barcode', [cellarBarcodeSearchThunk.fulfilled(foundNothing, '', { term: '0123' })], 'No Results'],
  ['the filter of a scan without results', [setFiltersArray({ cellarFilters: { iWines: [-1] } })], 'No Results'],
  ['a scope without bottles', [setScope('consumed')], 'Had any great wines lately?'],
])('shows why nothing is listed: %s', async (_, actions, title) => {
  renderWith(appStore, <Screen />);
  await change(...actions);
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(screen.queryByText('Search all wines') !== null).toBe(title === 'No Results');
});

it('never shows a collection that has not loaded as empty', async () => {
  appStore.dispatch(load([]));
  renderWith(appStore, <Screen />);
  expect(screen.getByText("There aren't any wines in your cellar")).toBeOnTheScreen();
  await change(fetchBottlesThunk.pending(''));
  expect(screen.queryByText(/any wines in your cellar|first bottle/)).toBeNull();
  await change(fetchBottlesThunk.rejected(new Error(), ''));
  expect(screen.getByText('Unable to Retrieve Collection')).toBeOnTheScreen();
  expect(screen.getByText('Try Again')).toBeOnTheScreen();
});

it('explains how to add bottles until the member dismisses it for good', async () => {
  appStore.dispatch(load([]));
  renderWith(appStore, <Screen />);
  const press = (label: string) => act(async () => fireEvent.press(screen.getAllByText(label).at(-1)!));
  await press('Add Bottles');
  expect(openRoute).toHaveBeenCalledWith('action/addBottlesActionSearch');
  await press('Dismiss Forever');
  expect(screen.queryByText('Got it')).toBeNull();

  screen.unmount();
  renderWith(appStore, <Screen />);
  await press('Add Bottles');
  expect(openRoute).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Got it')).toBeNull();
});

it('repeats a search without results among all wines', async () => {
  renderWith(appStore, <Screen />);
  await change(saveQuery('zzz'));
  await act(async () => fireEvent.press(screen.getByText('Search all wines')));
  expect(appStore.getState().search).toMatchObject({
    query: 'zzz',
    searchTabSelected: 'Wines',
    showSearchAutocomplete: false,
    showSearchLanding: false,
  });
  expect(openRoute).toHaveBeenCalledWith('search');
  expect(appStore.getState().mycellar.query).toBe('zzz');
});

it('starts with the query param, and keeps a barcode result until the list is opened again', async () => {
  mockParams = { queryParam: 'amber' };
  appStore.dispatch(cellarBarcodeSearchThunk.fulfilled(foundNothing, '', { term: '0123' }));
  renderWith(appStore, <Screen />);
  expect(appStore.getState().mycellar).toMatchObject({ query: 'amber', barcodeSearchResult: undefined });

  await change(cellarBarcodeSearchThunk.fulfilled(foundNothing, '', { term: '0123' }));
  screen.rerender(<Screen />);
  expect(screen.getByText(/barcode search identified/)).toHaveTextContent(/0123/);
  mockParams = { ...mockParams };
  screen.rerender(<Screen />);
  expect(appStore.getState().mycellar).toMatchObject({ query: 'amber', barcodeSearchResult: undefined });

  await change(cellarBarcodeSearchThunk.fulfilled(foundNothing, '', { term: '0123' }));
  await act(async () => fireEvent.press(screen.getByLabelText('close')));
  expect(appStore.getState().mycellar).toMatchObject({ barcodeSearchResult: undefined });
});

it('clears the last search when the mounted list is opened again for another scope', async () => {
  renderWith(appStore, <Screen />);
  await change(saveQuery('zzz'));
  mockParams = { previousScreen: 'home' };
  await change(setScope('pending'));
  expect(appStore.getState().mycellar.query).toBe('');

  for (const input of ['amber', 'amber white']) {
    await change(saveQuery(input));
    mockParams = { queryParam: 'quill' };
    screen.rerender(<Screen />);
    expect(appStore.getState().mycellar.query).toBe('quill');
  }
});

it('never shows the last search when the mounted list is opened again', async () => {
  const shown: string[] = [];
  function SearchedList() {
    const isReady = useSearchOnOpening();
    const query = useAppSelector(selectQuery);
    useLayoutEffect(() => void (isReady && shown.push(query)));
    return null;
  }
  renderWith(appStore, <SearchedList />);
  await change(saveQuery('zzz'));
  expect(shown.splice(0)).toContain('zzz');
  mockParams = { previousScreen: 'home' };
  screen.rerender(<SearchedList />);
  expect(shown).toEqual(['']);
});
