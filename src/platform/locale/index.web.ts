import type { DeviceLocale } from './types';

// expo-localization builds several formatters for every language of the browser at each call: too slow for list rows.
export const getExpoLocale: DeviceLocale['getExpoLocale'] = () =>
  navigator.languages[0] || navigator.language || undefined;

export const getDeviceLanguage: DeviceLocale['getDeviceLanguage'] = () => getExpoLocale()?.split('-')[0];

export const getDeviceTimeZone: DeviceLocale['getDeviceTimeZone'] = () =>
  new Intl.DateTimeFormat().resolvedOptions().timeZone || undefined;
