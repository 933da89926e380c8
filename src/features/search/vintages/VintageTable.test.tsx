import { fireEvent, render, screen } from '@testing-library/react-native';

import { IntlForTests } from '@/localisation/IntlForTests';

import { VintageTable } from './VintageTable';

const createVintages = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ Vintage: 2000 + index, iWine: index }));

const renderTable = (props: React.ComponentProps<typeof VintageTable>) =>
  render(<VintageTable {...props} />, { wrapper: IntlForTests });

const back = () => screen.getByLabelText('Go back one page');
const next = () => screen.getByLabelText('Go to next page');

it('pages through a long list, and shows the last page when the list gets shorter', () => {
  renderTable({ vintages: createVintages(25) });
  expect(screen.getByText('Showing 1-12 of 25 vintages')).toBeOnTheScreen();
  expect(back()).toBeDisabled();
  fireEvent.press(next());
  fireEvent.press(next());
  expect(screen.getByText('Showing 25-25 of 25 vintages')).toBeOnTheScreen();
  expect(next()).toBeDisabled();

  screen.rerender(<VintageTable vintages={createVintages(13)} />);
  expect(screen.getByText('Showing 13-13 of 13 vintages')).toBeOnTheScreen();
  screen.rerender(<VintageTable vintages={[]} />);
  expect(back()).toBeDisabled();
  expect(next()).toBeDisabled();
});

it('opens on the page of the identified vintage, and stays on the page that the member selects', () => {
  renderTable({ vintages: createVintages(13), identifiedVintage: 2012 });
  expect(screen.getByText('2012')).toBeOnTheScreen();
  fireEvent.press(back());
  screen.rerender(<VintageTable identifiedVintage={2012} vintages={createVintages(13)} />);
  expect(screen.getByText('2000')).toBeOnTheScreen();
  screen.rerender(<VintageTable identifiedVintage={1990} vintages={createVintages(13)} />);
  expect(screen.getByText('2000')).toBeOnTheScreen();
});

it('tolerates duplicate vintages', () => {
  const warn = jest.spyOn(console, 'error').mockImplementation();
  renderTable({ vintages: [...createVintages(3), { Vintage: 2002, iWine: 2 }] });
  expect(screen.getAllByText('2002')).toHaveLength(2);
  expect(warn).not.toHaveBeenCalled();
});

it.each([
  [{ Vintage: 1001, iWine: 5 }, 'N.V.', 5],
  [{ Vintage: 2010, iWine: 5, Id: 6 }, '2010', 6],
])('reports the wine of %j', (entry, label, iWine) => {
  const onPressVintage = jest.fn();
  renderTable({ vintages: [entry], onPressVintage });
  fireEvent.press(screen.getByText(label));
  expect(onPressVintage).toHaveBeenCalledWith({ iWine, Vintage: entry.Vintage });
});
