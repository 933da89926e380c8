import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { renderWith } from '@/design-system/testing/renderWith';
import { dropdownSlice, selectBins, selectLocations } from '@/store/collection/dropdownSlice';
import { logoutThunk } from '@/store/session/sessionThunks';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';

import { BottleBinInput } from './BottleBinInput';
import { BottleLocationInput } from './BottleLocationInput';
import { StoreInput } from './StoreInput';

jest.mock('expo-router', () => ({ usePathname: () => '/bottles/addBottles', useLocalSearchParams: () => ({}) }));

const bin = (Location: string, Bin: string, BinSort = Bin) => ({ Location, Bin, BinSort });
const dropdown = {
  ...dropdownSlice.getInitialState(),
  locations: [{ Location: 'Cellar' }, { Location: 'Garage' }],
  bins: [
    bin('Cellar', '(n/a)'),
    bin('Cellar', 'A10'),
    bin('Cellar', 'A2'),
    bin('Garage', 'B1R', 'B0001R'),
    bin('Garage', 'B1L'),
    bin('Garage', 'C', ''),
  ],
  stores: [{ StoreName: 'Caf&#233;' }],
};

const start = () =>
  startSlices({ dropdown: dropdownSlice.reducer, preferences: preferencesSlice.reducer }, { dropdown });

const open = (testID: string) => fireEvent.press(screen.getByTestId(testID));
const search = (text: string) => {
  jest.useFakeTimers();
  fireEvent.changeText(screen.getByTestId('search-input'), text);
  act(() => jest.runAllTimers());
  jest.useRealTimers();
};
const getOptions = () =>
  screen.queryAllByTestId('selectable-list-item-label').map(({ props }) => [props.children].flat(2).join(''));
const shown = (testID: string) => screen.getByTestId(testID).props.accessibilityValue.text;

function Place({ startLocation = '' }) {
  const [location, setLocation] = useState(startLocation);
  const [chosenBin, setBin] = useState('');
  return (
    <>
      <BottleLocationInput defaultValue="Garage" onChange={setLocation} value={location} />
      <BottleBinInput onChange={setBin} selectedLocation={location} value={chosenBin} />
    </>
  );
}

it.each([
  ['', ['None', 'A2', 'A10', 'B1L', 'B1R', '(n/a)']],
  ['Multiple', ['None', 'A2', 'A10', 'B1L', 'B1R', '(n/a)']],
  ['Garage', ['None', 'B1L', 'B1R']],
  ['Attic', ['None']],
])('offers the bins of the location "%s"', (location, bins) => {
  renderWith(start(), <Place startLocation={location} />);
  open('bottle-bin-input');
  expect(getOptions()).toEqual(bins);
  expect(screen.getByTestId('selectable-list-item-None')).toBeSelected();
});

it('adds a new location, and a new bin in it', () => {
  const { store } = renderWith(start(), <Place />);
  expect(shown('bottle-location-input')).toBe('Select Location...');
  open('bottle-location-input');
  expect(getOptions()).toEqual(['Cellar', 'Garage (Current)']);
  search('  Attic ');
  fireEvent.press(screen.getByText(/^Create/));
  expect(shown('bottle-location-input')).toBe('Attic');
  expect(selectLocations(store.getState())).toHaveLength(3);

  open('bottle-bin-input');
  search('3');
  fireEvent.press(screen.getByText(/^Create/));
  expect(shown('bottle-bin-input')).toBe('3');
  expect(selectBins(store.getState())).toContainEqual(bin('Attic', '3'));
});

it('adds no second spelling of a name that the service sends with HTML entities', () => {
  const onChange = jest.fn();
  renderWith(start(), <StoreInput onChange={onChange} />);
  open('store-input');
  search('Café');
  fireEvent.press(screen.getByText(/^Create/));
  expect(onChange).toHaveBeenCalledWith('Caf&#233;');
});

it('shows "Multiple" for several locations until one is chosen for all bottles', () => {
  renderWith(start(), <Place startLocation="Multiple" />);
  expect(shown('bottle-location-input')).toBe('Multiple');
  open('bottle-location-input');
  fireEvent.press(screen.getByText('Cellar'));
  expect(shown('bottle-location-input')).toBe('Cellar');
});

it('offers only existing stores if the member may not add one', () => {
  renderWith(start(), <StoreInput addNew={false} />);
  open('store-input');
  search('Attic');
  expect(screen.getByText('No results found')).toBeOnTheScreen();
  expect(screen.queryByText(/^Create/)).toBeNull();
});

it('keeps the explanation of a list dismissed, even after a sign-out', () => {
  const { store } = renderWith(start(), <Place />);
  open('bottle-bin-input');
  fireEvent.press(screen.getByLabelText('close'));
  expect(screen.queryByText(/^Bins are sections/)).toBeNull();

  act(() => void store.dispatch(logoutThunk.fulfilled(undefined, '')));
  renderWith(store, <Place />);
  open('bottle-bin-input');
  expect(screen.queryByText(/^Bins are sections/)).toBeNull();
  fireEvent.press(screen.getByText('None'));
  open('bottle-location-input');
  expect(screen.getByText(/^Locations are storage areas/)).toBeOnTheScreen();
});
