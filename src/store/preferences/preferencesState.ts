import { ENGLISH_LCID, ENGLISH_US } from '@/constants/locale';
import {
  DrinkabilityFormula,
  NOT_SPECIFIED,
  PriceDisplayOptions,
  type CellarPriceDisplayMode,
} from '@/constants/preferences';
import { ROUTES } from '@/constants/routes';

import { initialPrintWineList, type PrintWineListOptions } from './printWineList';

/** Hints that the member can dismiss permanently. */
export const DISMISSABLE_ACTION = {
  ADD_BOTTLES: 'ADD_BOTTLES',
  CONSUME: 'CONSUME',
  SEARCH_LABEL: 'SEARCH_LABEL',
  SCAN_BARBODE: 'SCAN_BARCODE',
  REVIEW_WINE: 'REVIEW_WINE',
  COMING_SOON: 'COMING_SOON',
  PRINT_LIST: 'PRINT_LIST',
  STORE: 'STORE',
  LOCATION: 'LOCATION',
  BIN: 'BIN',
  SEARCH_COLLECTION: 'SEARCH_COLLECTION',
  CELLAR_CHAT_READ_PERMISSION: 'CELLAR_CHAT_READ_PERMISSION',
} as const;
export type DismissableAction = (typeof DISMISSABLE_ACTION)[keyof typeof DISMISSABLE_ACTION];

export type PushNotificationSettings = {
  /** Whether the current device token is registered for push notifications. */
  isRegisteredWithIterable: boolean;
  deviceToken?: string;
  /** How often the member has dismissed the permission prompt, and when last (milliseconds). */
  dismissCount: number;
  lastNagMillis?: number;
  lastMessageId?: string;
};

export type DisplayPreferences = {
  saveToLibrary: boolean;
  cellarPriceDisplayMode?: CellarPriceDisplayMode;
  shouldShowFABAnimation: boolean;
  statusBarStyle: 'dark' | 'light';
  locale: string;
  localeId: number;
  currencyCode: string;
  defaultStorageLocation: string;
  searchCameraMode: 'label' | 'barcode';
  defaultStore: string;
  darkMode: boolean;
  collectionViewMode: 'default' | 'compact';
  disableRefreshOnForeground: boolean;
  priceDisplay: PriceDisplayOptions;
  /** A tab's route group. */
  mostRecentTab: string;
  /** Without the leading "/". */
  previousRoute: string;
  snackbarIdToDismiss?: string;
  allWine: Record<'varietal' | 'location' | 'userReviews' | 'communityHoldings', boolean>;
  dismissedActions?: DismissableAction[];
  printWineList: PrintWineListOptions;
  drinkabilityFormula: DrinkabilityFormula;
};

export type PreferencesState = {
  skipAccountSetup: boolean;
  pushNotificationSettings: PushNotificationSettings;
  displayPreferences: DisplayPreferences;
};

export const initialPreferences: PreferencesState = {
  skipAccountSetup: true,
  pushNotificationSettings: { isRegisteredWithIterable: false, dismissCount: 0 },
  displayPreferences: {
    saveToLibrary: false,
    shouldShowFABAnimation: true,
    statusBarStyle: 'dark',
    locale: ENGLISH_US,
    localeId: ENGLISH_LCID,
    currencyCode: 'USD',
    defaultStorageLocation: 'Cellar',
    searchCameraMode: 'label',
    defaultStore: NOT_SPECIFIED,
    darkMode: false,
    collectionViewMode: 'default',
    disableRefreshOnForeground: false,
    priceDisplay: PriceDisplayOptions.PRICE_AND_VALUE,
    mostRecentTab: ROUTES.HOME_STACK,
    previousRoute: '',
    allWine: { varietal: true, location: true, userReviews: true, communityHoldings: true },
    dismissedActions: [],
    printWineList: initialPrintWineList,
    drinkabilityFormula: DrinkabilityFormula.Available,
  },
};
