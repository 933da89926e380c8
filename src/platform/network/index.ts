import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';

import type { IsOffline, WatchConnection } from './types';

// iPhones would send a request to another company's server every minute, for a field that nothing reads.
NetInfo.configure({ reachabilityShouldRun: () => false });

// Until the system has reported the state, which takes a moment after the start, it is "unknown" and not connected:
// members would read that they are offline.
export const watchConnection: WatchConnection = (onChange) =>
  NetInfo.addEventListener(({ isConnected, type }) => {
    if (type !== NetInfoStateType.unknown) onChange(isConnected === true);
  });

// Not `isConnected`, which is also false while the state is unknown.
export const isOffline: IsOffline = async () => (await NetInfo.fetch()).type === NetInfoStateType.none;
