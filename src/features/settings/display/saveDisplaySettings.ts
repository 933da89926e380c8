import { getSessionId } from '@/api/client/apiClient';
import { NOT_SPECIFIED, type DrinkabilityFormula, type PriceDisplayOptions } from '@/constants/preferences';
import { selectAmountsCurrency, selectFetchStatus } from '@/store/collection/cellarSelectors';
import { fetchBottlesThunk, fetchDrinkabilityThunk } from '@/store/collection/cellarThunks';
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

/**
 * The session whose latest save hasn't succeeded. The service may have saved it anyway, so that the profile and the
 * lists no longer match: the next save refetches them all.
 */
let unclearSession: string | undefined;

const unlessNone = (name: string) => (name === NOT_SPECIFIED ? undefined : name || undefined);

/** Rejects if saving fails. Otherwise refetches what depends on changed settings. */
export const saveDisplaySettings =
  (values: DisplaySettingsForm) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const { locale, currency, priceDisplay, defaultStore, defaultStorageLocation, drinkabilityFormula } = values;
    const session = getSessionId();
    const before = selectDisplaySettings(getState());
    // The profile may already have a currency that was chosen on another device.
    const shownCurrency = selectAmountsCurrency(getState());
    const isUnclear = unclearSession === session;

    dispatch(setSaveToLibrary(values.saveToLibrary));
    const saved = {
      lcid: locale,
      defaultCurrency: currency,
      storeName: unlessNone(defaultStore),
      location: unlessNone(defaultStorageLocation),
      priceDisplay,
      drinkabilityFormula,
    };
    unclearSession = session;
    await dispatch(updateDisplaySettingsThunk(saved)).unwrap();
    unclearSession = undefined;
    if (getSessionId() !== session) return;

    dispatch(updateCellarPriceDisplayMode(priceDisplay));
    void dispatch(fetchMyProfileThunk());

    const localeName = selectLocales(getState()).find(({ lcid }) => lcid === locale)?.localeName;
    if (localeName) dispatch(setLocale(localeName));

    const hasNewCurrency = isUnclear || currency !== shownCurrency;
    if (!hasNewCurrency && drinkabilityFormula === before.drinkabilityFormula) return;
    // Bottles that are still loading may have amounts in the old currency.
    if (hasNewCurrency) markStale('bottles');
    if (selectFetchStatus(getState()).purchased !== 'loading') void dispatch(fetchBottlesThunk());
    void dispatch(fetchDrinkabilityThunk());
  };
