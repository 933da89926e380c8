/** Sort orders of tasting notes. Professional reviews support the first four. */
export const notesSortByValues = {
  recentFirst: 1,
  recentLast: 2,
  scoreFirst: 3,
  scoreLast: 4,
  mostComments: 5,
  newestComments: 6,
  mostHelpful: 7,
  fewestHelpful: 8,
} as const;
export type NotesSortBy = keyof typeof notesSortByValues;
export type NotesSortByValue = (typeof notesSortByValues)[NotesSortBy];

/** Maximum number of characters by kind of note. */
export const NOTE_LENGTHS = {
  PRIVATE: 6144,
  TASTING: 6144,
  BOTTLE: 255,
  PURCHASE: 255,
  CONSUMPTION: 512,
} as const;
