import { Asset } from 'expo-asset';

import type { SplashScreen } from './types';

/** Browsers have none: this shows the logo on the empty page. */
export const splashScreen: SplashScreen = {
  keepVisible() {
    const { uri } = Asset.fromModule(require('@/assets/images/splash-icon.png'));
    Object.assign(document.body.style, {
      backgroundImage: `url("${uri}")`,
      backgroundPosition: 'center',
      backgroundRepeat: 'no-repeat',
      backgroundSize: '200px',
    });
  },
  hide() {
    document.body.style.backgroundImage = '';
  },
};
