/** Feature flags that the service sets for individual members. */
export const ExperimentalFeatures = {
  /** The assistant. Only the cellar chat checks this: the button on a wine's details shows without it. */
  TOLVANE: 'tolvane',
  /** The assistant's question for similar wines. */
  TOLVANE_SIMILAR: 'tolvane-similar',
  /** The chat about the cellar; needs `TOLVANE` too. */
  TOLVANE_CELLAR: 'tolvane-cellar',
  STREAMLINED_CONSUME_BOTTLES: 'streamlined-consume-bottles',
  STREAMLINED_RELOCATE: 'streamlined-relocate',
  STREAMLINED_ACCEPT_DELIVERY: 'streamlined-accept-delivery',
} as const;
export type ExperimentalFeature = (typeof ExperimentalFeatures)[keyof typeof ExperimentalFeatures];

/** False for the empty placeholder before the member's own profile has loaded. */
export const isProfileWithiUser = (profile: { iUser?: number | string | null } | null | undefined) =>
  Boolean(profile?.iUser);
