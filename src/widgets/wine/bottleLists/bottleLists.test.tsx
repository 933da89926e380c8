import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';

import { startSlices } from '@/store/testing/startSlices';
import { renderWith, wrapWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { BottleState } from '@/constants/bottles';
import { PriceDisplayOptions } from '@/constants/preferences';
import { cellarSlice, removeBottles } from '@/store/collection/cellarSlice';
import { mapBottleData } from '@/store/collection/model/bottles/bottleLines';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';

import { BottleData } from './BottleData';
import { BottleListItem } from './BottleListItem';
import { getBottleRows } from './getBottleRows';
import { SelectableBottlesList } from './SelectableBottlesList';
import { useBottleInfo } from './useBottleInfo';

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

function createStore(
  bottles: CellarBottle[] = [],
  priceDisplay: PriceDisplayOptions = PriceDisplayOptions.PRICE_AND_VALUE,
) {
  const cellar = cellarSlice.getInitialState();
  const preferences = preferencesSlice.getInitialState();
  const entities = Object.fromEntries(bottles.map((bottle) => [bottle.iBottle, bottle]));
  return startSlices(
    { mycellar: cellarSlice.reducer, preferences: preferencesSlice.reducer },
    {
      mycellar: { ...cellar, bottles: { ...cellar.bottles, ids: bottles.map(({ iBottle }) => iBottle), entities } },
      preferences: {
        ...preferences,
        displayPreferences: { ...preferences.displayPreferences, locale: 'en-US', currencyCode: 'USD', priceDisplay },
      },
    },
  );
}

describe('rows to choose from', () => {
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
      'the newest first, undated ones last',
      [null, '2023-01-01', '2024-01-01', undefined, '2023-01-01T00:00:00'].map((purchaseDate, index) =>
        createBottle(index, { purchaseDate } as Partial<CellarBottle>),
      ),
      ['header1', 2, 1, 4, 0, 3],
    ],
    [
      'the cellar before the pending ones',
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

  // The list draws further rows after a pause.
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());

  it('reports every choice, and all at once', () => {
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

  it('forgets bottles that have left it', () => {
    const store = createStore(bottles);
    renderWith(store, <SelectableBottlesList iWine={1} onChange={onChange} selectedValue={[1, 99]} />);
    act(() => void store.dispatch(removeBottles({ bottleIds: [1] })));
    press('bottle-1-1-input');
    expect(onChange).toHaveBeenCalledWith({ value: [2] });
    act(() => void store.dispatch(removeBottles({ bottleIds: [2, 3] })));
    expect(screen.getByText('Select All')).toBeOnTheScreen();
  });

  it('begins with pending bottles when only those are wanted', () => {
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
] as const)('tells of the bottle %j with its state %s: %j', (fields, shouldShowBottleStateInfo, texts, spoken) => {
  renderWith(
    createStore(),
    <BottleListItem
      bottle={createBottle(1, fields)}
      onSelect={jest.fn()}
      shouldShowBottleStateInfo={shouldShowBottleStateInfo}
    />,
  );
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.getByRole('checkbox')).toHaveAccessibleName(spoken);
});

describe('a line of bottles', () => {
  const line = {
    ...mapBottleData({
      iBottle: 1,
      iWine: 5,
      BottleState: IN_MY_CELLAR,
      Size: '750ml',
      Location: 'Cellar',
      Bin: 'B2',
      Price: 45,
      Value: 60,
      StoreName: 'Corner',
      PurchaseDate: '2024-01-05',
      PurchaseNote: 'Order 1',
    }),
    quantity: 3,
    bottleIds: [1, 2, 3],
    cellarCount: 2,
    pendingCount: 1,
  };
  const pending = { ...line, BottleState: PENDING };
  const consumed = { ...line, consumedDate: '2024-02-01', consumptionType: 'Sold', consumptionNote: 'To a friend' };
  const { PRICE_AND_VALUE, VALUE_ONLY, HIDE } = PriceDisplayOptions;

  it.each([
    ['cellar', line, PRICE_AND_VALUE, '3 Bottles (750ml) · Cellar (B2) · $60 Value · $45 Price', undefined],
    ['cellar', line, VALUE_ONLY, '3 Bottles (750ml) · Cellar (B2) · $60 Value', undefined],
    ['cellar', pending, HIDE, '3 Bottles (750ml) · Pending · Purchased 01/05/24 · Corner', undefined],
    ['pending', pending, HIDE, '3 Bottles (750ml) · Pending · Purchased 01/05/24 · Corner', 'Order 1'],
    ['consumed', consumed, HIDE, '750ml · Consumed · Sold 02/01/24', 'To a friend'],
    ['purchased', line, HIDE, '3 Bottles (750ml) · Pending (1), In Stock (2) · Purchased 01/05/24 · Corner', 'Order 1'],
    ['drinkability', line, HIDE, '3 Bottles (750ml) · Pending (1), In Stock (2)', undefined],
    ['elsewhere' as CollectionScope, line, HIDE, undefined, undefined],
  ] as const)('reads in the scope %s', (scope, bottleData, priceDisplay, bottleInfo, note) => {
    const wrapper = wrapWith(createStore([], priceDisplay));
    const { result } = renderHook(() => useBottleInfo({ bottleData, scope }), { wrapper });
    expect(result.current).toEqual({ bottleInfo, note });
  });

  it.each([
    [pending, 'Accept Delivery', 'bottles/acceptDelivery', {}],
    [line, 'Relocate', 'bottles/relocateBottles', { source: 'cellar' }],
  ])('leads on to the next step', (bottleData, label, route, more) => {
    renderWith(createStore(), <BottleData bottleData={bottleData} scope="cellar" />);
    fireEvent.press(screen.getByText(label));
    expect(openRoute).toHaveBeenLastCalledWith(route, { wineId: '5', bottleIds: '1,2,3', ...more });
  });
});
