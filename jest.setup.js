/* global jest */

// What an idle computer does in a blink takes a busy one seconds. Only what never comes is a failure.
jest.setTimeout(60_000);
require('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 10_000 });

// Without this, icons load their font after the first render, outside act().
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));

// In a test no native build hands the configuration in.
jest.mock('@/platform/configuration', () => ({ configuration: jest.requireActual('./app.config').default.extra }));

// What the app reports goes into `sentRecords`, as in the browser build.
jest.mock('@/platform/reports/analyticsClient', () => require('./src/platform/reports/analyticsClient/index.web'));
jest.mock('@/platform/reports/attribution', () => require('./src/platform/reports/attribution/index.web'));
jest.mock('@/platform/reports/crashReporter', () => require('./src/platform/reports/crashReporter/index.web'));

// The native parts of these refuse to load outside a build of the app.
jest.mock('@/platform/reports/marketing', () => require('./src/platform/reports/marketing/index.web'));
jest.mock('@/platform/uuid', () => require('./src/platform/uuid/index.web'));
jest.mock('@/platform/pushNotifications', () => require('./src/platform/pushNotifications/index.web'));

// No keyboard opens unless a test says so.
jest.mock('@/platform/softKeyboard', () => require('./src/platform/softKeyboard/index.web'));

// No camera runs: a test sends codes by `sendCodes`, and puts pictures in place of what the member would pick.
jest.mock('@/platform/camera', () => require('./src/platform/camera/index.web'));
jest.mock('@/platform/photoLibrary', () => require('./src/platform/photoLibrary/index.web'));
jest.mock('@/platform/imageEditor', () => ({
  editImage: async ({ uri, crop }) => ({
    uri: `${uri}#edited`,
    width: crop?.width ?? 1024,
    height: crop?.height ?? 768,
  }),
}));

// No native build moves things in a test.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));

// A test draws no frames.
jest.mock('@/utils/afterFrame', () => ({
  afterFrame: (run) => {
    run();
    return () => {};
  },
}));

// Nothing is measured in a test: there are no insets, and a sheet stands open with its footer after its content.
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
jest.mock('@/platform/storage/keyValueStore', () => ({
  keyValueStore: { read: async () => [], write: async () => {} },
}));
jest.mock('@/platform/storage/secureStore', () => ({
  secureStore: { read: async () => null, write: async () => {}, watch: () => {} },
}));

// A test reads from `track` and `openRoute` what components report and open. One that follows the router to the next
// screen, or looks at what is sent, takes the real module by `jest.unmock`.
jest.mock('@/analytics/MixpanelProvider', () => ({ useMixpanel: () => require('./src/analytics/testing/track') }));
jest.mock('@/navigation/opening/openRoute', () => ({
  useOpenRoute: () => require('./src/navigation/testing/openRoute').openRoute,
}));
