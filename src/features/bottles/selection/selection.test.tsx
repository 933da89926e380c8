import { act, fireEvent, screen } from '@testing-library/react-native';

import { BottleState } from '@/constants/bottles';
import { renderWith } from '@/design-system/testing/renderWith';
import { cellarSlice, removeBottles } from '@/store/collection/cellarSlice';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { preferencesSlice, setLocale } from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';

import { BottleListItem } from './BottleListItem';
import { getBottleRows } from './getBottleRows';
import { SelectableBottlesList } from './SelectableBottlesList';

const { PENDING, CONSUMED, IN_MY_CELLAR } = BottleState;

const createBottle = (iBottle: number, fields: Partial<CellarBottle> = {}) =>
  ({
    iBottle,
    iWine: 1,
    bottleState: IN_MY_CELLAR,
    size: '750ml',
    barcode: `00${iBottle}`,
    location: 'Cellar',
    ...fields,
  }) as CellarBottle;

function createStore(bottles: CellarBottle[] = []) {
  const cellar = cellarSlice.getInitialState();
  const entities = Object.fromEntries(bottles.map((bottle) => [bottle.iBottle, bottle]));
  const store = startSlices(
    { mycellar: cellarSlice.reducer, preferences: preferencesSlice.reducer },
    { mycellar: { ...cellar, bottles: { ...cellar.bottles, ids: bottles.map(({ iBottle }) => iBottle), entities } } },
  );
  store.dispatch(setLocale('en-US'));
  return store;
}

describe('rows', () => {
  const order = (bottles: CellarBottle[]) =>
    getBottleRows(bottles, [IN_MY_CELLAR, PENDING]).map(({ key, bottle }) => bottle?.iBottle ?? key);

  it.each([
    [
      'by bin, numbers first',
      ['Rack 10', 'A', '10', 'Rack 2', '2'].map((bin, index) => createBottle(index, { bin })),
      ['header1', 4, 2, 1, 3, 0],
    ],
    [
      'by location before bin',
      [
        createBottle(1, { location: 'Fridge', bin: '1' }),
        createBottle(2, { bin: '9' }),
        createBottle(3, { location: '' }),
      ],
      ['header1', 3, 2, 1],
    ],
    [
      'newest first, undated ones last',
      [null, '2023-01-01', '2024-01-01', undefined, '2023-01-01T00:00:00'].map((purchaseDate, index) =>
        createBottle(index, { purchaseDate } as Partial<CellarBottle>),
      ),
      ['header1', 2, 1, 4, 0, 3],
    ],
    [
      'with the cellar before pending bottles',
      [createBottle(1, { bottleState: PENDING }), createBottle(2)],
      ['header1', 2, 'header-1', 1],
    ],
  ])('are ordered %s', (_, bottles, expected) => expect(order(bottles)).toEqual(expected));
});

describe('the list', () => {
  const onChange = jest.fn();
  const bottles = [
    createBottle(1),
    createBottle(2),
    createBottle(3, { bottleState: PENDING }),
    createBottle(4, { bottleState: CONSUMED }),
  ];
  const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));

  // The list renders further rows after a delay.
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());

  it('reports each selection, and selects or deselects all', () => {
    const store = createStore(bottles);
    renderWith(store, <SelectableBottlesList iWine={1} onChange={onChange} selectedValue={[1]} />);
    expect(screen.getByText('In Stock')).toBeOnTheScreen();
    press('bottle-1-1-input');
    press('bottle--1-4-input');
    expect(onChange.mock.calls).toEqual([[{ value: [1, 2] }], [{ value: [1, 2, 3] }]]);

    fireEvent.press(screen.getByText('Deselect All'));
    fireEvent.press(screen.getByText('Select All'));
    expect(onChange.mock.calls.slice(2)).toEqual([[{ value: [] }], [{ value: [2, 1, 3] }]]);

    press('bottle-1-1-input');
    press('bottle-1-1-input');
    expect(onChange.mock.calls.slice(4)).toEqual([[{ value: [1, 3] }], [{ value: [1, 3, 2] }]]);
  });

  it('deselects bottles that have left it', () => {
    const store = createStore(bottles);
    renderWith(store, <SelectableBottlesList iWine={1} onChange={onChange} selectedValue={[1, 99]} />);
    act(() => void store.dispatch(removeBottles({ bottleIds: [1] })));
    press('bottle-1-1-input');
    expect(onChange).toHaveBeenCalledWith({ value: [2] });
    act(() => void store.dispatch(removeBottles({ bottleIds: [2, 3] })));
    expect(screen.getByText('Select All')).toBeOnTheScreen();
  });

  it('lists only pending bottles if only those are included', () => {
    renderWith(
      createStore(bottles),
      <SelectableBottlesList includedBottleStates={[PENDING]} iWine={1} onChange={onChange} />,
    );
    expect(screen.queryByText('In Stock')).toBeNull();
    expect(screen.getByTestId('bottle--1-1-input')).toBeOnTheScreen();
  });
});

it.each([
  [
    { bin: 'B2', purchaseDate: '2024-01-05' },
    false,
    ['Cellar (B2)', '750ml • 001 • Purchased 01/05/24'],
    'located in Cellar (B2), size 750ml, bottle ID 001, purchase date 01/05/24',
  ],
  [{ bottleState: PENDING }, false, ['Pending', '750ml • 001'], 'pending bottle, size 750ml, bottle ID 001'],
  [
    { bottleState: PENDING, bottleNote: 'Gift' },
    true,
    ['Bottle (750ml)', 'Pending • Cellar • 001', 'Gift'],
    'size 750ml, bottle is Pending, located in Cellar, bottle ID 001, Gift',
  ],
  [
    { bottleState: CONSUMED, location: '', size: '' },
    true,
    ['Bottle', 'Consumed • 001'],
    'Bottle, bottle is Consumed, bottle ID 001',
  ],
] as const)('describes the bottle %j (state: %s) as %j', (fields, shouldShowBottleStateInfo, texts, label) => {
  renderWith(
    createStore(),
    <BottleListItem
      bottle={createBottle(1, fields)}
      onSelect={jest.fn()}
      shouldShowBottleStateInfo={shouldShowBottleStateInfo}
    />,
  );
  for (const text of texts.flatMap((line) => line.split(' • '))) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.getByRole('checkbox')).toHaveAccessibleName(label);
});
