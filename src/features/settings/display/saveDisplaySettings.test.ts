import { pickBy } from 'es-toolkit/object/pickBy';

import { respondManually, mockApi } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { NOT_SPECIFIED } from '@/constants/preferences';
import { flushTimers } from '@/design-system/testing/timers';
import { selectAmountsCurrency, selectDrinkability } from '@/store/collection/cellarSelectors';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { fetchBottlesThunk, fetchDrinkabilityThunk } from '@/store/collection/cellarThunks';
import { dropdownSlice, fetchLocalesThunk } from '@/store/collection/dropdownSlice';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectMyProfile, userSlice } from '@/store/members/usersSlice';
import {
  preferencesSlice,
  selectDisplayPreferences,
  selectDisplaySettings,
} from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';

import { saveDisplaySettings, type DisplaySettingsForm } from './saveDisplaySettings';

const STORED: DisplaySettingsForm = {
  locale: 1033,
  currency: 'USD',
  priceDisplay: 20,
  defaultStore: NOT_SPECIFIED,
  defaultStorageLocation: 'Cellar',
  drinkabilityFormula: 0,
  saveToLibrary: false,
};

const locales = [
  { lcid: 1031, localeName: 'de-DE', displayName: 'German' },
  { lcid: 1040, displayName: 'Italian' },
];

/** No value is that of the service's starting data. */
const CHANGED: Omit<DisplaySettingsForm, 'saveToLibrary'> = {
  locale: 1031,
  currency: 'EUR',
  priceDisplay: 5,
  defaultStore: 'Harbour',
  defaultStorageLocation: 'Attic',
  drinkabilityFormula: 3,
};

const startDevice = () =>
  startSlices({
    mycellar: cellarSlice.reducer,
    dropdown: dropdownSlice.reducer,
    preferences: preferencesSlice.reducer,
    users: userSlice.reducer,
  });

let store: ReturnType<typeof startSlices>;
const save = (changes: Partial<DisplaySettingsForm>) => store.dispatch(saveDisplaySettings({ ...STORED, ...changes }));
const getDisplay = () => selectDisplayPreferences(store.getState());

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  store = startDevice();
  store.dispatch(fetchLocalesThunk.fulfilled(locales, 'id'));
});

it('saves every setting for the other devices', async () => {
  jest.useRealTimers();
  await connectToService();
  const other = startDevice();
  await other.dispatch(fetchMyProfileThunk()).unwrap();
  const initial = selectDisplaySettings(other.getState());
  await save(CHANGED);
  await other.dispatch(fetchMyProfileThunk()).unwrap();
  const settings = selectDisplaySettings(other.getState());
  expect(selectDisplaySettings(store.getState())).toEqual(settings);
  const unchanged = pickBy(settings, (value, name) => value === initial[name]);
  expect(Object.keys(unchanged)).toEqual(['saveToLibrary']);
});

it.each<[string, Partial<DisplaySettingsForm>, string[]]>([
  ['nothing', {}, []],
  ['another language', { locale: 1031 }, []],
  ['the currency', { currency: 'EUR' }, ['post /my/wines', 'report 0']],
  ['the formula', { drinkabilityFormula: 3 }, ['post /my/wines', 'report 3']],
  ['currency and formula', { currency: 'EUR', drinkabilityFormula: 3 }, ['post /my/wines', 'report 3']],
])('refetches what depends on %s', async (_, changes, loads) => {
  const requests = mockApi(({ request }) => (request.startsWith('put') ? { status: 200, body: {} } : {}));
  await save(changes);
  await flushTimers();
  const names = requests.map(({ request, query }) =>
    request.includes('drinkability') ? `report ${(query as { formula: number }).formula}` : request,
  );
  expect(names).toEqual(['put /settings/display', 'get /my/profile', ...loads]);
});

it('applies settings that were saved although the response was lost', async () => {
  mockApi(({ request }) =>
    request.startsWith('put')
      ? {}
      : {
          status: 200,
          body: { iUser: 1, LCID: 1031, CurrencyCode: 'EUR' },
          ...(request === 'post /my/wines' && bottles('USD')),
        },
  );
  await store.dispatch(fetchBottlesThunk());
  await expect(save({ locale: 1031, currency: 'EUR' })).rejects.toThrow();
  await store.dispatch(fetchMyProfileThunk());
  const requests = mockApi(() => ({ status: 200, body: {} }));
  await save({ locale: 1031, currency: 'EUR' });
  await flushTimers();
  expect(getDisplay()).toMatchObject({ locale: 'de-DE' });
  expect(requests.map(({ request }) => request)).toContain('post /my/wines');
});

it('keeps the saved settings even if the profile fails to load, and sends no store that was not selected', async () => {
  const requests = mockApi(({ request }) => (request.startsWith('put') ? { status: 204 } : {}));
  const changes = {
    locale: 1031,
    currency: 'EUR',
    priceDisplay: 5,
    drinkabilityFormula: 2,
    saveToLibrary: true,
  } as const;
  await save({ ...changes, defaultStorageLocation: 'Attic' });
  await flushTimers();
  expect(JSON.parse(String(requests[0]?.body))).toEqual({
    lcid: 1031,
    defaultCurrency: 'EUR',
    location: 'Attic',
    priceDisplay: 5,
    drinkabilityFormula: 2,
    currencySwitch: 0,
  });
  expect(selectDisplaySettings(store.getState())).toEqual({
    localeId: 1031,
    currencyCode: 'EUR',
    defaultStorageLocation: 'Attic',
    defaultStore: NOT_SPECIFIED,
    saveToLibrary: true,
    priceDisplay: 5,
    drinkabilityFormula: 2,
  });
  expect(getDisplay()).toMatchObject({ locale: 'de-DE', cellarPriceDisplayMode: 'Show Cost' });
  expect(selectMyProfile(store.getState())).toMatchObject({
    LCID: 1031,
    CurrencyCode: 'EUR',
    Preferences: { DefaultStorageLocation: 'Attic', PriceDisplay: 5, DrinkabilityFormula: 2 },
  });

  await save({ ...changes, locale: 1040 });
  expect(getDisplay()).toMatchObject({ localeId: 1040, locale: 'de-DE' });
});

it('sends no storage location for a member who has none', async () => {
  const requests = mockApi(() => ({ status: 200, body: {} }));
  await save({ defaultStorageLocation: NOT_SPECIFIED });
  expect(JSON.parse(String(requests[0]?.body))).not.toHaveProperty('location');
});

it('changes only the setting of this device when the service rejects the change', async () => {
  const requests = mockApi(() => ({ status: 400 }));
  const before = getDisplay();
  await expect(save({ currency: 'EUR', saveToLibrary: true })).rejects.toThrow();
  expect(getDisplay()).toEqual({ ...before, saveToLibrary: true });
  expect(requests).toHaveLength(1);
});

it('converts numeric strings in the profile to numbers, and null to the default or undefined', async () => {
  const Preferences = { PriceDisplay: '5', DrinkabilityFormula: null };
  const body = { iUser: 1, LCID: '1031', CurrencyCode: null, Preferences };
  mockApi(() => ({ status: 200, body }));
  await store.dispatch(fetchMyProfileThunk());
  expect(selectDisplaySettings(store.getState())).toMatchObject({
    localeId: 1031,
    currencyCode: undefined,
    priceDisplay: 5,
    drinkabilityFormula: 0,
  });
});

const bottles = (...currencies: string[]) => ({
  body: {
    Summary: {},
    Results: currencies.map((Currency, index) => ({ iBottle: 1 + index, iWine: 2 + index, Currency, BottleState: 1 })),
  },
});
const report = (Available: number) => ({ body: { Results: [{ iWine: 2, Wine: 'Quill', Available }] } });

it.each<[string, string[], object, Partial<DisplaySettingsForm>]>([
  ['currency', ['USD'], { CurrencyCode: 'EUR' }, { currency: 'EUR' }],
  ['currency, which one wine already has,', ['EUR', 'USD'], { CurrencyCode: 'EUR' }, { currency: 'EUR' }],
  ['formula', ['USD'], { CurrencyCode: 'USD', Preferences: { DrinkabilityFormula: 3 } }, { drinkabilityFormula: 3 }],
])('applies a locale and %s that were chosen on another device', async (_, shown, profile, chosen) => {
  mockApi(({ request }) => ({
    status: 200,
    body: { iUser: 1, LCID: 1031, ...profile },
    ...(request === 'post /my/wines' && bottles(...shown)),
    ...(request.includes('drinkability') && report(50)),
  }));
  await store.dispatch(fetchBottlesThunk());
  await store.dispatch(fetchDrinkabilityThunk());
  await store.dispatch(fetchMyProfileThunk());
  const requests = mockApi(() => ({ status: 200, body: {} }));
  await save({ locale: 1031, ...chosen });
  await flushTimers();
  expect(getDisplay()).toMatchObject({ locale: 'de-DE' });
  expect(requests.map(({ request }) => request)).toContain('post /my/wines');
});

it('does not refetch the lists of a member who never chose a formula', async () => {
  mockApi(({ request }) => ({
    status: 200,
    body: { iUser: 1, CurrencyCode: 'USD', Preferences: {} },
    ...(request === 'post /my/wines' && bottles('USD')),
    ...(request.includes('drinkability') && report(50)),
  }));
  await store.dispatch(fetchMyProfileThunk());
  await store.dispatch(fetchBottlesThunk());
  await store.dispatch(fetchDrinkabilityThunk());
  const requests = mockApi(() => ({ status: 200, body: {} }));
  await save(selectDisplaySettings(store.getState()));
  await flushTimers();
  expect(requests.map(({ request }) => request)).toEqual(['put /settings/display', 'get /my/profile']);
});

it('ignores late responses to requests from before the change', async () => {
  const respond = respondManually();
  void store.dispatch(fetchBottlesThunk());
  void store.dispatch(fetchDrinkabilityThunk());
  const saved = save({ currency: 'EUR', drinkabilityFormula: 1 });
  await respond(2, { body: {} });
  await saved;
  // Request 3 is that of the profile.
  await respond(4, report(70));
  await respond(1, report(50));
  await respond(0, bottles('USD'));
  await respond(5, bottles('EUR'));
  await flushTimers();
  expect(selectAmountsCurrency(store.getState())).toBe('EUR');
  expect(selectDrinkability(store.getState())).toEqual([expect.objectContaining({ Available: 70 })]);
});

it('refetches the lists if currency and formula are changed back while they load', async () => {
  let currency = 'USD';
  let delay = Promise.resolve();
  mockApi(async ({ request }) => {
    const response = request === 'post /my/wines' ? bottles(currency) : report(50);
    if (!request.startsWith('put')) await delay;
    return { status: 200, ...response };
  });
  await store.dispatch(fetchBottlesThunk());
  await store.dispatch(fetchDrinkabilityThunk());

  let endDelay = () => {};
  delay = new Promise((resolve) => (endDelay = resolve));
  currency = 'EUR';
  await save({ currency, drinkabilityFormula: 1 });
  await flushTimers();
  currency = 'USD';
  await save({});
  endDelay();
  await flushTimers();
  expect(selectAmountsCurrency(store.getState())).toBe('USD');
  expect(selectDrinkability(store.getState())).toEqual([expect.objectContaining({ Formula: 0 })]);
});
