import type { StartInBrowser } from './types';

export const startInBrowser: StartInBrowser = () => {};
