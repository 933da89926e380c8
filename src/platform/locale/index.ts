import { getCalendars, getLocales } from 'expo-localization';
import type { DeviceLocale } from './types';

export const getExpoLocale: DeviceLocale['getExpoLocale'] = () => getLocales()[0]?.languageTag || undefined;

export const getDeviceLanguage: DeviceLocale['getDeviceLanguage'] = () => getLocales()[0]?.languageCode || undefined;

export const getDeviceTimeZone: DeviceLocale['getDeviceTimeZone'] = () => getCalendars()[0]?.timeZone || undefined;
