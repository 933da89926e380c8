import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { BottleState } from '@/constants/bottles';
import { EventActionModalProvider } from '@/design-system/sheets/choices/EventActionModalProvider';
import { renderWith } from '@/design-system/testing/renderWith';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';

import { BottleSelectionInput } from './BottleSelectionInput';

jest.mock('expo-router', () => ({ usePathname: () => '/bottles/relocateBottles' }));

const { CONSUMED, IN_MY_CELLAR, PENDING } = BottleState;
const bottles = [IN_MY_CELLAR, IN_MY_CELLAR, PENDING, CONSUMED].map(
  (bottleState, index) =>
    ({
      iBottle: index + 1,
      iWine: 5,
      bottleState,
      size: index ? '750ml' : '1.5L',
      location: 'Cellar',
    }) as CellarBottle,
);
const mycellar = { bottles: { ids: [1, 2, 3, 4], entities: Object.fromEntries(bottles.map((b) => [b.iBottle, b])) } };

function Selection({ startValue = [] as number[], states }: { startValue?: number[]; states?: BottleState[] }) {
  const [value, setValue] = useState(startValue);
  return (
    <EventActionModalProvider>
      <BottleSelectionInput iWine={5} includedBottleStates={states} onChange={setValue} value={value} />
    </EventActionModalProvider>
  );
}
const renderSelection = (props: React.ComponentProps<typeof Selection>) =>
  renderWith({ mycellar: () => mycellar, preferences: preferencesSlice.reducer }, <Selection {...props} />);

/** The open sheet hides the field from screen readers. */
const getShown = () =>
  screen.getByTestId('bottle-selection-input', { includeHiddenElements: true }).props.accessibilityValue.text;

it.each([
  [[], 'Make a selection'],
  [[0], 'Make a selection'],
  [[2], '1 Bottle (750ml)'],
  [[2, 3, 1], '3 Bottles (750ml, 1.5L)'],
  [[99], '1 Bottle'],
])('shows %j as "%s"', (startValue, text) => {
  renderSelection({ startValue });
  expect(getShown()).toBe(text);
});

it('applies each press immediately, and stays open', () => {
  renderSelection({ states: [IN_MY_CELLAR] });
  fireEvent.press(screen.getByTestId('bottle-selection-input'));
  expect(screen.queryByText('Pending')).toBeNull();
  fireEvent.press(screen.getByText('Select All'));
  expect(getShown()).toBe('2 Bottles (750ml, 1.5L)');
  fireEvent.press(screen.getByTestId('bottle-1-1-input'));
  expect(getShown()).toMatch(/^1 Bottle /);
  expect(screen.getByText('Select All')).toBeOnTheScreen();
});
