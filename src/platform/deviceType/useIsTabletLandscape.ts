import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';

import { getIsTabletLandscape } from '.';

function subscribe(onChange: () => void) {
  const subscription = Dimensions.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** For components: re-renders when the device is rotated. */
export const useIsTabletLandscape = () => useSyncExternalStore(subscribe, getIsTabletLandscape);
