import { getCalendars, getLocales, type Locale } from 'expo-localization';

import { watchForeground } from '../appState';
import type { DeviceLocale } from './types';

// Cached: the system looks up currencies, units and more on each call, too slow for every date and amount in a list.
let locale: Locale | undefined;
let timeZone: string | undefined;
const getLocale = () => (locale ??= getLocales()[0]);

watchForeground({ onReturn: () => (locale = timeZone = undefined) });

export const getExpoLocale: DeviceLocale['getExpoLocale'] = () => getLocale()?.languageTag || undefined;

export const getDeviceTimeZone: DeviceLocale['getDeviceTimeZone'] = () =>
  (timeZone ??= getCalendars()[0]?.timeZone || undefined);
