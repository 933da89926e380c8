/* global jest */

// Without this, icons load their font after the first render, outside act().
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));

// In a test no native build hands the configuration in.
jest.mock('@/platform/configuration', () => ({ configuration: jest.requireActual('./app.config').default.extra }));

// What the app reports goes into `sentRecords`, as in the browser build.
jest.mock('@/platform/analyticsClient', () => require('./src/platform/analyticsClient/index.web'));
jest.mock('@/platform/attribution', () => require('./src/platform/attribution/index.web'));
jest.mock('@/platform/crashReporter', () => require('./src/platform/crashReporter/index.web'));

// No keyboard opens unless a test says so.
jest.mock('@/platform/softKeyboard', () => require('./src/platform/softKeyboard/index.web'));

// No native build moves things in a test.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));

// Insets and sheets are measured on a device; here they stand open and a sheet's footer below its content.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@gorhom/bottom-sheet', () => ({
  __esModule: true,
  ...jest.requireActual('@gorhom/bottom-sheet/mock'),
  BottomSheetFooter: ({ children }) => children,
}));

// Nothing is stored on the device yet, and nothing stays.
jest.mock('@/platform/keyValueStore', () => ({ keyValueStore: { read: async () => [], write: async () => {} } }));
jest.mock('@/platform/secureStore', () => ({ secureStore: { read: async () => null, write: async () => {} } }));

// What components report and which routes they open: a test reads it from these two. Whoever tests the real ones
// calls `jest.unmock`.
jest.mock('@/analytics/MixpanelProvider', () => ({ useMixpanel: () => require('./src/analytics/testing/track') }));
jest.mock('@/navigation/opening/openRoute', () => ({
  useOpenRoute: () => require('./src/navigation/testing/openRoute').openRoute,
}));
