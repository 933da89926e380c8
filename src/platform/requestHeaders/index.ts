import type { RequestHeaders } from './types';

/** The service knows the app by this text; it is no version and never changes. */
export const requestHeaders: RequestHeaders = { 'User-Agent': 'Expo/2.18.4.101 CFNetwork/1220.1 Darwin/19.6.0' };

/** By this text the hosts of short links know that the app asks. */
export const linkHeaders: RequestHeaders = { 'User-Agent': 'quorvel' };
