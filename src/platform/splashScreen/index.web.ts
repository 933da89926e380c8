import type { SplashScreen } from './types';

/** A browser has none: the marks tell measurements when the app was ready. */
export const splashScreen: SplashScreen = {
  hold: () => void performance.mark('splash screen held'),
  hide: () => void performance.mark('splash screen hidden'),
};
