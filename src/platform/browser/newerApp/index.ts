import type { TakeNewerApp } from './types';

/** Phones have all of the app's files. */
export const takeNewerApp: TakeNewerApp = async () => {};
