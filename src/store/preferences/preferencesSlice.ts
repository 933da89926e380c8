import { createSelector, createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';
import { pick } from 'es-toolkit/object/pick';
import { pickBy } from 'es-toolkit/object/pickBy';
import { isNotNil } from 'es-toolkit/predicate/isNotNil';

import type { CurrencyRecord } from '@/api/records/referenceLists';
import { ENGLISH_US } from '@/constants/locale';
import {
  CellarPriceDisplayMode,
  DrinkabilityFormula,
  PriceDisplayOptions,
  type DrinkabilityFormulaName,
} from '@/constants/preferences';
import { fetchLocalesThunk, selectCurrencies } from '@/store/collection/dropdownSlice';
import { fetchMyProfileThunk, updateDisplaySettingsThunk } from '@/store/members/profileThunks';
import { getExpoLocale } from '@/platform/locale';
import { logoutThunk } from '@/store/session/sessionThunks';
import type { RootState } from '@/store/store';

import {
  initialPreferences,
  type DismissableAction,
  type DisplayPreferences,
  type PushNotificationSettings,
} from './preferencesState';
import type { PrintWineListOptions } from './printWineList';

export { DISMISSABLE_ACTION } from './preferencesState';

/** The figure of the cellar summary that matches the member's price setting. */
export function getCellarPriceDisplayMode(priceDisplay: PriceDisplayOptions | undefined): CellarPriceDisplayMode {
  switch (priceDisplay) {
    case PriceDisplayOptions.VALUE_ONLY:
    case PriceDisplayOptions.PRICE_AND_VALUE:
      return CellarPriceDisplayMode.VALUE;
    case PriceDisplayOptions.PRICE_ONLY:
      return CellarPriceDisplayMode.COST;
    default:
      return CellarPriceDisplayMode.HIDDEN;
  }
}

const setDisplay =
  <Name extends keyof DisplayPreferences>(name: Name) =>
  (state: { displayPreferences: DisplayPreferences }, { payload }: PayloadAction<DisplayPreferences[Name]>) => {
    state.displayPreferences[name] = payload;
  };

export const preferencesSlice = createSlice({
  name: 'preferences',
  initialState: initialPreferences,
  reducers: {
    setSkipAccountSetup(state, { payload }: PayloadAction<boolean>) {
      state.skipAccountSetup = payload;
    },

    setPushNotificationNagSettings(
      { pushNotificationSettings },
      { payload }: PayloadAction<Pick<PushNotificationSettings, 'lastNagMillis' | 'dismissCount'>>,
    ) {
      pushNotificationSettings.lastNagMillis = payload.lastNagMillis;
      pushNotificationSettings.dismissCount = payload.dismissCount;
    },
    setPushNotificationDeviceToken({ pushNotificationSettings }, { payload }: PayloadAction<string | undefined>) {
      pushNotificationSettings.deviceToken = payload;
      pushNotificationSettings.isRegisteredWithIterable = false;
    },
    setPushNotificationIsRegisteredWithIterable(state, { payload }: PayloadAction<boolean>) {
      state.pushNotificationSettings.isRegisteredWithIterable = payload;
    },
    setPushNotificationLastMessageId(state, { payload }: PayloadAction<string | undefined>) {
      state.pushNotificationSettings.lastMessageId = payload;
    },

    setCollectionViewMode: setDisplay('collectionViewMode'),
    setSaveToLibrary: setDisplay('saveToLibrary'),
    setStatusBarStyle: setDisplay('statusBarStyle'),
    setShouldShowFABAnimation: setDisplay('shouldShowFABAnimation'),
    setSearchCameraMode: setDisplay('searchCameraMode'),
    setMostRecentTab: setDisplay('mostRecentTab'),
    setPreviousRoute: setDisplay('previousRoute'),
    setSnackbarIdToDismiss: setDisplay('snackbarIdToDismiss'),
    setLocale: setDisplay('locale'),
    setDisableRefreshOnForeground: setDisplay('disableRefreshOnForeground'),
    setCellarPriceDisplayMode: setDisplay('cellarPriceDisplayMode'),
    setThemePreferences: setDisplay('darkMode'),
    addDismissedAction({ displayPreferences }, { payload }: PayloadAction<DismissableAction>) {
      displayPreferences.dismissedActions = [...(displayPreferences.dismissedActions ?? []), payload];
    },
    setPrintWineListPreferences({ displayPreferences }, { payload }: PayloadAction<Partial<PrintWineListOptions>>) {
      displayPreferences.printWineList = { ...displayPreferences.printWineList, ...payload };
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchMyProfileThunk.fulfilled, ({ displayPreferences }, { payload: profile }) => {
        const fromProfile: Partial<DisplayPreferences> = { currencyCode: profile.CurrencyCode, localeId: profile.LCID };
        const preferences = profile.Preferences;
        if (preferences) {
          fromProfile.defaultStorageLocation = preferences.DefaultStorageLocation;
          fromProfile.defaultStore = preferences.DefaultStoreName;
          fromProfile.priceDisplay = preferences.PriceDisplay;
          fromProfile.drinkabilityFormula = preferences.DrinkabilityFormula;
          fromProfile.shouldShowFABAnimation = preferences.ShowFABAnimation !== 0;
          fromProfile.cellarPriceDisplayMode =
            displayPreferences.cellarPriceDisplayMode ?? getCellarPriceDisplayMode(preferences.PriceDisplay);
        }
        Object.assign(displayPreferences, fromProfile);
      })
      // Doesn't wait for the profile, which may be late or fail to load.
      .addCase(updateDisplaySettingsThunk.fulfilled, ({ displayPreferences }, { payload }) => {
        const saved: Partial<DisplayPreferences> = {
          localeId: payload.lcid,
          currencyCode: payload.defaultCurrency,
          defaultStore: payload.storeName,
          defaultStorageLocation: payload.location,
          priceDisplay: payload.priceDisplay,
          drinkabilityFormula: payload.drinkabilityFormula,
        };
        Object.assign(displayPreferences, pickBy(saved, isNotNil));
      })
      .addCase(fetchLocalesThunk.fulfilled, ({ displayPreferences }, { payload: locales }) => {
        const own = locales.find(({ lcid }) => lcid === displayPreferences.localeId);
        displayPreferences.locale = own?.localeName || ENGLISH_US;
      })
      .addMatcher(isAnyOf(logoutThunk.fulfilled, logoutThunk.rejected), (state) => {
        state.displayPreferences.cellarPriceDisplayMode = undefined;
        const { lastMessageId } = state.pushNotificationSettings;
        state.pushNotificationSettings = { ...initialPreferences.pushNotificationSettings, lastMessageId };
      });
  },
});

export const {
  addDismissedAction,
  setCellarPriceDisplayMode,
  setCollectionViewMode,
  setDisableRefreshOnForeground,
  setLocale,
  setMostRecentTab,
  setPreviousRoute,
  setPrintWineListPreferences,
  setPushNotificationDeviceToken,
  setPushNotificationIsRegisteredWithIterable,
  setPushNotificationLastMessageId,
  setPushNotificationNagSettings,
  setSaveToLibrary,
  setSearchCameraMode,
  setShouldShowFABAnimation,
  setSkipAccountSetup,
  setSnackbarIdToDismiss,
  setStatusBarStyle,
  setThemePreferences,
} = preferencesSlice.actions;

const NO_ACTIONS: DismissableAction[] = [];
const US_DOLLAR: CurrencyRecord = { CurrencyCode: 'USD', CurrencyName: 'USD (United States Dollar)' };

export const selectSkipAccountSetup = (state: RootState) => state.preferences.skipAccountSetup;
export const selectPushNotificationSettings = (state: RootState) => state.preferences.pushNotificationSettings;
export const selectDisplayPreferences = (state: RootState) => state.preferences.displayPreferences;

const selectDisplay =
  <Name extends keyof DisplayPreferences>(name: Name) =>
  (state: RootState): DisplayPreferences[Name] =>
    selectDisplayPreferences(state)[name];

export const selectShouldShowFABAnimation = selectDisplay('shouldShowFABAnimation');
export const selectPriceDisplay = selectDisplay('priceDisplay');
export const selectStatusBarStyle = selectDisplay('statusBarStyle');
export const selectCurrencyCode = selectDisplay('currencyCode');
/** @alias */
export const selectDefaultCurrencyCode = selectCurrencyCode;
export const selectDefaultSearchCameraMode = selectDisplay('searchCameraMode');
export const selectSaveToLibrary = selectDisplay('saveToLibrary');
export const selectCollectionViewMode = selectDisplay('collectionViewMode');
export const selectDisableRefreshOnForeground = selectDisplay('disableRefreshOnForeground');
export const selectPreviousRoute = selectDisplay('previousRoute');
export const selectMostRecentTab = selectDisplay('mostRecentTab');
export const selectSnackbarIdToDismiss = selectDisplay('snackbarIdToDismiss');
export const selectPrintWineListPreferences = selectDisplay('printWineList');
export const selectCellarPriceDisplayMode = selectDisplay('cellarPriceDisplayMode');
export const selectDisplayPreferencesTheme = selectDisplay('darkMode');
export const selectDisplayPreferencesAllWine = selectDisplay('allWine');

export const selectDismissedActions = (state: RootState) =>
  selectDisplayPreferences(state).dismissedActions ?? NO_ACTIONS;

const isOneOf = (value: PriceDisplayOptions, ...options: PriceDisplayOptions[]) => options.includes(value);

const selectShowValue = (state: RootState) =>
  isOneOf(selectPriceDisplay(state), PriceDisplayOptions.PRICE_AND_VALUE, PriceDisplayOptions.VALUE_ONLY);
export const selectShowPrice = (state: RootState) =>
  isOneOf(selectPriceDisplay(state), PriceDisplayOptions.PRICE_AND_VALUE, PriceDisplayOptions.PRICE_ONLY);

/** Currency and visible amounts. One selector, because each of the many rows of a list uses it. */
export const selectShownAmounts = createSelector(
  [selectCurrencyCode, selectShowPrice, selectShowValue],
  (currency, showPrice, showValue) => ({ currency, showPrice, showValue }),
);

export const selectLocale = (state: RootState) => selectDisplayPreferences(state).locale || getExpoLocale();

export const selectIsSearchCameraBarcodeMode = (state: RootState) => selectDefaultSearchCameraMode(state) === 'barcode';

const formulaNames = Object.keys(DrinkabilityFormula) as DrinkabilityFormulaName[];

export const selectDrinkabilityFormulaProperty = (state: RootState): DrinkabilityFormulaName => {
  const { drinkabilityFormula } = selectDisplayPreferences(state);
  return formulaNames.find((name) => DrinkabilityFormula[name] === drinkabilityFormula) ?? 'Available';
};

export const selectDisplaySettings = createSelector(selectDisplayPreferences, (preferences) => ({
  ...pick(preferences, [
    'localeId',
    'currencyCode',
    'defaultStorageLocation',
    'defaultStore',
    'saveToLibrary',
    'priceDisplay',
  ]),
  // The profile has none until the member chooses one.
  drinkabilityFormula: preferences.drinkabilityFormula ?? DrinkabilityFormula.Available,
}));

export const selectDefaultCurrency = createSelector(
  [selectCurrencyCode, selectCurrencies],
  (code, currencies) => currencies.find(({ CurrencyCode }) => CurrencyCode === code) ?? US_DOLLAR,
);
