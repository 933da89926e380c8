import { fireEvent, render, screen } from '@testing-library/react-native';

import { createCollection } from '../testCollection';
import { FilterBlockNestedSelectList } from './FilterBlockNestedSelectList';

const bottles = [
  {},
  { location: 'Rack', bin: '&#201;tag&#232;re' },
  { location: 'Rack', bin: 'A1' },
  { location: 'Cellar', bin: 'B10' },
  { location: 'Cellar' },
  { location: 'Cellar', bin: 'B2' },
];

function openLocations(locationBin: string[] = []) {
  const { wrapper, getFilters } = createCollection({ bottles, filters: { locationBin } });
  render(<FilterBlockNestedSelectList filterKey="locationBin" scope="cellar" />, { wrapper });
  return { getChosen: () => getFilters().locationBin };
}

const rows = () =>
  screen.getAllByText(/^(None|Rack|Cellar|A1|Étagère|B2|B10|\(n\/a\))$/).map(({ props }) => props.children);
const isTicked = (label: string) => !!screen.queryByRole('togglebutton', { name: label, selected: true });
const press = (label: string) => fireEvent.press(screen.getByText(label));
const search = (text: string) => fireEvent.changeText(screen.getByTestId('search-input'), text);

it('lists the bins below their locations, with B2 before B10', () => {
  openLocations();
  expect(rows()).toEqual(['Cellar', 'B2', 'B10', '(n/a)', 'None', 'Rack', 'A1', 'Étagère']);
});

it('selects a location together with all of its bins', () => {
  const { getChosen } = openLocations();
  press('B10');
  press('B2');
  expect(isTicked('Cellar')).toBe(false);
  press('(n/a)');
  expect(isTicked('Cellar')).toBe(true);
  press('None');
  expect(getChosen()).toEqual(['Cellar|B10', 'Cellar|B2', 'Cellar|(n/a)', 'None|(n/a)']);
  press('Cellar');
  expect(getChosen()).toEqual(['None|(n/a)']);
  press('Cellar');
  expect(getChosen()).toHaveLength(4);
});

it('finds locations and bins', () => {
  const { getChosen } = openLocations();
  search('çellar ');
  expect(rows()).toEqual(['Cellar', 'B2', 'B10', '(n/a)']);
  search('étagère');
  expect(rows()).toEqual(['Rack', 'Étagère']);
  search('b10');
  expect(rows()).toEqual(['Cellar', 'B10']);
  press('Cellar');
  expect(getChosen()).toEqual(['Cellar|B10']);
  search('attic');
  expect(screen.getByText('No results')).toBeVisible();
});
