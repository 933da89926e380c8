import type { RequestHeaders } from './types';

/** The service identifies the app by this value; it isn't a version and never changes. */
export const requestHeaders: RequestHeaders = { 'User-Agent': 'Expo/2.18.4.101 CFNetwork/1220.1 Darwin/19.6.0' };

/** Identifies the app to the hosts of short links. */
export const linkHeaders: RequestHeaders = { 'User-Agent': 'quorvel' };
