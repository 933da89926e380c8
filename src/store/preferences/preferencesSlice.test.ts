import type { MyProfile } from '@/api/records/profile';
import { fetchLocalesThunk } from '@/store/collection/dropdownSlice';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { logoutThunk } from '@/store/session/sessionThunks';
import type { RootState } from '@/store/store';

import {
  preferencesSlice,
  selectDefaultCurrency,
  selectDrinkabilityFormulaProperty,
  selectLocale,
  setCellarPriceDisplayMode,
  setLocale,
  setPrintWineListPreferences,
  setPushNotificationDeviceToken,
  setPushNotificationIsRegisteredWithIterable,
  setPushNotificationLastMessageId,
  setPushNotificationNagSettings,
} from './preferencesSlice';
import { initialPreferences, type DisplayPreferences } from './preferencesState';

type Actions = Parameters<typeof preferencesSlice.reducer>[1][];

const after = (...actions: Actions) => actions.reduce(preferencesSlice.reducer, initialPreferences);
const display = (...actions: Actions) => after(...actions).displayPreferences;

const profile = {
  CurrencyCode: 'CHF',
  LCID: 1036,
  Preferences: { PriceDisplay: 5, DrinkabilityFormula: 3, DefaultStoreName: 'Corner', DefaultStorageLocation: 'Attic' },
};
const fetched = (fields: object) => fetchMyProfileThunk.fulfilled(fields as MyProfile, 'id', undefined);

it('applies the preferences of the profile', () => {
  expect(display(fetched(profile))).toMatchObject({
    currencyCode: 'CHF',
    localeId: 1036,
    defaultStorageLocation: 'Attic',
    defaultStore: 'Corner',
    priceDisplay: 5,
    drinkabilityFormula: 3,
    shouldShowFABAnimation: true,
    cellarPriceDisplayMode: 'Show Cost',
  });
});

it('keeps the chosen price display mode, and everything that a profile does not contain', () => {
  expect(display(setCellarPriceDisplayMode('Hide Data'), fetched(profile)).cellarPriceDisplayMode).toBe('Hide Data');
  expect(display(fetched({ CurrencyCode: 'EUR', LCID: 1033 }))).toEqual({
    ...initialPreferences.displayPreferences,
    currencyCode: 'EUR',
  });
});

it.each([
  [[{ lcid: 1036, localeName: 'fr-FR', displayName: 'French' }], 'fr-FR'],
  [[{ lcid: 1036, displayName: 'French' }], 'en-US'],
  [[], 'en-US'],
])('finds the locale of the profile in %j', (locales, locale) => {
  const actions = [setLocale('de-DE'), fetched(profile), fetchLocalesThunk.fulfilled(locales, 'id')];
  expect(display(...actions).locale).toBe(locale);
});

it('resets at sign-out what belongs only to the member', () => {
  const state = after(
    fetched(profile),
    setPushNotificationDeviceToken('phone'),
    setPushNotificationIsRegisteredWithIterable(true),
    setPushNotificationNagSettings({ dismissCount: 2, lastNagMillis: 5 }),
    setPushNotificationLastMessageId('m1'),
    logoutThunk.fulfilled(undefined, 'id'),
  );
  expect(state.pushNotificationSettings).toEqual({
    isRegisteredWithIterable: false,
    dismissCount: 0,
    lastMessageId: 'm1',
  });
  expect(state.displayPreferences).toMatchObject({ currencyCode: 'CHF', cellarPriceDisplayMode: undefined });
});

it('requires a new registration for a new device token', () => {
  const { pushNotificationSettings } = after(
    setPushNotificationIsRegisteredWithIterable(true),
    setPushNotificationDeviceToken('phone'),
  );
  expect(pushNotificationSettings.isRegisteredWithIterable).toBe(false);
});

it('changes single options of the printed list', () => {
  const { printWineList } = display(setPrintWineListPreferences({ font: 'serif' }));
  expect(printWineList).toEqual({ ...initialPreferences.displayPreferences.printWineList, font: 'serif' });
});

it('falls back to defaults for invalid stored values', () => {
  const state = {
    preferences: { displayPreferences: { locale: '', currencyCode: 'XXX' } as DisplayPreferences },
    dropdown: { currencies: [{ CurrencyCode: 'EUR', CurrencyName: 'EUR (Euro)' }] },
  } as unknown as RootState;
  expect(selectLocale(state)).toBeTruthy();
  expect(selectDefaultCurrency(state).CurrencyCode).toBe('USD');
  expect(selectDrinkabilityFormulaProperty(state)).toBe('Available');
});
