import { BackHandler } from 'react-native';

import type { WatchBackKey } from './types';

/** The system tells of its key without being asked. */
export const listenForBackKey = () => {};

export const watchBackKey: WatchBackKey = (onBack) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', onBack);
  return () => subscription.remove();
};
