export const DEBOUNCE_TIME_MS = 1500;

/** Leading edge only: the first press acts immediately, repeated ones are ignored. */
export const DEBOUNCE_OPTIONS: { edges: ['leading'] } = { edges: ['leading'] };

export const ANIMATION_DELAY_MS = 3000;

/** Distance from the end at which lists load the next page, as a fraction of their visible length. */
export const ON_END_REACHED_THRESHOLD = 0.2;
