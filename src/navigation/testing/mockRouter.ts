// For tests that draw one screen by itself: imported first, it puts the stand-in in the router's place.
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  ...jest.requireActual('./expoRouter'),
}));
jest.mock('expo-router', () => jest.requireActual('./expoRouter'));
