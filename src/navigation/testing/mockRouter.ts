// For tests that render a single screen: import this first to mock the router.
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  ...jest.requireActual('./expoRouter'),
}));
jest.mock('expo-router', () => jest.requireActual('./expoRouter'));
