import type { Action } from '@reduxjs/toolkit';
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';

import type { WineReview } from '@/api/records/note';
import type { Wine, WineValuations } from '@/api/records/wine';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { renderWith, wrapWith } from '@/design-system/testing/renderWith';
import { Text } from '@/design-system/text/Text';
import { openRoute } from '@/navigation/testing/openRoute';
import { fetchBottleThunk } from '@/store/collection/bottleThunks';
import { selectShouldShowFABAnimation, setPreviousRoute } from '@/store/preferences/preferencesSlice';
import { appStore } from '@/store/testing/appStore';
import { fetchMyNotesThunk } from '@/store/wines/wineThunks';

import { useCalculatePrices } from './banner/useCalculatePrices';
import { useWineDrinkDateDisplay } from './banner/useWineDrinkDateDisplay';
import { InsightsFloatingActionButton } from './InsightsFloatingActionButton';
import { getScrollDirection } from './scrollSteps';
import { countExpectedLines, useCardPlaceholders } from './useCardPlaceholders';
import { getTitleProgress } from './useTitleInHeader';
import { useTryCatch } from './useTryCatch';
import { useValuationsOfWine } from './useValuationsOfWine';

jest.mock('../reviews/useNotes', () => ({ useLoadNotes: () => {} }));

const wrapper = wrapWith(appStore);

const amounts = (amount: number, Size = '750ml') =>
  [{ Size: '1.5L', Amount: 999, Currency: 'EUR' }].concat({ Size, Amount: amount, Currency: 'EUR' });
const valued = (Valuation: number | null, Size = '750ml') => ({ valuations: [{ Size, Valuation }] }) as WineValuations;

it.each([
  ['the price paid, if only prices are shown', 87, 'Your Price', true, amounts(87), valued(120)],
  ["the member's own value, if no price is known", 120, 'Your Value', true, amounts(87, '375ml'), valued(120)],
  ["the member's own value", 120, 'Your Value', false, amounts(87), valued(120)],
  ["the average, if the member's own value is 0", 36, 'Average Value', false, amounts(87), valued(0)],
  ["the average, if the member's own value is for another size", 36, 'Average Value', false, [], valued(260, '1.5L')],
  ['the average, before the values have loaded', 36, 'Average Value', true, [], null],
])('shows %s', (_, amount, secondary, showsPriceOnly, MyPrice, valuations) => {
  const Value = { MyPrice, Community: amounts(36), Auction: [] };
  const { result } = renderHook(() => useCalculatePrices({ Value }, valuations, showsPriceOnly), { wrapper });
  expect(result.current).toMatchObject({ pricePrimary: { Amount: amount, Size: '750ml' }, priceSecondary: secondary });
});

it('treats a value without a size as one of the default size, like the values card', () => {
  const Value = { MyPrice: [], Community: [{ Amount: 44 }], Auction: [] };
  const { result } = renderHook(() => useCalculatePrices({ Value }, null, false), { wrapper });
  expect(result.current.pricePrimary).toMatchObject({ Amount: 44 });
});

it.each([
  ['2024-2040', { BeginConsume: 2024, EndConsume: 2040 }],
  ['starting 2026', { BeginConsume: 2026, EndConsume: 9999 }],
  ['2018-2028', { BeginConsume: 9999, EndConsume: 9999 }],
  ['2018-2028', {}],
])('shows the drinking window %s', (text, own) => {
  const community = { BeginConsume: 2018, EndConsume: 2028 };
  const { result } = renderHook(() => useWineDrinkDateDisplay(community, own), { wrapper });
  expect(result.current.drinkingWindowPrimary).toBe(text);
});

it.each([
  [0, 6, 'down'],
  [0, 5, undefined],
  [20, 12, 'up'],
  [-20, -3, 'up'],
  [10, -30, 'up'],
])('returns the direction of a scroll from %d to %d', (from, to, step) =>
  expect(getScrollDirection(from, to)).toBe(step),
);

it.each([
  [101, 0, 0],
  [112, 0, 0.5],
  [300, 0, 1],
  [300, undefined, 0],
  [140, 200, 0],
])(
  "scrolled to %d, with the wine's name at %d, shows the title in the header with progress %d",
  (offset, namePosition, progress) => expect(getTitleProgress(offset, namePosition)).toBe(progress),
);

it("estimates the number of lines in the cards from the wine's record", () => {
  const place = { Quantity: 1, Size: '750ml' };
  const holdings = { InCellar: [place, place, { ...place, Size: '1.5L' }], Pending: [place], Consumed: [] };
  const wine = { MyHoldings: holdings, ScoreSummary: { PNotes: 7 } } as unknown as Wine;
  expect(countExpectedLines(wine)).toEqual({ bottles: 3, activities: 3 });
  expect(countExpectedLines({} as Wine)).toEqual({ bottles: undefined, activities: undefined });
});

it("shows the bottle card only once the store has all bottles of the wine's record", async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const rows = [1, 2, 3].map((iBottle) => ({ iBottle, iWine: 7, iPurchase: 1, BottleState: 1, Size: '750ml' }));
  const drunk = { iBottle: 1, iWine: 7, BottleState: 0, Size: '750ml' } as const;
  appStore.dispatch(fetchBottleThunk.fulfilled(drunk, '', 1));
  const wine = { iWine: 7, MyHoldings: { InCellar: [{ Quantity: 2 }], Consumed: [{}] } } as Wine;
  const BottlesOfPage = () => useCardPlaceholders(7, wine, true).withBottlesPlaceholder(<Text>Counted</Text>);
  const responses = [{ status: 500 }, { status: 200, body: { Results: rows, Summary: {} } }];
  mockApi(() => responses.shift()!);
  renderWith(appStore, <BottlesOfPage />);
  expect(screen.queryByText('Counted')).toBeNull();
  const retry = await screen.findByText('Try Again');
  expect(screen.queryByText('Counted')).toBeNull();
  fireEvent.press(retry);
  expect(await screen.findByText('Counted')).toBeOnTheScreen();
});

it('keeps the activity visible while loaded notes are refetched', async () => {
  mockApi(() => ({ status: 200, body: { Results: [], Summary: {} } }));
  const wine = { iWine: 8, ScoreSummary: { PNotes: 1 } } as Wine;
  const ActivityOfPage = () => useCardPlaceholders(8, wine, true).withActivityPlaceholder(<Text>Reviewed</Text>);
  renderWith(appStore, <ActivityOfPage />);
  const { pending, fulfilled } = fetchMyNotesThunk;
  const dispatch = (action: Action) => act(async () => void appStore.dispatch(action));
  await dispatch(pending('1', { iWine: 8 }));
  expect(screen.queryByText('Reviewed')).toBeNull();
  await dispatch(fulfilled({ iWine: 8, data: [{ iNote: 1 } as WineReview] }, '1', { iWine: 8 }));
  await dispatch(pending('2', { iWine: 8 }));
  expect(screen.getByText('Reviewed')).toBeOnTheScreen();
});

it('runs one call at a time, and returns its result', async () => {
  const outcomes: ((value: string) => void)[] = [];
  const call = jest.fn(() => new Promise<string>((resolve) => void outcomes.push(resolve)));
  const options = { onMutation: (show: (data: string) => void) => show('likely'), onSuccess: jest.fn() };
  const { result } = renderHook(() => useTryCatch(call, options));
  expect(result.current).toMatchObject({ data: 'likely', loading: true });
  await act(() => result.current.refetch());
  expect(call).toHaveBeenCalledTimes(1);
  await act(() => outcomes[0]!('first'));
  expect(result.current).toMatchObject({ data: 'first', error: null, loading: false });
  expect(options.onSuccess).toHaveBeenCalledWith('first');

  call.mockRejectedValueOnce('no');
  await act(() => result.current.refetch());
  expect(result.current).toMatchObject({ data: null, error: new Error('no'), loading: false });
});

describe("the wine's values", () => {
  const wine = { iWine: 7 } as Wine;

  it('are refetched after a change, even if a request was in flight', async () => {
    const resolvers: ((response: MockResponse) => void)[] = [];
    mockApi(() => new Promise((resolve) => void resolvers.push(resolve)));
    const { result } = renderHook(() => useValuationsOfWine(wine), { wrapper });
    const respond = (body?: object) => act(async () => resolvers.at(-1)!({ status: body ? 200 : 500, body }));

    await act(async () => void appStore.dispatch(setPreviousRoute('editYourValueSheet')));
    expect(resolvers).toHaveLength(1);
    await respond(valued(100));
    expect(resolvers).toHaveLength(2);
    await respond(valued(120));
    expect(result.current).toMatchObject({ valuations: valued(120), valuationsLoading: false });

    await act(async () => result.current.refetchValuations());
    jest.spyOn(console, 'warn').mockImplementation();
    await respond();
    expect(result.current).toMatchObject({ valuations: valued(120), valuationsError: expect.any(Error) as Error });
    expect(resolvers).toHaveLength(3);
  });
});

it('shows the introduction of the insights button until it has been pressed once', async () => {
  jest.useFakeTimers();
  const requests = mockApi(() => ({ status: 200 }));
  renderWith(appStore, <InsightsFloatingActionButton isContentFullyLoaded iWine={7} />);
  const label = screen.getByText('Will I like this?', { includeHiddenElements: true });
  fireEvent(label, 'layout', { nativeEvent: { layout: { width: 90 } } });
  const press = () => act(async () => fireEvent.press(screen.getByLabelText('wine insights')));
  await press();
  expect(openRoute).toHaveBeenLastCalledWith('insights', { iWine: '7', shouldClearInsights: 'true' });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(selectShouldShowFABAnimation(appStore.getState())).toBe(false);
  expect(screen.queryByText('Will I like this?', { includeHiddenElements: true })).toBeNull();
  await press();
  expect(openRoute).toHaveBeenCalledTimes(2);
  expect(requests).toHaveLength(1);
  expect(requests[0]).toMatchObject({
    request: 'put /settings/display',
    body: '{"showFABAnimation":0,"currencySwitch":0}',
  });
  jest.useRealTimers();
});
