import { createMigrate, createTransform } from 'redux-persist';

import { DrinkabilityFormula, PriceDisplayOptions } from '@/constants/preferences';
import { addFields, migrateField } from '@/store/persistence/migrateFields';
import type { Persistence } from '@/store/persistence/persisted';
import { number, text } from '@/utils/parsing/schema';

import {
  DISMISSABLE_ACTION,
  initialPreferences,
  type DisplayPreferences,
  type PreferencesState,
} from './preferencesState';
import { initialPrintWineList } from './printWineList';

type StoredDisplay = Partial<DisplayPreferences> & { isCellarValueVisible?: boolean };

const { localeId, currencyCode, defaultStorageLocation, defaultStore, statusBarStyle, disableRefreshOnForeground } =
  initialPreferences.displayPreferences;

const changeDisplay = (change: (display: StoredDisplay) => object) => migrateField('displayPreferences', change);
const addToDisplay = (added: object) => changeDisplay((display) => ({ ...display, ...added }));

/** Migrations from older versions. A new field needs none: if it is missing, it gets its initial value. */
const migrations = {
  1: addToDisplay({ localeId, currencyCode, defaultStorageLocation, defaultStore }),
  2: addToDisplay({ dismissedActions: [DISMISSABLE_ACTION.COMING_SOON] }),
  3: addToDisplay({ isCellarValueVisible: true }),
  4: addToDisplay({ saveToLibrary: false }),
  5: addToDisplay({ priceDisplay: PriceDisplayOptions.HIDE }),
  6: addToDisplay({ collectionViewMode: 'default' }),
  7: addFields({ skipAccountSetup: true }),
  8: changeDisplay((display) => ({
    ...display,
    printWineList: { ...initialPrintWineList, ...display.printWineList },
  })),
  9: changeDisplay(({ isCellarValueVisible, ...display }) => ({
    ...display,
    cellarPriceDisplayMode: undefined,
    drinkabilityFormula: DrinkabilityFormula.Available,
  })),
  10: addFields({ pushNotificationSettings: initialPreferences.pushNotificationSettings }),
};

/** These two are reset at each start. They are added again here, because the stored record replaces the whole field. */
const resetOnRestart = createTransform<DisplayPreferences, Partial<DisplayPreferences>>(
  ({ statusBarStyle: _style, disableRefreshOnForeground: _refresh, ...persisted }) => persisted,
  (stored) => ({ ...(stored as DisplayPreferences), statusBarStyle, disableRefreshOnForeground }),
  { whitelist: ['displayPreferences'] },
);

export const preferencesPersistence: Persistence<PreferencesState> = {
  key: 'preferences',
  version: 10,
  // Fields whose type the initial value doesn't show.
  fields: {
    pushNotificationSettings: { deviceToken: text, lastNagMillis: number, lastMessageId: text },
    displayPreferences: { cellarPriceDisplayMode: text, snackbarIdToDismiss: text, dismissedActions: text },
  },
  migrate: createMigrate(migrations, { debug: false }),
  transforms: [resetOnRestart],
};
