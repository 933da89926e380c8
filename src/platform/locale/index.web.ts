import { watchForeground } from '../appState';
import type { DeviceLocale } from './types';

// expo-localization builds several formatters for every language of the browser at each call: too slow for list rows.
export const getExpoLocale: DeviceLocale['getExpoLocale'] = () =>
  navigator.languages[0] || navigator.language || undefined;

// Cached: reading it creates a formatter, which takes longer than formatting the date.
let timeZone: string | undefined;
watchForeground({ onReturn: () => (timeZone = undefined) });

export const getDeviceTimeZone: DeviceLocale['getDeviceTimeZone'] = () =>
  (timeZone ??= new Intl.DateTimeFormat().resolvedOptions().timeZone || undefined);
