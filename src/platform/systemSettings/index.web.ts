import type { OpenSystemSettings } from './types';

/** A page can't open the browser's settings; the mark records the call. */
export const openSystemSettings: OpenSystemSettings = () => void performance.mark('system settings opened');
