import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { respondManually, answerRequests, type Answer, type SentRequest } from '@/api/testing/answerRequests';
import type { NotePayload } from '@/api/records/note';
import { wrapWith } from '@/design-system/testing/renderWith';
import { watchConnection } from '@/platform/network';
import { sentRecords } from '@/platform/reports/sentRecords';
import { relocateBottlesThunk, undrinkBottlesThunk } from '@/store/collection/bottleThunks';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { fetchStoresThunk } from '@/store/collection/dropdownSlice';
import { fetchMyProfileThunk, updateBetaFeaturesThunk } from '@/store/members/profileThunks';
import { addReviewThunk } from '@/store/notes/noteThunks';
import { setDisableRefreshOnForeground } from '@/store/preferences/preferencesSlice';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';
import { loginThunk, logoutThunk, refreshAuthTokenThunk } from '@/store/session/sessionThunks';
import { startStore } from '@/store/startStore';
import { store } from '@/store/store';
import { fetchMyNotesThunk } from '@/store/wines/wineThunks';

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

let profileAnswer: Answer | Promise<Answer>;
let tokenResponse: Answer;
let sent: SentRequest[];

const session = (validFor: number) => ({
  status: 200,
  body: { access_token: 'access', refresh_token: 'refresh', expires_at: Date.now() + validFor },
});
const signIn = (validFor = hour) => {
  tokenResponse = session(validFor);
  return act(() => store.dispatch(loginThunk({ username: 'ann', password: 'secret' })));
};
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

const requests = () => sent.map(({ request }) => request);
const countProfiles = () => requests().filter((request) => request === PROFILE).length;
const getLists = () => requests().filter((request) => request !== PROFILE && request !== 'post /auth/token');

beforeAll(async () => {
  startStore();
  await settle();
});

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await store.dispatch(logoutThunk());
  profileAnswer = { status: 200, body: { iUser: 7 } };
  sent = answerRequests(({ request }) => {
    if (request === 'post /auth/token') return tokenResponse;
    return request === PROFILE ? profileAnswer : { status: 200, body: [] };
  });
});

describe('the preload', () => {
  it('loads the lists once per session, after the profile', async () => {
    const { unmount } = renderHook(usePreloader, { wrapper });
    await signIn();
    await settle();
    const lists = getLists();
    expect(requests().indexOf(PROFILE)).toBeLessThan(requests().indexOf(lists[0]!));

    await act(() => store.dispatch(refreshAuthTokenThunk()));
    await settle();
    expect(getLists()).toEqual(lists);

    await act(() => store.dispatch(logoutThunk()));
    await signIn();
    await settle();
    expect(getLists()).toEqual([...lists, ...lists]);
    unmount();
  });

  it.each([
    ['the session is renewed', () => store.dispatch(refreshAuthTokenThunk())],
    ['the connection is back', async () => jest.mocked(watchConnection).mock.lastCall![0](true)],
  ])('retries a failed profile request as soon as %s', async (_, recover) => {
    const { unmount } = renderHook(usePreloader, { wrapper });
    profileAnswer = { status: 500 };
    await signIn();
    await settle();
    expect(getLists()).toEqual([]);
    expect(sentRecords).toContainEqual(expect.objectContaining({ to: 'crashReports', operation: 'report' }));

    profileAnswer = { status: 200, body: { iUser: 7 } };
    await act(async () => void (await recover()));
    await settle();
    expect(getLists()).not.toEqual([]);
    unmount();
  });

  it('loads no lists for a member who signs out before the profile has loaded', async () => {
    const { unmount } = renderHook(usePreloader, { wrapper });
    let answer = (_: Answer) => {};
    profileAnswer = new Promise((resolve) => (answer = resolve));
    await signIn();
    await act(() => store.dispatch(logoutThunk()));
    answer({ status: 200, body: { iUser: 7 } });
    await settle();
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
    await settle();
    expect(countProfiles()).toBe(profiles);
    expect(requests().filter((request) => request.includes('labelsearches'))).toHaveLength(profiles);
    unmount();
  });

  it('skips the refresh after a system dialog and the picker that follows, but not after the next return', async () => {
    await signIn();
    const { unmount } = renderHook(useForegroundRefresh);
    const answers: (() => void)[] = [];
    const open = () => withoutForegroundRefresh(() => new Promise<void>((resolve) => answers.push(resolve)));

    const question = open();
    changeTo('background');
    answers[0]!();
    await question;
    // Opens before the app is notified of the return from the dialog.
    const picker = open();
    changeTo('active');
    changeTo('background');
    answers[1]!();
    await picker;
    changeTo('active');
    await settle();
    expect(countProfiles()).toBe(0);

    for (const state of ['background', 'active'] as const) changeTo(state);
    await settle();
    expect(countProfiles()).toBe(1);
    unmount();
  });

  it("refreshes on the next return if a dialog didn't send the app to the background", async () => {
    await signIn();
    const { unmount } = renderHook(useForegroundRefresh);
    await withoutForegroundRefresh(async () => {});
    await act(() => new Promise((resolve) => setTimeout(resolve, 1100)));
    for (const state of ['background', 'active'] as const) changeTo(state);
    await settle();
    expect(countProfiles()).toBe(1);
    unmount();
  });

  it('loads the lists once after a failed start', async () => {
    profileAnswer = { status: 500 };
    const preloader = renderHook(usePreloader, { wrapper });
    await signIn();
    await settle();
    const { unmount } = renderHook(useForegroundRefresh);
    profileAnswer = { status: 200, body: { iUser: 7 } };
    for (const state of ['background', 'active'] as const) changeTo(state);
    await settle();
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
    await settle();
    expect(countProfiles()).toBe(1);
  });
});

describe('a change of bottles', () => {
  const RELOCATION = 'post /bottles/relocate';
  const changedBottles = { error: 'bad_request', error_data: { 0: { param: 'inventory', msg: 'Changed.' } } };
  const countLoads = () => requests().filter((request) => request === 'post /my/wines').length;

  it.each([
    ['without a response refetches them', {}, 1],
    ['that fails with a server error refetches them', { status: 503 }, 1],
    ['that is refused because the bottles have changed refetches them', { status: 400, body: changedBottles }, 1],
    ['that is refused for another reason refetches nothing', { status: 400 }, 0],
  ])('%s', async (_, answer, loads) => {
    await signIn();
    const { unmount } = renderHook(useUnclearChanges);
    sent = answerRequests(({ request }) => (request === RELOCATION ? answer : {}));
    for (const iBottle of [1, 2]) {
      void store.dispatch(relocateBottlesThunk({ inventory: [iBottle], location: 'Cellar' }));
    }
    await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
    expect(countLoads()).toBe(loads);
    unmount();
  });

  it('without a response refetches their wine once the connection is back', async () => {
    await signIn();
    const { unmount } = renderHook(useUnclearChanges);
    const tellConnection = jest.mocked(watchConnection).mock.lastCall![0];
    answerRequests(() => ({}));
    void store.dispatch(undrinkBottlesThunk({ wineId: 5, bottleIds: [1] }));
    await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
    sent = answerRequests(() => ({ status: 200, body: { iWine: 5, Results: [] } }));
    for (const isConnected of [false, true, true]) {
      tellConnection(isConnected);
      await settle();
    }
    expect(requests().sort()).toEqual(['get /wines/5', 'post /my/wines']);
    unmount();
  });
});

it.each([
  ['the device reports that the connection is back', () => jest.mocked(watchConnection).mock.lastCall![0](true)],
  ['the collection loads', () => store.dispatch(fetchBottlesThunk())],
  ['the profile loads', () => store.dispatch(fetchMyProfileThunk())],
])('shows a review whose response was lost on its wine’s page once %s', async (_, recover) => {
  await signIn();
  const { unmount } = renderHook(useUnclearChanges);
  answerRequests(() => ({}));
  await store.dispatch(fetchMyNotesThunk({ iWine: 5 }));
  await store.dispatch(addReviewThunk({ wineId: 5, payload: { rating: 90 } as NotePayload }));
  answerRequests(({ request }) => ({
    status: 200,
    body: request.endsWith('/notes') ? [{ iNote: 9 }] : { iUser: 7, iWine: 5, Results: [] },
  }));
  void recover();
  await settle();
  expect(store.getState().wines.myNotes.ids).toEqual([9]);
  unmount();
});

it.each([
  ['again after lost responses until it has loaded, but not while offline', {}, [1, 3, 3, 4, 4]],
  ['only once if the service refuses it', { status: 400 }, [1, 1, 1, 1, 1]],
])('fetches a list %s', async (_, lost, expected) => {
  await signIn();
  const { unmount } = renderHook(useRetryFailedLists);
  jest.useFakeTimers();
  let answer: Answer = lost;
  sent = answerRequests(() => answer);
  const countAfter = async (time: number) => {
    await act(() => jest.advanceTimersByTimeAsync(time));
    return requests().filter((request) => request === 'get /bottles/stores').length;
  };
  const tellConnection = jest.mocked(watchConnection).mock.lastCall![0];
  void store.dispatch(fetchStoresThunk());
  const counts = [await countAfter(100), await countAfter(20_000)];
  tellConnection(false);
  counts.push(await countAfter(hour));
  answer = { status: 200, body: [] };
  tellConnection(true);
  counts.push(await countAfter(100), await countAfter(hour));
  expect(counts).toEqual(expected);
  unmount();
  jest.useRealTimers();
});

it('retries a list after the shortest wait, however often other callers have failed to fetch it', async () => {
  await signIn();
  const { unmount } = renderHook(useRetryFailedLists);
  sent = answerRequests(() => ({}));
  jest.useFakeTimers();
  for (let count = 0; count < 4; count++) {
    void store.dispatch(fetchStoresThunk());
    await act(() => jest.advanceTimersByTimeAsync(100));
  }
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(requests()).toHaveLength(5);
  unmount();
  jest.useRealTimers();
});

it.each([
  ['retries the profile request while the screens show stored bottles', [{ iBottle: 1, iWine: 5, BottleState: 1 }], 2],
  ['does not retry the profile request while the screens show the failure', [], 1],
])('%s', async (_, Results, expected) => {
  await signIn();
  answerRequests(() => ({ status: 200, body: { Results } }));
  await store.dispatch(fetchBottlesThunk());
  const { unmount } = renderHook(useRetryFailedLists);
  jest.useFakeTimers();
  sent = answerRequests(() => ({}));
  void store.dispatch(fetchMyProfileThunk());
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(countProfiles()).toBe(expected);
  unmount();
  jest.useRealTimers();
});

it('refetches the profile when settings may have been saved despite a lost response', async () => {
  await signIn();
  const { unmount } = renderHook(useUnclearChanges);
  for (const answer of [{ status: 400 }, {}]) {
    sent = answerRequests(({ request }) => (request.startsWith('put') ? answer : profileAnswer));
    await store.dispatch(updateBetaFeaturesThunk({ id: 1, isEnabled: true }));
    await settle();
    expect(countProfiles()).toBe('status' in answer ? 0 : 1);
  }
  unmount();
});

it('refetches nothing when a change fails after its member has signed out', async () => {
  await signIn();
  const { unmount } = renderHook(useUnclearChanges);
  const answer = respondManually();
  void store.dispatch(updateBetaFeaturesThunk({ id: 1, isEnabled: true }));
  await settle();
  await act(() => store.dispatch(logoutThunk()));
  sent = answerRequests(() => ({}));
  await answer(0, { status: 500 });
  await settle();
  expect(requests()).toEqual([]);
  unmount();
});
