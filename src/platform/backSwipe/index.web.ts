import type { UseBackSwipe } from './types';

/** A browser goes back in its own history, of which the back key's watchers hear. */
export const useBackSwipe: UseBackSwipe = () => {};
