import { fireEvent, screen } from '@testing-library/react-native';

import type { WineSearchResult } from '@/api/records/search';
import { renderWith } from '@/design-system/testing/renderWith';
import { appStore } from '@/store/testing/appStore';

import { SearchWineCard } from './SearchWineCard';

it('shows the vintages of a wine in order, and can add one', () => {
  const [onVintagePress, onAddVintage] = [jest.fn(), jest.fn()];
  const Vintages = [2010, 1001, 2018].map((Vintage) => ({ iWine: Vintage + 1, Vintage }));
  const wine: WineSearchResult = { iMasterFamily: 1, Wine: 'Quill', Vintages };
  const props = { onVintagePress, onAddVintage, selectedVintage: 2018 };
  const { rerender } = renderWith(appStore, <SearchWineCard {...props} wine={wine} />);

  const chips = screen.getAllByRole('button').filter((chip) => chip.props.accessibilityHint);
  expect(chips.map((chip) => chip.props.testID)).toEqual([
    undefined,
    'vintage-1001-button-0',
    'vintage-2018-button-1',
    'vintage-2010-button-2',
  ]);
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent('2018');
  fireEvent.press(screen.getByText('NV'));
  expect(onVintagePress).toHaveBeenCalledWith(1002, 1001);
  fireEvent.press(screen.getByText('Vintage'));
  expect(onAddVintage).toHaveBeenCalledWith(1002);

  rerender(<SearchWineCard {...props} wine={{ ...wine, Vintages: [] }} />);
  expect(screen.queryByText('Vintage')).toBeNull();
});
