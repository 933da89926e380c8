import { Asset } from 'expo-asset';

import type { SplashScreen } from './types';

/**
 * A browser has none: the logo stands in the empty page. The marks tell measurements when the app was ready, and
 * `index.js` when to load the other screens.
 */
export const splashScreen: SplashScreen = {
  hold() {
    performance.mark('splash screen held');
    const { uri } = Asset.fromModule(require('@/assets/images/splash-icon.png'));
    Object.assign(document.body.style, {
      backgroundImage: `url("${uri}")`,
      backgroundPosition: 'center',
      backgroundRepeat: 'no-repeat',
      backgroundSize: '200px',
    });
  },
  hide() {
    performance.mark('splash screen hidden');
    document.body.style.backgroundImage = '';
  },
};
