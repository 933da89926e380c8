import type { OpenSystemSettings } from './types';

/** A page cannot open the browser's settings; the mark shows that it was asked for. */
export const openSystemSettings: OpenSystemSettings = () => void performance.mark('system settings opened');
