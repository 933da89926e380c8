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
