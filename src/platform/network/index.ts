import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';

import type { IsOffline, WatchConnection } from './types';

export const watchConnection: WatchConnection = (onChange) =>
  NetInfo.addEventListener(({ isConnected }) => onChange(isConnected === true));

// Not `isConnected`, which is also false while the state is unknown.
export const isOffline: IsOffline = async () => (await NetInfo.fetch()).type === NetInfoStateType.none;
