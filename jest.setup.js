/* global jest */

// Generous, like `testTimeout` in `jest.config.js`.
require('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 10_000 });

// Without this, icons load their font after the first render, outside act().
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));

// Tests have no native build from which to read the configuration.
jest.mock('@/platform/configuration', () => ({ configuration: jest.requireActual('./app.config').default.extra }));

// Reports go into `sentRecords`, as in the browser build.
jest.mock('@/platform/reports/analyticsClient', () => require('./src/platform/reports/analyticsClient/index.web'));
jest.mock('@/platform/reports/attribution', () => require('./src/platform/reports/attribution/index.web'));
jest.mock('@/platform/reports/crashReporter', () => require('./src/platform/reports/crashReporter/index.web'));

// The native modules of these fail to load outside a build of the app.
jest.mock('@/platform/reports/marketing', () => require('./src/platform/reports/marketing/index.web'));
jest.mock('@/platform/uuid', () => require('./src/platform/uuid/index.web'));
jest.mock('@/platform/pushNotifications', () => require('./src/platform/pushNotifications/index.web'));

// The keyboard stays closed unless a test calls `setKeyboardHeight`.
jest.mock('@/platform/softKeyboard', () => require('./src/platform/softKeyboard/index.web'));

// Tests have no camera. They send codes with `sendCodes`, and mock the pictures that the member would pick.
jest.mock('@/platform/camera', () => require('./src/platform/camera/index.web'));
jest.mock('@/platform/photoLibrary', () => require('./src/platform/photoLibrary/index.web'));
jest.mock('@/platform/imageEditor', () => ({
  editImage: async ({ uri, crop }) => ({
    uri: `${uri}#edited`,
    width: crop?.width ?? 1024,
    height: crop?.height ?? 768,
  }),
}));

// Tests are online unless they mock `isOffline`.
jest.mock('@/platform/network', () => ({
  isOffline: jest.fn(async () => false),
  watchConnection: jest.fn(() => () => {}),
}));

// Tests have no native animations.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));

// Tests have no frames to wait for.
jest.mock('@/utils/afterFrame', () => ({
  afterFrame: (run) => {
    run();
    return () => {};
  },
}));

// Tests navigate several times during one event.
jest.mock('@/navigation/opening/queueNavigation', () => ({ queueNavigation: (navigate) => navigate() }));

// Tests have no layout: insets are 0, sheets are always open, and their footers are rendered in place.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@gorhom/bottom-sheet', () => {
  const mock = jest.requireActual('@gorhom/bottom-sheet/mock');
  return {
    __esModule: true,
    ...mock,
    BottomSheetFooter: ({ children }) => children,
    useBottomSheetInternal: (isOptional) => (isOptional ? null : mock.useBottomSheetInternal()),
  };
});

// Storage is always empty: writes are ignored.
jest.mock('@/platform/storage/keyValueStore', () => ({
  keyValueStore: { read: async () => [], write: async () => {} },
}));
jest.mock('@/platform/storage/secureStore', () => ({
  secureStore: { read: async () => null, write: async () => {}, watch: () => {} },
}));

// The mocks `track` and `openRoute` record analytics events and opened routes. Tests that need the next screen or the
// sent data restore the real module with `jest.unmock`.
jest.mock('@/analytics/MixpanelProvider', () => ({ useMixpanel: () => require('./src/analytics/testing/track') }));
jest.mock('@/navigation/opening/openRoute', () => ({
  useOpenRoute: () => require('./src/navigation/testing/openRoute').openRoute,
}));
