import NetInfo from '@react-native-community/netinfo';

/** Reports every change of the connection; an unknown state counts as offline. Returns what ends the watch. */
export const watchConnection = (onChange: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => onChange(isConnected === true));
