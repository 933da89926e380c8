import { BackHandler } from 'react-native';

import type { WatchBackKey } from './types';

export const watchBackKey: WatchBackKey = (onBack) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', onBack);
  return () => subscription.remove();
};

export const watchPhoneBackKey: WatchBackKey = (onBack) => watchBackKey(onBack);
