import { getSessionId } from '@/api/client/apiClient';
import { NOT_SPECIFIED, type DrinkabilityFormula, type PriceDisplayOptions } from '@/constants/preferences';
import { selectBottles, selectDrinkability } from '@/store/collection/cellarSelectors';
import { fetchDrinkabilityThunk, refetchBottles } from '@/store/collection/cellarThunks';
import { selectLocales } from '@/store/collection/dropdownSlice';
import { markStale } from '@/store/createAppThunk';
import { fetchMyProfileThunk, updateDisplaySettingsThunk } from '@/store/members/profileThunks';
import {
  getCellarPriceDisplayMode,
  selectDisplaySettings,
  setCellarPriceDisplayMode,
  setLocale,
  setSaveToLibrary,
} from '@/store/preferences/preferencesSlice';
import type { AppDispatch, RootState } from '@/store/store';

export type DisplaySettingsForm = {
  /** LCID of the locale. */
  locale: number;
  /** Code, such as "USD". */
  currency: string;
  priceDisplay: PriceDisplayOptions;
  defaultStore: string;
  defaultStorageLocation: string;
  drinkabilityFormula: DrinkabilityFormula;
  /** Only stored on this device. */
  saveToLibrary: boolean;
};

const updateCellarPriceDisplayMode = (priceDisplay: PriceDisplayOptions) =>
  setCellarPriceDisplayMode(getCellarPriceDisplayMode(priceDisplay));

const unlessNone = (name: string) => (name === NOT_SPECIFIED ? undefined : name || undefined);

/** Rejects if saving fails. Otherwise refetches what depends on changed settings. */
export const saveDisplaySettings =
  (values: DisplaySettingsForm) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const { locale, currency, priceDisplay, defaultStore, defaultStorageLocation, drinkabilityFormula } = values;
    const session = getSessionId();
    const before = selectDisplaySettings(getState());
    // The profile may already have settings that were chosen on another device, or saved although the response was lost.
    const isCurrencyShown = selectBottles(getState()).every(({ currency: shown }) => !shown || shown === currency);
    const shownFormula = selectDrinkability(getState())[0]?.Formula ?? before.drinkabilityFormula;

    dispatch(setSaveToLibrary(values.saveToLibrary));
    const saved = {
      lcid: locale,
      defaultCurrency: currency,
      storeName: unlessNone(defaultStore),
      location: unlessNone(defaultStorageLocation),
      priceDisplay,
      drinkabilityFormula,
    };
    await dispatch(updateDisplaySettingsThunk(saved)).unwrap();
    if (getSessionId() !== session) return;

    dispatch(updateCellarPriceDisplayMode(priceDisplay));
    void dispatch(fetchMyProfileThunk());

    const localeName = selectLocales(getState()).find(({ lcid }) => lcid === locale)?.localeName;
    if (localeName) dispatch(setLocale(localeName));

    // The lists may still be loading with the settings from before.
    const hasNewCurrency = !isCurrencyShown || currency !== before.currencyCode;
    const hasNewFormula = drinkabilityFormula !== shownFormula || drinkabilityFormula !== before.drinkabilityFormula;
    if (!hasNewCurrency && !hasNewFormula) return;
    // Bottles that are still loading may have amounts in the old currency.
    if (hasNewCurrency) markStale('bottles');
    void dispatch(refetchBottles());
    void dispatch(fetchDrinkabilityThunk());
  };
