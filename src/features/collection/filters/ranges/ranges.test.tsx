import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { getFilterBlocks, type FilterConfigKey } from '@/store/collection/model/filters/filterConfig';
import type { RangeFilterKey } from '@/store/collection/model/filters/scopeFilters';

import { FilterBlockComponent } from '../blocks/FilterBlockComponent';
import { FilterBlockFooter } from '../blocks/FilterBlockFooter';
import { createCollection } from '../testCollection';

const mockSendMessage = jest.fn();
jest.mock('@/store/messages/useSnackbar', () => ({ useSnackbar: () => ({ sendMessage: mockSendMessage }) }));

type RangeKey = FilterConfigKey & RangeFilterKey;

function openRange(filterKey: RangeKey, bottles: Partial<CellarBottle>[], range = { min: '', max: '' }) {
  const collection = createCollection({ bottles, scope: 'purchased', filters: { [filterKey]: range } });
  const view = render(
    <>
      <FilterBlockComponent blocks={getFilterBlocks(filterKey)} scope="purchased" />
      <FilterBlockFooter animatedFooterPosition={{} as never} filterKey={filterKey} />
    </>,
    { wrapper: collection.wrapper },
  );
  return { ...collection, ...view, getRange: () => collection.getFilters()[filterKey] };
}

const min = () => screen.getByTestId('range-min-input');
const max = () => screen.getByTestId('range-max-input');
const enter = (input: ReturnType<typeof min>, text: string) => {
  fireEvent.changeText(input, text);
  fireEvent(input, 'endEditing');
};

afterEach(() => void jest.useRealTimers());

describe('an empty range shows the extremes of the bottles', () => {
  it.each<[RangeKey, Partial<CellarBottle>[], string, string]>([
    ['price', [{ iWine: 1, price: 20, nativePrice: 5 }, { iWine: 1, price: 90 }, { price: 0 }], '20', '90'],
    ['price', [{ price: 10.006 }, { price: 20.006 }], '10', '20.01'],
    ['value', [{ value: 20, price: 5 }, { value: 90 }, {}], '20', '90'],
    ['communityScore', [{ cScore: 89.96 }, { cScore: 93.04 }, { cScore: 0 }, {}], '89.9', '93'],
    ['vintage', [{ vintage: 1001 }, { vintage: 2012 }, { vintage: 9999 }, { vintage: 1998 }], '1998', '2012'],
    ['drinkDates', [{ beginConsume: 2024 }, { beginConsume: 9999 }, {}], '2024', '2024'],
    ['personalScore', [{ pScore: '88-91' }, { pScore: '90' }, {}], '88', '91'],
    ['personalScore', [{}], '', ''],
    ['quantity', [{ iWine: 1 }, { iWine: 1 }, { iWine: 2 }], '1', '2'],
  ])('%s of %j', (filterKey, bottles, shownMin, shownMax) => {
    openRange(filterKey, bottles);
    expect([min(), max()].map(({ props }) => props.value)).toEqual([shownMin, shownMax]);
  });
});

it.each<[RangeKey, string, string | undefined]>([
  ['quantity', '12abc', '12'],
  ['quantity', 'abc', undefined],
  ['price', '-5', undefined],
  ['drinkability', '-5', '-5'],
  ['drinkability', '-5.25', '-6'],
  ['price', '12.5', '12'],
  ['communityScore', '0', undefined],
  ['communityScore', '100', '100'],
  ['communityScore', '101', undefined],
  ['vintage', '999', undefined],
  ['vintage', '3000', undefined],
  ['vintage', '1001', '1001'],
])('for %s, reads the entry "%s" as %s', (filterKey, entry, taken) => {
  jest.useFakeTimers();
  const { getRange } = openRange(filterKey, [], { min: '50', max: '20' });
  enter(min(), entry);
  expect(getRange()).toEqual({ min: taken ?? '50', max: '20' });
  if (taken) return;
  expect(min()).toHaveDisplayValue('50');
  expect(screen.getByText('Invalid value')).toBeVisible();
  act(() => void jest.advanceTimersByTime(2000));
  expect(screen.queryByText('Invalid value')).toBeNull();
});

describe('a price range', () => {
  const bottles = [{ price: 10 }, { price: 80 }];

  it('sets both ends even if an input is left untouched, and removes the limit of an emptied one', () => {
    const { getRange } = openRange('price', bottles);
    fireEvent(max(), 'endEditing');
    expect(getRange()).toEqual({ min: '10', max: '80' });
    enter(min(), '');
    expect(getRange()).toEqual({ min: '', max: '80' });
    expect(min()).toHaveDisplayValue('');
  });

  it('applies an unfinished edit when the sheet closes', () => {
    const { getRange, unmount } = openRange('price', bottles);
    fireEvent.changeText(max(), '50');
    expect(getRange()).toEqual({ min: '', max: '' });
    unmount();
    expect(getRange()).toEqual({ min: '10', max: '50' });
  });

  it('is cleared together with its switch, and not set again on unmount', () => {
    const { getRange, getFilters, store, unmount } = openRange('price', bottles, { min: '20', max: '' });
    fireEvent.press(screen.getByTestId('includeMissingPrice'));
    expect(getFilters().includeMissingPrice).toBe(false);
    fireEvent.changeText(min(), '30');
    fireEvent.press(screen.getByText('Clear'));
    expect(getFilters().includeMissingPrice).toBe(true);
    expect(min()).toHaveDisplayValue('10');
    expect(store.getState().mycellar.resetToDefault).toBe(false);
    unmount();
    expect(getRange()).toEqual({ min: '', max: '' });
  });
});

describe('a range of days', () => {
  const bottles = [
    { iWine: 1, purchaseDate: '2023-01-31' },
    { iWine: 1, purchaseDate: '2024-03-05' },
  ];
  const pick = (end: 'start' | 'end', text: string) => {
    const field = screen.getByTestId(`${end}-purchase-date-input-input`);
    fireEvent(field, 'focus');
    fireEvent.changeText(field, text);
    fireEvent(field, 'blur');
  };
  const shown = (end: 'start' | 'end') => screen.getByTestId(`${end}-purchase-date-input-input`).props.value;

  it('defaults to the first and the last day, and sets both ends', () => {
    const { getRange } = openRange('purchaseDate', bottles);
    expect([shown('start'), shown('end')]).toEqual(['01/31/2023', '03/05/2024']);
    pick('start', '01/01/2022');
    expect(getRange()).toEqual({ min: '', max: '' });
    pick('start', '06/01/2023');
    expect(getRange()).toEqual({ min: '2023-06-01', max: '2024-03-05' });
  });

  it('accepts the correction of a mistyped day, even if none of the remaining bottles is that old', () => {
    const { getRange } = openRange('purchaseDate', [...bottles, { purchaseDate: '2023-07-01' }]);
    const field = screen.getByTestId('start-purchase-date-input-input');
    fireEvent(field, 'focus');
    fireEvent.changeText(field, '06/01/2023');
    fireEvent.changeText(field, '02/01/2023');
    expect(getRange()).toEqual({ min: '2023-02-01', max: '2024-03-05' });
  });

  it('drops a day that is being typed when it is cleared', () => {
    openRange('purchaseDate', bottles);
    const field = screen.getByTestId('start-purchase-date-input-input');
    fireEvent(field, 'focus');
    fireEvent.changeText(field, '06/01/2023');
    fireEvent.press(screen.getByText('Clear'));
    expect(shown('start')).toBe('01/31/2023');
  });

  it('rejects an end before the start, and restores the old day', () => {
    const range = { min: '2023-06-01', max: '2024-03-05' };
    const { getRange } = openRange('purchaseDate', [...bottles, { purchaseDate: '2023-07-01' }], range);
    pick('start', '03/05/2024');
    pick('end', '07/01/2023');
    expect(mockSendMessage).toHaveBeenCalledWith(
      expect.objectContaining({ message: 'Please enter a valid range.', position: 'top', type: 'error' }),
    );
    expect(getRange()).toEqual({ min: '2024-03-05', max: '2024-03-05' });
    expect(shown('end')).toBe('03/05/2024');
  });
});
