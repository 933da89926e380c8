import NetInfo from '@react-native-community/netinfo';

import type { WatchConnection } from './types';

export const watchConnection: WatchConnection = (onChange) =>
  NetInfo.addEventListener(({ isConnected }) => onChange(isConnected === true));
