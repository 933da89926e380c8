import { mockApi } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import type { AppDispatch } from '@/store/store';
import { startSlices } from '@/store/testing/startSlices';

import { bottlesSlice, selectAllPurchases, selectBottleById } from './bottlesSlice';
import * as actions from './bottleThunks';
import { selectBottles, selectDrinkability } from './cellarSelectors';
import { cellarSlice } from './cellarSlice';
import {
  fetchBottlesOfWineThunk,
  fetchBottlesThunk,
  fetchDrinkabilityThunk,
  refetchBottlesOfWineThunk,
} from './cellarThunks';

const start = () =>
  startSlices({
    bottles: bottlesSlice.reducer,
    mycellar: cellarSlice.reducer,
    preferences: preferencesSlice.reducer,
  });
type Store = ReturnType<typeof start>;
type Act = (dispatch: AppDispatch) => Promise<unknown>;

const { IN_MY_CELLAR, CONSUMED } = BottleState;
const drunk = {
  ...{ iBottle: 1, iWine: 7, Size: '750ml', BottleState: CONSUMED, Bin: 'A2', BottleNote: 'Signed' },
  ...{ ConsumptionNote: 'Too warm', iConsumptionType: 1, ConsumptionType: 'Drank from my cellar', ShortType: 'Drank' },
};
const undrunk = { iBottle: 1, iWine: 7, Size: '750ml', BottleState: IN_MY_CELLAR };
const priced = { Price: 209, Value: 260, Currency: 'USD' };
const purchase = { iPurchase: 3, iWine: 7, Size: '750ml', StoreName: 'Harbour', Bottles: [undrunk] };

const readAfter =
  (...loads: Act[]) =>
  async ({ dispatch, getState }: Store) => {
    for (const load of loads) await load(dispatch);
    return selectBottleById(getState(), 1);
  };
const loadOwn: Act = (dispatch) => dispatch(actions.fetchMyBottlesByWineThunk(7));
const loadPurchases: Act = (dispatch) => dispatch(actions.getWinePurchasesThunk(7));

const emptied = expect.objectContaining({
  BottleState: IN_MY_CELLAR,
  ...{ Bin: undefined, BottleNote: undefined, ConsumptionNote: undefined, ConsumptionType: undefined },
});

const collectTwice = async ({ dispatch, getState }: Store) => {
  await dispatch(fetchBottlesThunk());
  await dispatch(fetchBottlesThunk());
  await dispatch(refetchBottlesOfWineThunk(7));
  const { purchased } = getState().mycellar.fetchStatus;
  return [purchased, selectBottles(getState()).map(({ iBottle, bottleState }) => [iBottle, bottleState])];
};

it.each<[string, unknown[], (store: Store) => unknown, unknown]>([
  [
    'omitted fields of a bottle that was un-drunk elsewhere',
    [{ Results: [drunk] }, { Results: [undrunk] }],
    readAfter(loadOwn, loadOwn),
    emptied,
  ],
  [
    'omitted fields in the remaining bottles of a wine',
    [{ Results: [drunk] }, [{ iInventory: '1' }]],
    readAfter(loadOwn, (dispatch) => dispatch(actions.fetchWineBottlesThunk(7))),
    emptied,
  ],
  [
    'omitted fields of a single bottle',
    [{ Results: [drunk] }, { ...undrunk, ConsumptionType: 0 }],
    readAfter(loadOwn, (dispatch) => dispatch(actions.fetchBottleThunk(1))),
    emptied,
  ],
  [
    'omitted fields in a purchase',
    [{ Results: [drunk] }, { purchases: [purchase] }],
    readAfter(loadOwn, loadPurchases),
    emptied,
  ],
  [
    'the omitted price and value of a bottle that has lost them',
    [{ Results: [{ ...undrunk, ...priced }] }, { Results: [undrunk] }],
    readAfter(loadOwn, loadOwn),
    expect.objectContaining({ Price: undefined, Value: undefined }),
  ],
  [
    'bottles with their cost only, whose price and value stay',
    [
      { Results: [{ ...undrunk, ...priced }] },
      [{ iInventory: 1, BottleCost: 190, BottleCostCurrency: 'EUR' }],
      { wine: { iWine: 7 }, purchases: [{ ...purchase, Bottles: [{ iInventory: 1 }] }] },
      undrunk,
    ],
    readAfter(
      loadOwn,
      (dispatch) => dispatch(actions.fetchWineBottlesThunk(7)),
      loadPurchases,
      (dispatch) => dispatch(actions.fetchBottleThunk(1)),
    ),
    expect.objectContaining(priced),
  ],
  [
    'new bottles whose price and value only the collection contains',
    [[{ iInventory: 1, BottleCost: 190, BottleCostCurrency: 'EUR' }], { Results: [{ ...undrunk, ...priced }] }],
    readAfter(
      (dispatch) => dispatch(actions.fetchWineBottlesThunk(7)),
      (dispatch) => dispatch(fetchBottlesOfWineThunk(7)),
    ),
    expect.objectContaining(priced),
  ],
  [
    'an object instead of a list of bottles',
    [{ Results: [drunk] }, { Results: {} }],
    readAfter(loadOwn, loadOwn),
    expect.objectContaining(drunk),
  ],
  ['null instead of a bottle', [null], readAfter((dispatch) => dispatch(actions.fetchBottleThunk(1))), undefined],
  [
    'malformed purchases, numbers as strings, and purchases that don’t name their wine',
    [
      {
        purchases: [
          null,
          { iPurchase: 2 },
          { iPurchase: '1', PurchaseNote: 2291, PurchaseDate: '0000-00-00', Bottles: [null, { iInventory: '5' }] },
        ],
      },
    ],
    async ({ dispatch, getState }) => {
      await loadPurchases(dispatch);
      return selectAllPurchases(getState());
    },
    [{ iPurchase: 1, iWine: 7, PurchaseNote: '2291', PurchaseQuantity: 1, Bottles: [{ iBottle: 5, iInventory: 5 }] }],
  ],
  [
    'an empty response to a saved purchase',
    [null],
    ({ dispatch }) =>
      dispatch(actions.updatePurchaseThunk({ wineId: 7, purchaseId: 3, payload: {} as never })).unwrap(),
    [],
  ],
  [
    'bottles of the collection with a malformed state',
    [
      { Results: [undrunk, { ...undrunk, iBottle: 2 }] },
      {
        Results: [
          { ...undrunk, BottleState: 'in' },
          { ...undrunk, iBottle: 2 },
        ],
      },
      { Results: [{ ...undrunk, BottleState: null }] },
    ],
    collectTwice,
    [
      'succeeded',
      [
        [1, IN_MY_CELLAR],
        [2, IN_MY_CELLAR],
      ],
    ],
  ],
  [
    'a collection in which all states are malformed',
    [{ Results: [undrunk] }, { Results: [{ ...undrunk, BottleState: 'in' }] }, null],
    collectTwice,
    ['failed', [[1, IN_MY_CELLAR]]],
  ],
  [
    'strings in the drinkability report',
    [{ Results: [null, { iWine: '7', Available: '2.5', Linear: 'soon' }] }],
    async ({ dispatch, getState }) => {
      await dispatch(fetchDrinkabilityThunk());
      return selectDrinkability(getState());
    },
    [{ iWine: 7, Wine: '', Keywords: '', Formula: 0, Available: 2.5 }],
  ],
])('tolerates %s', async (_, responses, act, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const left = [...responses];
  mockApi(() => ({ status: 200, body: left.shift() as object }));
  expect(await act(start())).toEqual(expected);
});
