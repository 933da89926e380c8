import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';

import { getIsTabletLandscape } from '.';

function subscribe(onChange: () => void) {
  const subscription = Dimensions.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** For components, which would otherwise keep the first answer when the device is turned. */
export const useIsTabletLandscape = () => useSyncExternalStore(subscribe, getIsTabletLandscape);
