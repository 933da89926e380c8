export const ENGLISH = 'en';
export const ENGLISH_US = 'en-US';
export const ENGLISH_LCID = 1033;

/** Values for messages that take the product's name as an argument, so that it isn't translated. */
export const DO_NOT_TRANSLATE_QUORVEL = { quorVel: 'Quorvel' } as const;
