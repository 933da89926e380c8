export const DEBOUNCE_TIME_MS = 1500;

/** The first press acts at once; nothing follows when the time runs out. */
export const DEBOUNCE_OPTIONS = { leading: true, trailing: false } as const;

export const ANIMATION_DELAY_MS = 3000;

/** Paged lists ask for more this close to their end, in visible lengths. */
export const ON_END_REACHED_THRESHOLD = 0.2;
