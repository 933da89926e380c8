import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { respondManually, mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import type { UpdatePurchasePayload } from '@/api/records/bottlePayloads';
import type { NotePayload, WineReview } from '@/api/records/note';
import { wrapWith } from '@/design-system/testing/renderWith';
import { advanceTimers, flushTimers } from '@/design-system/testing/timers';
import { isOffline, watchConnection } from '@/platform/network';
import { sentRecords } from '@/platform/reports/sentRecords';
import { selectPurchaseById } from '@/store/collection/bottlesSlice';
import {
  getWinePurchasesThunk,
  relocateBottlesThunk,
  undrinkBottlesThunk,
  updatePurchaseThunk,
} from '@/store/collection/bottleThunks';
import { fetchBottlesThunk, refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import { fetchStoresThunk } from '@/store/collection/dropdownSlice';
import { fetchMyFriendsThunk } from '@/store/members/connectionThunks';
import { fetchMyProfileThunk, updateBetaFeaturesThunk } from '@/store/members/profileThunks';
import { addCommentThunk } from '@/store/notes/commentThunks';
import { addReviewThunk } from '@/store/notes/noteThunks';
import { setDisableRefreshOnForeground } from '@/store/preferences/preferencesSlice';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';
import { loginThunk, logoutThunk, refreshAuthTokenThunk } from '@/store/session/sessionThunks';
import { startStore } from '@/store/startStore';
import { store } from '@/store/store';
import { savePrivateNoteThunk } from '@/store/wines/savePrivateNoteThunk';
import { fetchMyNotesThunk, removeWineLikeThunk } from '@/store/wines/wineThunks';

import { useForegroundRefresh } from './useForegroundRefresh';
import { useRetryFailedLists } from './useRetryFailedLists';
import { usePreloader } from './usePreloader';
import { useUnclearChanges } from './useUnclearChanges';

jest.mock('./useConfigureAxios', () => ({ useConfigureAxios: () => {} }));
jest.mock('@/platform/storage/nativeStorage', () => ({
  nativeStorage: { get: async () => null, remove: async () => {} },
}));

const wrapper = wrapWith(store);

const PROFILE = 'get /my/profile';
const hour = 3_600_000;

let profileResponse: MockResponse | Promise<MockResponse>;
let tokenResponse: MockResponse;
let sent: SentRequest[];

const session = (validFor: number) => ({
  status: 200,
  body: { access_token: 'access', refresh_token: 'refresh', expires_at: Date.now() + validFor },
});
const signIn = (validFor = hour) => {
  tokenResponse = session(validFor);
  return act(() => store.dispatch(loginThunk({ username: 'ann', password: 'secret' })));
};

const requests = () => sent.map(({ request }) => request);
const countProfiles = () => requests().filter((request) => request === PROFILE).length;
const getLists = () => requests().filter((request) => request !== PROFILE && request !== 'post /auth/token');

jest.useFakeTimers();

beforeAll(async () => {
  startStore();
  await flushTimers();
});

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await store.dispatch(logoutThunk());
  profileResponse = { status: 200, body: { iUser: 7 } };
  sent = mockApi(({ request }) => {
    if (request === 'post /auth/token') return tokenResponse;
    return request === PROFILE ? profileResponse : { status: 200, body: [] };
  });
});

describe('the preload', () => {
  it('loads the lists once per session, after the profile', async () => {
    const { unmount } = renderHook(usePreloader, { wrapper });
    await signIn();
    await flushTimers();
    const lists = getLists();
    expect(requests().indexOf(PROFILE)).toBeLessThan(requests().indexOf(lists[0]!));

    await act(() => store.dispatch(refreshAuthTokenThunk()));
    await flushTimers();
    expect(getLists()).toEqual(lists);

    await act(() => store.dispatch(logoutThunk()));
    await signIn();
    await flushTimers();
    expect(getLists()).toEqual([...lists, ...lists]);
    unmount();
  });

  it.each([
    ['the session is renewed', () => store.dispatch(refreshAuthTokenThunk())],
    ['the connection is back', async () => jest.mocked(watchConnection).mock.lastCall![0](true)],
  ])('retries a failed profile request as soon as %s', async (_, recover) => {
    const { unmount } = renderHook(usePreloader, { wrapper });
    profileResponse = { status: 500 };
    await signIn();
    await flushTimers();
    expect(getLists()).toEqual([]);
    expect(sentRecords).toContainEqual(expect.objectContaining({ to: 'crashReports', operation: 'report' }));

    profileResponse = { status: 200, body: { iUser: 7 } };
    await act(async () => void (await recover()));
    await flushTimers();
    expect(getLists()).not.toEqual([]);
    unmount();
  });

  it('loads no lists for a member who signs out before the profile has loaded', async () => {
    const { unmount } = renderHook(usePreloader, { wrapper });
    let respond = (_: MockResponse) => {};
    profileResponse = new Promise((resolve) => (respond = resolve));
    await signIn();
    await act(() => store.dispatch(logoutThunk()));
    respond({ status: 200, body: { iUser: 7 } });
    await flushTimers();
    expect(countProfiles()).toBe(1);
    expect(getLists()).toEqual([]);
    unmount();
  });
});

describe('the return to the app', () => {
  let changeTo: (state: AppStateStatus) => void;
  beforeEach(() => {
    AppState.currentState = 'active';
    jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
      changeTo = listener as typeof changeTo;
      return { remove: () => {} };
    });
  });
  afterEach(() => void store.dispatch(setDisableRefreshOnForeground(false)));

  it.each([
    ['refreshes the profile and the label searches', async () => {}, 1],
    ['refreshes nothing when nobody is signed in', () => store.dispatch(logoutThunk()), 0],
    ['refreshes nothing while the refresh is disabled', () => store.dispatch(setDisableRefreshOnForeground(true)), 0],
  ])('%s', async (_, prepare, profiles) => {
    await signIn();
    await prepare();
    const { unmount } = renderHook(useForegroundRefresh);
    for (const state of ['inactive', 'background', 'active', 'active'] as const) changeTo(state);
    await flushTimers();
    expect(countProfiles()).toBe(profiles);
    expect(requests().filter((request) => request.includes('labelsearches'))).toHaveLength(profiles);
    unmount();
  });

  it('skips the refresh after a system dialog and the picker that follows, but not after the next return', async () => {
    await signIn();
    const { unmount } = renderHook(useForegroundRefresh);
    const resolvers: (() => void)[] = [];
    const open = () => withoutForegroundRefresh(() => new Promise<void>((resolve) => resolvers.push(resolve)));

    const question = open();
    changeTo('background');
    resolvers[0]!();
    await question;
    // Opens before the app is notified of the return from the dialog.
    const picker = open();
    changeTo('active');
    changeTo('background');
    resolvers[1]!();
    await picker;
    changeTo('active');
    // Ends before the timer that would also enable the refresh.
    await advanceTimers(100);
    expect(countProfiles()).toBe(0);

    for (const state of ['background', 'active'] as const) changeTo(state);
    await flushTimers();
    expect(countProfiles()).toBe(1);
    unmount();
  });

  it("refreshes on the next return if a dialog didn't send the app to the background", async () => {
    await signIn();
    const { unmount } = renderHook(useForegroundRefresh);
    await withoutForegroundRefresh(async () => {});
    await flushTimers();
    for (const state of ['background', 'active'] as const) changeTo(state);
    await flushTimers();
    expect(countProfiles()).toBe(1);
    unmount();
  });

  it('loads the lists once after a failed start', async () => {
    profileResponse = { status: 500 };
    const preloader = renderHook(usePreloader, { wrapper });
    await signIn();
    await flushTimers();
    const { unmount } = renderHook(useForegroundRefresh);
    profileResponse = { status: 200, body: { iUser: 7 } };
    for (const state of ['background', 'active'] as const) changeTo(state);
    await flushTimers();
    const lists = getLists();
    expect(lists).not.toEqual([]);
    expect(lists).toEqual([...new Set(lists)]);
    unmount();
    preloader.unmount();
  });

  it('refreshes even if the session has expired in the background', async () => {
    await signIn(60_000);
    renderHook(useForegroundRefresh);
    changeTo('background');
    const later = Date.now() + hour;
    jest.spyOn(Date, 'now').mockReturnValue(later);
    changeTo('active');
    jest.mocked(Date.now).mockRestore();
    await flushTimers();
    expect(countProfiles()).toBe(1);
  });
});

describe('a change of bottles', () => {
  const RELOCATION = 'post /bottles/relocate';
  const changedBottles = { error: 'bad_request', error_data: { 0: { param: 'inventory', msg: 'Changed.' } } };
  const countLoads = () => requests().filter((request) => request === 'post /my/wines').length;

  it.each([
    ['without a response refetches them', {}, 1],
    ['that fails with a server error refetches them', { status: 500 }, 1],
    ['that is rejected because the bottles have changed refetches them', { status: 400, body: changedBottles }, 1],
    ['that is rejected for another reason refetches nothing', { status: 400 }, 0],
    ['that fails without reception refetches nothing', 'offline', 0],
  ])('%s', async (_, response, loads) => {
    await signIn();
    jest.mocked(isOffline).mockResolvedValue(response === 'offline');
    const { unmount } = renderHook(useUnclearChanges);
    sent = mockApi(({ request }) => (request === RELOCATION && response !== 'offline' ? response : {}));
    for (const iBottle of [1, 2]) {
      void store.dispatch(relocateBottlesThunk({ inventory: [iBottle], location: 'Cellar' }));
    }
    await flushTimers();
    expect(countLoads()).toBe(loads);
    jest.mocked(isOffline).mockResolvedValue(false);
    unmount();
  });

  it('that is rejected because the bottles have changed repeats a load that began before', async () => {
    await signIn();
    const { unmount } = renderHook(useUnclearChanges);
    const respond = respondManually();
    const load = store.dispatch(fetchBottlesThunk());
    const change = store.dispatch(relocateBottlesThunk({ inventory: [1], location: 'Cellar' }));
    await respond(1, { status: 400, body: changedBottles });
    await change;
    await respond(0, { body: { Results: [{ iBottle: 1, iWine: 5, BottleState: 1 }] } });
    await respond(2, { body: { Results: [] } });
    await load;
    expect(store.getState().mycellar.bottles.ids).toEqual([]);
    unmount();
  });

  it('without a response refetches the wines of all that failed once the connection is back', async () => {
    await signIn();
    const { unmount } = renderHook(useUnclearChanges);
    const setConnection = jest.mocked(watchConnection).mock.lastCall![0];
    mockApi(() => ({}));
    for (const wineId of [5, 6]) void store.dispatch(undrinkBottlesThunk({ wineId, bottleIds: [wineId] }));
    await flushTimers();
    sent = mockApi(() => ({ status: 200, body: { iWine: 5, Results: [] } }));
    setConnection(false);
    // Several events can announce the same connection.
    setConnection(true);
    setConnection(true);
    await flushTimers();
    expect(requests().sort()).toEqual(['get /wines/5', 'get /wines/6', 'post /my/wines', 'post /my/wines']);
    unmount();
  });

  it('without a response refetches the purchases that the store has', async () => {
    await signIn();
    const { unmount } = renderHook(useUnclearChanges);
    const respondWith = (BottleCost: number) =>
      mockApi(() => ({
        status: 200,
        body: { iWine: 5, Results: [], purchases: [{ iPurchase: 3, BottleCost, Bottles: [{ iInventory: 1 }] }] },
      }));
    respondWith(85);
    await store.dispatch(getWinePurchasesThunk(5));
    mockApi(() => ({}));
    await store.dispatch(updatePurchaseThunk({ wineId: 5, purchaseId: 3, payload: {} as UpdatePurchasePayload }));
    respondWith(77);
    await flushTimers();
    expect(selectPurchaseById(store.getState(), 3)).toMatchObject({ BottleCost: 77 });
    unmount();
  });

  it('loads the collection and the wine if the refetch of its bottles has no response', async () => {
    await signIn();
    const { unmount } = renderHook(useUnclearChanges);
    let Results = [{ iBottle: 1, iWine: 5, BottleState: 1, Location: 'Cellar' }];
    sent = mockApi(({ body }) => (String(body).includes('iWine') ? {} : { status: 200, body: { Results } }));
    await store.dispatch(fetchBottlesThunk());
    Results = [{ ...Results[0]!, Location: 'Rack' }];
    await store.dispatch(refetchBottlesOfWineThunk(5));
    await flushTimers();
    expect(store.getState().mycellar.bottles.entities[1]).toMatchObject({ location: 'Rack' });
    expect(requests()).toContain('get /wines/5');
    unmount();
  });
});

it.each([
  [
    'the device reports that the connection is back',
    // The request watches it, too.
    () => jest.mocked(watchConnection).mock.calls.forEach(([report]) => report(true)),
  ],
  ['the collection loads', () => store.dispatch(fetchBottlesThunk())],
  ['the profile loads', () => store.dispatch(fetchMyProfileThunk())],
])('shows a review whose response was lost on its wine’s page once %s', async (_, recover) => {
  await signIn();
  const { unmount } = renderHook(useUnclearChanges);
  mockApi(() => ({}));
  await store.dispatch(fetchMyNotesThunk({ iWine: 5 }));
  await store.dispatch(addReviewThunk({ wineId: 5, payload: { rating: 90 } as NotePayload }));
  mockApi(({ request }) => ({
    status: 200,
    body: request.endsWith('/notes') ? [{ iNote: 9 }] : { iUser: 7, iWine: 5, Results: [] },
  }));
  void recover();
  await flushTimers();
  expect(store.getState().wines.myNotes.ids).toEqual([9]);
  unmount();
});

it.each([
  ['again after lost responses until it has loaded, but not while offline', {}, [1, 3, 3, 4, 4]],
  ['only once if the service rejects it', { status: 400 }, [1, 1, 1, 1, 1]],
])('fetches a list %s', async (_, lost, expected) => {
  await signIn();
  const { unmount } = renderHook(useRetryFailedLists);
  let response: MockResponse = lost;
  sent = mockApi(() => response);
  const countAfter = async (time: number) => {
    await advanceTimers(time);
    return requests().filter((request) => request === 'get /bottles/stores').length;
  };
  const setConnection = jest.mocked(watchConnection).mock.lastCall![0];
  void store.dispatch(fetchStoresThunk());
  const counts = [await countAfter(100), await countAfter(20_000)];
  setConnection(false);
  counts.push(await countAfter(hour));
  response = { status: 200, body: [] };
  setConnection(true);
  counts.push(await countAfter(100), await countAfter(hour));
  expect(counts).toEqual(expected);
  unmount();
});

it('retries a list after the shortest wait, however often other callers have failed to fetch it', async () => {
  await signIn();
  const { unmount } = renderHook(useRetryFailedLists);
  sent = mockApi(() => ({}));
  for (let count = 0; count < 4; count++) {
    void store.dispatch(fetchMyFriendsThunk());
    await advanceTimers(100);
  }
  await advanceTimers(6000);
  expect(requests()).toHaveLength(5);
  unmount();
});

it.each([
  ['retries the profile request while the screens show stored bottles', [{ iBottle: 1, iWine: 5, BottleState: 1 }], 2],
  ['does not retry the profile request while the screens show the failure', [], 1],
])('%s', async (_, Results, expected) => {
  await signIn();
  mockApi(() => ({ status: 200, body: { Results } }));
  await store.dispatch(fetchBottlesThunk());
  const { unmount } = renderHook(useRetryFailedLists);
  sent = mockApi(() => ({}));
  void store.dispatch(fetchMyProfileThunk());
  await advanceTimers(6000);
  expect(countProfiles()).toBe(expected);
  unmount();
});

it.each([
  [
    'a review also refetches the rows of its bottles',
    () => store.dispatch(addReviewThunk({ wineId: 5, payload: {} as NotePayload })),
    2,
  ],
  [
    'a comment',
    () => store.dispatch(addCommentThunk({ wineId: 5, note: { iNote: 9 } as WineReview, comment: 'Ripe' })),
    1,
  ],
  ['a private note', () => store.dispatch(savePrivateNoteThunk({ wineId: 5, text: 'For the wedding' })), 1],
  ['a like', () => store.dispatch(removeWineLikeThunk(5)), 1],
])('refetches the wine after a lost response: %s', async (_, change, bottleLoads) => {
  await signIn();
  const { unmount } = renderHook(useUnclearChanges);
  const loaded = { status: 200, body: { iUser: 7, iWine: 5, Results: [{ iBottle: 1, iWine: 5, BottleState: 1 }] } };
  sent = mockApi(({ request }) => (/^get|my\/wines$/.test(request) ? loaded : {}));
  await store.dispatch(fetchBottlesThunk());
  sent.length = 0;
  await change();
  await flushTimers();
  expect(requests()).toContain('get /wines/5');
  expect(requests().filter((request) => request === 'post /my/wines')).toHaveLength(bottleLoads);
  unmount();
});

it('refetches the profile when settings may have been saved despite a lost response', async () => {
  await signIn();
  const { unmount } = renderHook(useUnclearChanges);
  for (const response of [{ status: 400 }, {}]) {
    sent = mockApi(({ request }) => (request.startsWith('put') ? response : profileResponse));
    await store.dispatch(updateBetaFeaturesThunk({ id: 1, isEnabled: true }));
    await flushTimers();
    expect(countProfiles()).toBe('status' in response ? 0 : 1);
  }
  unmount();
});

it('refetches nothing when a change fails after its member has signed out', async () => {
  await signIn();
  const { unmount } = renderHook(useUnclearChanges);
  const respond = respondManually();
  void store.dispatch(updateBetaFeaturesThunk({ id: 1, isEnabled: true }));
  await flushTimers();
  await act(() => store.dispatch(logoutThunk()));
  sent = mockApi(() => ({}));
  await respond(0, { status: 500 });
  await flushTimers();
  expect(requests()).toEqual([]);
  unmount();
});
