import NetInfo from '@react-native-community/netinfo';

import type { IsOffline, WatchConnection } from './types';

const EVENTS = ['online', 'offline'];

/**
 * In Chromium the package is only notified when the speed of the connection changes. That may be before the browser
 * itself is online again, or not at all.
 */
export const watchConnection: WatchConnection = (onChange) => {
  const report = () => onChange(navigator.onLine);
  const stop = NetInfo.addEventListener(report);
  for (const event of EVENTS) window.addEventListener(event, report);
  return () => {
    stop();
    for (const event of EVENTS) window.removeEventListener(event, report);
  };
};

export const isOffline: IsOffline = async () => !navigator.onLine;
