import { createMigrate, createTransform, type PersistedState } from 'redux-persist';

import { DrinkabilityFormula, PriceDisplayOptions } from '@/constants/preferences';
import type { Persistence } from '@/store/persistence/persisted';

import {
  DISMISSABLE_ACTION,
  initialPreferences,
  type DisplayPreferences,
  type PreferencesState,
} from './preferencesState';
import { initialPrintWineList } from './printWineList';

type StoredPreferences = PersistedState &
  Partial<Omit<PreferencesState, 'displayPreferences'>> & {
    displayPreferences?: Partial<DisplayPreferences> & { isCellarValueVisible?: boolean };
  };

const { localeId, currencyCode, defaultStorageLocation, defaultStore, statusBarStyle, disableRefreshOnForeground } =
  initialPreferences.displayPreferences;

const withDisplay = (change: (stored: NonNullable<StoredPreferences['displayPreferences']>) => object) =>
  ((stored: StoredPreferences) => ({
    ...stored,
    displayPreferences: { ...stored.displayPreferences, ...change(stored.displayPreferences ?? {}) },
  })) as (stored: PersistedState) => PersistedState;

const migrations = {
  1: withDisplay(() => ({ localeId, currencyCode, defaultStorageLocation, defaultStore })),
  2: withDisplay(() => ({ dismissedActions: [DISMISSABLE_ACTION.COMING_SOON] })),
  3: withDisplay(() => ({ isCellarValueVisible: true })),
  4: withDisplay(() => ({ saveToLibrary: false })),
  5: withDisplay(() => ({ priceDisplay: PriceDisplayOptions.HIDE })),
  6: withDisplay(() => ({ collectionViewMode: 'default' })),
  7: (stored: PersistedState) => ({ ...stored, skipAccountSetup: true }) as PersistedState,
  8: withDisplay(({ printWineList }) => ({ printWineList: { ...initialPrintWineList, ...printWineList } })),
  9: (stored: PersistedState) => {
    const { isCellarValueVisible, ...displayPreferences } = (stored as StoredPreferences).displayPreferences ?? {};
    return {
      ...stored,
      displayPreferences: {
        ...displayPreferences,
        cellarPriceDisplayMode: undefined,
        drinkabilityFormula: DrinkabilityFormula.Available,
      },
    } as PersistedState;
  },
  10: (stored: PersistedState) =>
    ({ ...stored, pushNotificationSettings: initialPreferences.pushNotificationSettings }) as PersistedState,
};

/** These two hold for one run of the app: a stored record replaces the others as it stands. */
const forgetOnRestart = createTransform<DisplayPreferences, Partial<DisplayPreferences>>(
  ({ statusBarStyle: _style, disableRefreshOnForeground: _refresh, ...kept }) => kept,
  (stored) => ({ ...(stored as DisplayPreferences), statusBarStyle, disableRefreshOnForeground }),
  { whitelist: ['displayPreferences'] },
);

export const preferencesPersistence: Persistence<PreferencesState> = {
  key: 'preferences',
  version: 10,
  migrate: createMigrate(migrations, { debug: false }),
  transforms: [forgetOnRestart],
};
