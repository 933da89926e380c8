import { hide, preventAutoHideAsync } from 'expo-splash-screen';

import type { SplashScreen } from './types';

export const splashScreen: SplashScreen = {
  hold: () => void preventAutoHideAsync(),
  hide,
};
