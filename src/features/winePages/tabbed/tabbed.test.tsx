/*
 * Tests the tab with the member's cards, and two hooks of the wine page, against a mocked API and
 * a shared store. `openTab` renders the tab, lets the mocked requests finish and returns helpers
 * for leaving the screen and counting requests. Navigation is checked through the mocked
 * `openRoute`, and focus is simulated with a flag that the router mock reads on render. Calling
 * `respond` again in the middle of a test changes what later requests receive.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';

import type { Wine } from '@/api/records/wine';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { renderWith, wrapWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { fetchInsightsSummarizeWineThunk } from '@/store/assistant/assistantThunks';
import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { setPreviousRoute } from '@/store/preferences/preferencesSlice';
import { appStore } from '@/store/testing/appStore';

import { MyWineTab } from './MyWineTab';
import { useBackToInsights } from './useBackToInsights';
import { useHaveBottlesLoaded } from './useHaveBottlesLoaded';

/**
 * The `mock` prefix is required: Jest hoists the factory below above the imports and rejects
 * outside variables without it.
 */
let mockIsFocused = true;
jest.mock('expo-router', () => {
  // Loaded inside the factory because the hoisted call cannot use the imports of this file.
  const { useEffect } = jest.requireActual<typeof import('react')>('react');
  return {
    // Copies the flag during render and lists it as a dependency. Turning it to false therefore
    // runs the cleanup of the effect, and turning it back to true runs the effect again, as losing
    // and regaining focus would.
    useFocusEffect: (effect: () => () => void) => {
      const isFocused = mockIsFocused;
      useEffect(() => (isFocused ? effect() : undefined), [effect, isFocused]);
    },
    useNavigationContainerRef: () => ({ getRootState: () => undefined }),
    useRouter: () => ({}),
  };
});

const wrapper = wrapWith(appStore);

const place = (Quantity: number) => ({ Quantity, Size: '750ml' });
/**
 * Holds just the fields these tests need, hence the cast through `unknown`.
 */
const record = { iWine: 7, Wine: 'Quill', Vintage: 2015, Vintages: [] } as unknown as Wine;
/**
 * Adds up to the 6 in the button label: 2 in the cellar, 1 pending and 3 consumed, where each
 * consumed entry counts as one.
 */
const holdings = { InCellar: [place(2)], Pending: [place(1)], Consumed: [{}, {}, {}] };

type Responses = { dates?: object; valuation?: object; bottles?: object[] };

/**
 * Answers by the last part of the path, without its query. "get /wines/7/dates" finds `dates`, a
 * path ending in "/my/wines" finds `bottles`, and one ending in "/7" finds the record. A path
 * without a body gets a response without a status, which the tests use as a failed request.
 */
const respond = ({ dates, valuation, bottles = [] }: Responses) =>
  mockApi(({ request }) => {
    const body = { dates, valuation, wines: bottles, 7: record }[request.split('/').at(-1)!.split('?')[0]!];
    return body ? { status: 200, body } : {};
  });

/**
 * The second argument overrides fields of the record, for example to give it holdings.
 */
async function openTab(responses: Responses, wine: Partial<Wine> = {}) {
  const requests = respond(responses);
  const view = renderWith(appStore, <MyWineTab wine={{ ...record, ...wine }} />);
  // The clock is faked, so time has to be advanced for the requests to settle. Doing it inside
  // `act` applies the resulting state updates before the test continues.
  await act(() => jest.advanceTimersByTimeAsync(10));
  // The flag is not React state, so changing it takes effect only with the rerender that follows.
  const renderTab = async (isFocused: boolean) => {
    mockIsFocused = isFocused;
    view.rerender(<MyWineTab wine={{ ...record, ...wine }} />);
    await act(() => jest.advanceTimersByTimeAsync(10));
  };
  const leaveAndReturn = async () => {
    await renderTab(false);
    await renderTab(true);
  };
  // Matches the end of the request, so a path with a query string after it is not counted.
  const count = (path: string) => requests.filter(({ request }) => request.endsWith(path)).length;
  return { leaveAndReturn, count };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.useRealTimers());

// The first wine has holdings and leads to the list in its edit flow. The second has none, so the
// same press leads to adding bottles, without a `flow` param.
it.each([
  ['View All 6 Bottles', { MyHoldings: holdings }, 'bottles', { flow: 'edit' }],
  ['Add Bottles', {}, 'bottles/addBottles', {}],
])('offers to "%s"', async (label, wine, route, params) => {
  await openTab({}, wine);
  fireEvent.press(screen.getByText(label));
  expect(openRoute).toHaveBeenCalledWith(route, { wineId: '7', ...params });
});

const window = (Source: string, BeginConsume: number, EndConsume: number) => ({ Source, BeginConsume, EndConsume });

// The four windows cover the ways a period is written: an end of 9999 reads "starting 2020", a
// begin of 0 reads "by 2030", and equal years read "2025". The fourth window is not listed and
// gives "+1 more".
it('shows three drinking windows, and refetches them after they were edited', async () => {
  const MY = window('My Dates', 2020, 9999);
  const DrinkDates = { MY, QV: window('Community Dates', 0, 2030), A: window('A', 2025, 2025), B: MY };
  const { leaveAndReturn, count } = await openTab({ dates: { DrinkDates } });
  for (const text of ['starting 2020', 'by 2030', '2025', '+1 more']) expect(screen.getByText(text)).toBeOnTheScreen();

  // Returning without having opened the editor must not send a second request.
  await leaveAndReturn();
  expect(count('/dates')).toBe(1);
  fireEvent.press(screen.getByTestId('navigate-to-drinking-window-button'));
  const params = { iWine: '7', drinkDates: JSON.stringify(DrinkDates), myDrinkDates: JSON.stringify(MY) };
  expect(openRoute).toHaveBeenCalledWith('wine/drinkingWindowLegacy', params);
  // The next request for the dates now fails, so the last check shows that the windows already
  // loaded stay on screen.
  const requests = respond({});
  await leaveAndReturn();
  expect(requests.map(({ request }) => request)).toContain('get /wines/7/dates');
  expect(screen.getByText('starting 2020')).toBeOnTheScreen();
});

// The dates fail at first while the valuation and the bottles succeed, which leaves one "Try
// Again" to find. The retry then gets an empty object, so the prompt appears instead of a window.
it('retries the drinking windows, and opens no editor before they have loaded', async () => {
  await openTab({ valuation: { valuations: [] } });
  respond({ dates: {} });
  fireEvent.press(screen.getByText('Try Again'));
  await act(() => jest.advanceTimersByTimeAsync(10));
  expect(screen.getByText('Add personal drinking window for this wine.')).toBeOnTheScreen();
  expect(openRoute).not.toHaveBeenCalled();
});

/**
 * `Valuation` is `unknown` so that the cases can also pass null and a number written as a string.
 */
const value = (Valuation: unknown, Size: string) => ({ Valuation, Size, DefaultCurrency: 'EUR' });

// The first case mixes a number, a 0 that is left out and a numeric string. The last has no
// valuation at all, so its request fails. The community text is expected in each case, since it
// does not depend on that request.
it.each([
  ['€120.00 (750ml), €260.50 (1.5L)', { valuations: [value(120, '750ml'), value(0, '375ml'), value('260.5', '1.5L')] }],
  ['Add personal values for this wine.', { valuations: [value(0, '750ml'), value(null, '1.5L')] }],
  ['Unable to load the values of this wine.', undefined],
])('describes the values as "%s"', async (text, valuation) => {
  await openTab({ valuation });
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.getByText('No valuation available')).toBeOnTheScreen();
  expect(screen.queryByText('Auction Value (WMJ)')).toBeNull();
});

// The count goes from 1 after mounting to 2 after "bottles". Neither "wine/details" nor "insights"
// adds a request.
it('fetches the bottles on mount, and again after screens that can change them', async () => {
  await act(async () => void appStore.dispatch(setPreviousRoute('insights')));
  const { count } = await openTab({});
  const comeFrom = async (route: string) => {
    await act(async () => void appStore.dispatch(setPreviousRoute(route)));
    await act(() => jest.advanceTimersByTimeAsync(10));
    return count('/my/wines');
  };
  expect(count('/my/wines')).toBe(1);
  expect(await comeFrom('wine/details')).toBe(1);
  expect(await comeFrom('bottles')).toBe(2);
  expect(await comeFrom('insights')).toBe(2);
});

it('treats the bottles as loaded after the first successful request, even if a later one fails', async () => {
  const { result } = renderHook(() => useHaveBottlesLoaded(8), { wrapper });
  // Keeps the request open until `end` is called. The dispatch comes first because it triggers the
  // request, and only then does the promise assign `end`. Leaving out the status makes the request
  // fail.
  const load = async (status?: number) => {
    let end: (response: MockResponse) => void;
    mockApi(() => new Promise((resolve) => (end = resolve)));
    await act(async () => void appStore.dispatch(fetchMyBottlesByWineThunk(8)));
    await act(async () => end({ status, body: { Results: [] } }));
    return result.current;
  };
  expect(await load()).toBe(false);
  expect(await load(200)).toBe(true);
  expect(await load()).toBe(true);
});

// The action depends on two things in the store, the previous route and the wine of the latest
// insights. It is undefined before any insights exist and also when they are about the same wine.
it('offers the way back to the insights that the member came from, if they are about another wine', async () => {
  mockApi(() => ({ status: 200, body: {} }));
  await act(async () => void appStore.dispatch(setPreviousRoute('insights')));
  const getBackAction = (wineId: number) => renderHook(() => useBackToInsights(wineId), { wrapper }).result.current;
  expect(getBackAction(7)).toBeUndefined();
  // Awaits the thunk inside `act`, so the insights about wine 9 are in the store before the hook
  // is rendered again.
  await act(async () => void (await appStore.dispatch(fetchInsightsSummarizeWineThunk(9))));
  expect(getBackAction(9)).toBeUndefined();

  // Going back opens two routes in a fixed order: the page of wine 9 first, then its insights.
  getBackAction(7)!();
  expect(openRoute.mock.calls).toEqual([
    ['wine/detailsRedesign', { wineId: '9' }],
    ['insights', { iWine: '9', snapPoint: '92%', shouldClearInsights: 'false' }],
  ]);
  // The insights about wine 9 have not been replaced, so this shows that the previous route alone
  // can remove the action.
  await act(async () => void appStore.dispatch(setPreviousRoute('home')));
  expect(getBackAction(7)).toBeUndefined();
});
