import { getCalendars, getLocales, type Locale } from 'expo-localization';

import { watchForeground } from '../appState';
import type { DeviceLocale } from './types';

// The system looks up currencies, units and more for each answer: too slow for every date and amount of a list.
let locale: Locale | undefined;
const getLocale = () => (locale ??= getLocales()[0]);

watchForeground({ onReturn: () => (locale = undefined) });

export const getExpoLocale: DeviceLocale['getExpoLocale'] = () => getLocale()?.languageTag || undefined;

export const getDeviceLanguage: DeviceLocale['getDeviceLanguage'] = () => getLocale()?.languageCode || undefined;

export const getDeviceTimeZone: DeviceLocale['getDeviceTimeZone'] = () => getCalendars()[0]?.timeZone || undefined;
