import type { UseBackSwipe } from './types';

/** No-op: browsers go back in their history, which `watchBackKey` reports. */
export const useBackSwipe: UseBackSwipe = () => {};
