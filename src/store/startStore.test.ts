import type { AuthToken } from '@/api/records/session';
import type { Wine } from '@/api/records/wine';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import type { PreferencesState } from '@/store/preferences/preferencesState';

import type { RootState } from './store';
import type { createMemoryStores } from './testing/memoryStores';

jest.mock('@/platform/storage/keyValueStore', () =>
  jest.requireActual<typeof import('./testing/memoryStores')>('./testing/memoryStores').createMemoryStores(),
);
jest.mock('@/platform/storage/secureStore', () =>
  jest.requireActual<typeof import('./testing/memoryStores')>('./testing/memoryStores').createMemoryStores(),
);

const mockOtherTab = { hasSignedIn: false };
jest.mock('@/platform/browser/storeOwner', () => ({
  storeOwner: { isOwner: () => !mockOtherTab.hasSignedIn, takeOver: () => (mockOtherTab.hasSignedIn = false) },
}));

type Rows = Map<string, string>;
type Stored = Record<string, Record<string, unknown>>;

async function launch(stored: Stored = {}, spoil?: (rows: Rows, secrets: Rows) => void) {
  jest.resetModules();
  const { rows } = jest.requireMock<{ rows: Rows }>('@/platform/storage/keyValueStore');
  const { secrets } = jest.requireMock<{ secrets: Rows }>('@/platform/storage/secureStore');
  for (const [key, { version, ...fields }] of Object.entries(stored)) {
    rows.set(`persist:${key}/_persist`, JSON.stringify({ version: version ?? -1 }));
    for (const [name, value] of Object.entries(fields)) rows.set(`persist:${key}/${name}`, JSON.stringify(value));
  }
  spoil?.(rows, secrets);

  const { startStore } = jest.requireActual<typeof import('./startStore')>('./startStore');
  const { store } = jest.requireActual<typeof import('./store')>('./store');
  const persistor = startStore();
  await new Promise<void>((resolve) => {
    const finish = () => persistor.getState().bootstrapped && resolve();
    persistor.subscribe(finish);
    finish();
  });
  return { store, persistor, rows, secrets, state: store.getState() };
}

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

it('starts without stored data', async () => {
  const { state } = await launch();
  const { skipAccountSetup, displayPreferences } = state.preferences;
  expect(skipAccountSetup).toBe(true);
  expect(displayPreferences).toMatchObject({ locale: 'en-US', currencyCode: 'USD', priceDisplay: 20 });
});

it('merges the stored root record two levels deep, without removed slices', async () => {
  const { state } = await launch({
    root: {
      wishlists: ['gone'],
      users: { myProfile: { Name: 'from the root record' } },
      wines: { filters: { notes: { scope: 'my', sortBy: 'scoreFirst' } } },
    },
    user: { version: 5, myProfile: { Name: 'Ann' } },
  });
  expect(state.users.myProfile.Name).toBe('Ann');
  expect(state.wines.filters.notes.sortBy).toBe('scoreFirst');
  expect(state.wines.fetchStatus.wine).toBe('idle');
  expect(state).not.toHaveProperty('wishlists');
});

it('writes only the fetched wine, and restores all', async () => {
  const { store, persistor, rows } = await launch();
  const { fetchWineByIdThunk } =
    jest.requireActual<typeof import('@/store/wines/wineThunks')>('@/store/wines/wineThunks');
  const fetch = (iWine: number) => {
    store.dispatch(fetchWineByIdThunk.fulfilled({ iWine } as Wine, '', iWine));
    return persistor.flush();
  };
  await fetch(1);
  const written = new Set(rows.keys());
  await fetch(2);
  expect([...rows.keys()].filter((row) => !written.has(row))).toEqual(['persist:root/wines.wine/2']);

  const { state } = await launch({}, (nextRows) => rows.forEach((text, row) => nextRows.set(row, text)));
  expect(state.wines.wine.ids).toEqual([1, 2]);
});

it('stores only the latest few hundred wines, and no notes', async () => {
  const { store, persistor, rows } = await launch();
  const { fetchAllNotesThunk, fetchWineByIdThunk } =
    jest.requireActual<typeof import('@/store/wines/wineThunks')>('@/store/wines/wineThunks');
  const fetch = (iWine: number) => store.dispatch(fetchWineByIdThunk.fulfilled({ iWine } as Wine, '', iWine));
  for (let iWine = 1; iWine <= 300; iWine++) fetch(iWine);
  fetch(1);
  fetch(301);
  store.dispatch(fetchAllNotesThunk.pending('', { iWine: 1 }));
  store.dispatch(fetchAllNotesThunk.fulfilled({ iWine: 1, data: [{ iNote: 5 }] } as never, '', { iWine: 1 }));
  expect(store.getState().wines.allNotes.ids).toEqual([5]);
  await persistor.flush();

  const { state } = await launch({}, (nextRows) => rows.forEach((text, row) => nextRows.set(row, text)));
  expect(state.wines.wine.ids).toHaveLength(300);
  expect(state.wines.wine.entities).not.toHaveProperty('2');
  expect(state.wines.wine.entities).toHaveProperty('1');
  expect(state.wines).toMatchObject({ allNotes: { ids: [] }, fetchStatus: { allNotes: 'idle', wine: 'succeeded' } });
});

it.each([
  [1000, 1000],
  [1001, 0],
])('with %i stored notes, starts with %i', async (stored, left) => {
  const { store, persistor, rows } = await launch();
  const { upsertReviews } =
    jest.requireActual<typeof import('@/store/notes/reviewsSlice')>('@/store/notes/reviewsSlice');
  store.dispatch(upsertReviews(Array.from({ length: stored }, (_, index) => ({ iNote: index + 1 }))));
  await persistor.flush();

  const next = await launch({}, (nextRows) => rows.forEach((text, row) => nextRows.set(row, text)));
  expect(next.state.reviews.reviews.ids).toHaveLength(left);
  await next.persistor.flush();
  expect([...next.rows.keys()].filter((row) => /reviews\.reviews\/\d/.test(row))).toHaveLength(Math.min(left, 256));
});

const selectPreferences = ({ preferences }: RootState): PreferencesState => preferences;

it('migrates preferences of an older version', async () => {
  const { state } = await launch({
    preferences: {
      version: 6,
      skipAccountSetup: false,
      pushNotificationSettings: { deviceToken: 'old', dismissCount: 3 },
      displayPreferences: {
        locale: 'fr-FR',
        isCellarValueVisible: true,
        cellarPriceDisplayMode: 'Show Cost',
        printWineList: { font: 'serif' },
        statusBarStyle: 'light',
        disableRefreshOnForeground: true,
      },
    },
  });
  const { skipAccountSetup, pushNotificationSettings, displayPreferences } = selectPreferences(state);
  expect(skipAccountSetup).toBe(true);
  expect(pushNotificationSettings).toEqual({ isRegisteredWithIterable: false, dismissCount: 0 });
  expect(displayPreferences).toMatchObject({
    locale: 'fr-FR',
    drinkabilityFormula: 0,
    printWineList: { font: 'serif', style: 'HybridFlat' },
    statusBarStyle: 'dark',
    disableRefreshOnForeground: false,
  });
  expect(displayPreferences).not.toHaveProperty('isCellarValueVisible');
  expect(displayPreferences.cellarPriceDisplayMode).toBeUndefined();
});

it('adds missing fields to an older profile', async () => {
  const { state } = await launch({
    user: { version: 1, myProfile: { Name: 'Ann', Preferences: { ShowPrice: true } } },
  });
  expect(state.users).toMatchObject({ pendingFriends: { ids: [] }, outgoingFriendRequests: { ids: [] } });
  expect(state.users.myProfile).toMatchObject({
    Name: 'Ann',
    CurrencyCode: 'USD',
    Preferences: { PriceDisplay: 5, ShowFABAnimation: 1 },
  });
});

it('replaces the local URLs of a label photo that was added on this device', async () => {
  const local = { LabelId: 1, FileName: 'mine', ImageUrl: 'file:///mine.jpg', ThumbnailUrl: 'file:///mine.jpg' };
  const other = { LabelId: 2, FileName: 'other', ImageUrl: 'https://elsewhere.test/other.jpg' };
  const { state } = await launch({
    root: { wines: { wine: { ids: [1], entities: { 1: { iWine: 1, LabelImages: [local, other] } } } } },
  });
  expect(state.wines.wine.entities[1]?.LabelImages).toEqual([
    {
      ...local,
      ImageUrl: expect.stringMatching(/^http.*\/labels\/mine\.jpg$/),
      ThumbnailUrl: expect.stringMatching(/^http.*\/labels\/mine_100x\.jpg$/),
    },
    other,
  ]);
});

it('loses only the unreadable fields of a stored record', async () => {
  const createRecords = (record: object, id = 1) => ({ ids: [id], entities: { [id]: record } });
  const wine = { iWine: 1, Designation: {}, Producer: 1865, Vintages: [{ iWine: 1, Vintage: '2015' }], added: true };
  const vintage = { iWine: 1, Vintage: 2015, ImageUrl: 'photo', CScore: [] };
  const { state } = await launch({
    root: {
      wines: { wine: createRecords(wine), vintages: createRecords({ iWine: 1, data: [vintage, null] }) },
      reviews: { reviews: createRecords({ iNote: 1, Rating: '90', TastingNotes: {} }) },
      comments: createRecords({ iComment: 1, Comment: 'Fine', Wine: [], Votes: 2 }),
      userProfile: { profiles: createRecords({ iUser: 1, Name: 5, Fans: {} }) },
    },
    user: { version: 5, myProfile: { Name: 'Ann', City: {}, PermissionStatus: '0', FeatureMemberships: [null] } },
    dropdown: { version: 2, bins: [{ Bin: 7, Location: {} }, { Bin: {} }] },
  });
  expect(state.wines.wine.entities[1]).toEqual({
    iWine: 1,
    Producer: '1865',
    Vintages: [{ iWine: 1, Vintage: 2015 }],
    added: true,
  });
  expect(state.wines.vintages.entities[1]?.data).toEqual([{ iWine: 1, Vintage: 2015, ImageUrl: 'photo' }]);
  expect(state.reviews.reviews.entities[1]).toEqual({ iNote: 1, Rating: 90 });
  expect(state.comments.entities[1]).toMatchObject({ Comment: 'Fine', Votes: 2, Name: '' });
  expect(state.comments.entities[1]).not.toHaveProperty('Wine');
  expect(state.userProfile.profiles.entities[1]).toEqual({ iUser: 1, Name: '5', ProfilePhotoUrl: null });
  expect(state.users.myProfile).toMatchObject({ Name: 'Ann', City: '', PermissionStatus: 0, FeatureMemberships: [] });
  expect(state.dropdown.bins).toEqual([{ Bin: '7', BinSort: '' }]);
});

it('stores session and password hash in secure storage only', async () => {
  const { store, persistor, rows, secrets } = await launch();
  const { manuallyUpdateMyProfile } =
    jest.requireActual<typeof import('@/store/members/usersSlice')>('@/store/members/usersSlice');
  const { setEmailVerificationToken } =
    jest.requireActual<typeof import('@/store/session/authSlice')>('@/store/session/authSlice');
  store.dispatch(manuallyUpdateMyProfile({ Name: 'Ann', PWHash: 'hash of Ann' }));
  store.dispatch(setEmailVerificationToken('verification'));
  await persistor.flush();

  expect([...rows].join()).toContain('Ann');
  expect([...rows].join()).not.toMatch(/hash of Ann|verification/);
  expect([...secrets].join()).toMatch(/hash of Ann.*verification|verification.*hash of Ann/);
});

it('keeps the session when the secure store fails at first', async () => {
  const { state } = await launch({}, (_, secrets) => {
    secrets.set('persist.auth', JSON.stringify({ token: { access_token: 'a', expires_at: 1 }, _persist: {} }));
    const { secureStore } = jest.requireMock<ReturnType<typeof createMemoryStores>>('@/platform/storage/secureStore');
    jest.spyOn(secureStore, 'read').mockRejectedValueOnce(new Error('Keystore operation failed'));
  });
  expect(state.auth.token?.access_token).toBe('a');
});

it('keeps the stored session when the secure store fails for longer', async () => {
  const { persistor, secrets } = await launch({}, (_, stored) => {
    stored.set('persist.auth', JSON.stringify({ token: { access_token: 'a', expires_at: 1 }, _persist: {} }));
    const { secureStore } = jest.requireMock<ReturnType<typeof createMemoryStores>>('@/platform/storage/secureStore');
    jest.spyOn(secureStore, 'read').mockRejectedValue(new Error('Keystore operation failed'));
  });
  await persistor.flush();
  expect(secrets.get('persist.auth')).toContain('access_token');
});

it.each([
  ['at first', 1],
  ['for longer, which still allows it to remove the session', 4],
])('keeps no ended session when the secure store fails %s', async (_when, failures) => {
  const { store, persistor, secrets } = await launch({}, (_, stored) =>
    stored.set('persist.auth', JSON.stringify({ token: { access_token: 'a', expires_at: 1 }, _persist: {} })),
  );
  const { logoutThunk } = jest.requireActual<typeof import('@/store/session/sessionThunks')>(
    '@/store/session/sessionThunks',
  );
  const { secureStore } = jest.requireMock<ReturnType<typeof createMemoryStores>>('@/platform/storage/secureStore');
  await persistor.flush();
  const write = jest.spyOn(secureStore, 'write');
  for (let failure = 0; failure < failures; failure++)
    write.mockRejectedValueOnce(new Error('Keystore operation failed'));
  store.dispatch(logoutThunk.fulfilled(undefined, ''));
  await persistor.flush();
  expect(secrets.get('persist.auth') ?? '').not.toContain('access_token');
});

it('stores the last of several quick changes', async () => {
  const { store, persistor, rows } = await launch();
  const { setSkipAccountSetup } = jest.requireActual<typeof import('@/store/preferences/preferencesSlice')>(
    '@/store/preferences/preferencesSlice',
  );
  await persistor.flush();
  for (const skip of [false, true, false]) {
    store.dispatch(setSkipAccountSetup(skip));
    void persistor.flush();
  }
  await persistor.flush();
  expect(rows.get('persist:preferences/skipAccountSetup')).toBe('false');
});

it('writes nothing after a sign-in in another tab, until the next sign-in in this one', async () => {
  const { store, persistor, rows, secrets } = await launch();
  const { loginThunk, logoutThunk } = jest.requireActual<typeof import('@/store/session/sessionThunks')>(
    '@/store/session/sessionThunks',
  );
  const { manuallyUpdateMyProfile } =
    jest.requireActual<typeof import('@/store/members/usersSlice')>('@/store/members/usersSlice');
  const signIn = (name: string) => {
    const token = { access_token: name, expires_at: Date.now() + 1e6 } as AuthToken;
    store.dispatch(loginThunk.fulfilled(token, name, { username: name, password: 'secret' }));
    store.dispatch(manuallyUpdateMyProfile({ Name: name, PWHash: name }));
    return persistor.flush();
  };
  const flushPromises = () => new Promise((resolve) => setTimeout(resolve, 20));
  await signIn('ann');
  await flushPromises();

  mockOtherTab.hasSignedIn = true;
  for (const row of rows.keys()) rows.set(row, '"of bob"');
  for (const key of secrets.keys()) secrets.set(key, 'of bob');
  store.dispatch(manuallyUpdateMyProfile({ Name: 'ann', City: 'Graz', PWHash: 'new' }));
  store.dispatch(logoutThunk.fulfilled(undefined, ''));
  await persistor.flush();
  await flushPromises();
  expect(new Set([...rows.values(), ...secrets.values()])).toEqual(new Set(['"of bob"', 'of bob']));

  await signIn('carol');
  await flushPromises();
  expect([...rows, ...secrets].join()).toContain('carol');
  expect([...rows, ...secrets].join()).not.toMatch(/of bob|ann/);
});

it('starts with corrupt stored records, and loses no others', async () => {
  const { state } = await launch(
    {
      preferences: { version: 8, skipAccountSetup: false, displayPreferences: { locale: 'de-DE' } },
      user: { version: 5, myProfile: { Name: 'Ann' } },
      search: { recentSearches: [{ name: 'rioja' }] },
      dropdown: { version: 2, locales: [{ lcid: 1031 }] },
    },
    (rows, secrets) => {
      rows.set('persist:preferences/displayPreferences', '{"locale":"de');
      rows.set('persist:user/_persist', '');
      rows.set('persist:dropdown/locales', '<html>');
      secrets.set('persist.auth', '{"token');
    },
  );
  expect(state.preferences.skipAccountSetup).toBe(false);
  expect(state.preferences.displayPreferences).toMatchObject({ locale: 'en-US', currencyCode: 'USD' });
  expect(state.users.myProfile.Name).toBe('');
  expect(state.dropdown.locales).toEqual([]);
  expect(state.search.recentSearches).toEqual([{ name: 'rioja' }]);
  expect(state.auth.token).toBeUndefined();
});

it.each(['null', '[]', '{}', '5', '"x"'])('starts with %s in every stored row', async (text) => {
  const before = await launch();
  const { fetchBottlesThunk } = jest.requireActual<typeof import('@/store/collection/cellarThunks')>(
    '@/store/collection/cellarThunks',
  );
  const bottle = { iBottle: 1, iWine: 2, wine: 'Quill' } as CellarBottle;
  before.store.dispatch(fetchBottlesThunk.fulfilled({ Results: [bottle] }, ''));
  await before.persistor.flush();

  const { state } = await launch({}, (rows, secrets) => {
    for (const [row, value] of before.rows) rows.set(row, row.endsWith('_persist') ? value : text);
    secrets.set('persist.auth', `{"token":${text},"status":${text}}`);
  });
  const { isSessionValid } = jest.requireActual<typeof import('@/store/session/isSessionValid')>(
    '@/store/session/isSessionValid',
  );
  expect(isSessionValid(state.auth.token)).toBe(false);

  type Selectors = Record<string, (state: RootState, argument: number) => unknown>;
  const selectors = Object.entries({
    ...jest.requireActual<Selectors>('@/store/collection/cellarSelectors'),
    ...jest.requireActual<Selectors>('@/store/members/usersSlice'),
    ...jest.requireActual<Selectors>('@/store/preferences/preferencesSlice'),
    ...jest.requireActual<Selectors>('@/store/wines/winesSlice'),
    ...jest.requireActual<Selectors>('@/store/notes/reviewsSlice'),
    ...jest.requireActual<Selectors>('@/store/notes/commentsSlice'),
  }).filter(([name]) => /^select(?!.*Ids$|NewestReviews$)|Selector$/.test(name));
  expect(selectors.length).toBeGreaterThan(60);
  for (const [, select] of selectors) select(state, 1);
});

it('follows other browser tabs when they renew or end the session', async () => {
  const { store, rows } = await launch({ user: { version: 5, myProfile: { Name: 'Ann' } } }, (_, secrets) =>
    secrets.set(
      'persist.auth',
      JSON.stringify({ token: { access_token: 'a', expires_at: 1 }, _persist: { version: -1 } }),
    ),
  );
  const { writeInOtherTab } = jest.requireMock<ReturnType<typeof createMemoryStores>>('@/platform/storage/secureStore');
  const write = async (slice: object) => {
    writeInOtherTab('persist.auth', JSON.stringify(slice));
    await new Promise((resolve) => setTimeout(resolve));
    return store.getState().auth.token?.access_token;
  };
  expect(await write({ token: { access_token: 'renewed', expires_at: 3 } })).toBe('renewed');
  expect(await write({ token: { access_token: 'older', expires_at: 2 } })).toBe('renewed');
  mockOtherTab.hasSignedIn = true;
  expect(await write({ token: { access_token: 'of another member', expires_at: 4 } })).toBe('renewed');
  expect(await write({ status: 'idle' })).toBeUndefined();
  // The stored data may belong to another member, who signed in in the other tab: this tab doesn't overwrite it.
  expect(mockOtherTab.hasSignedIn).toBe(true);
  expect(rows.get('persist:user/myProfile')).toContain('Ann');
  mockOtherTab.hasSignedIn = false;
});
