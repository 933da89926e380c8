/** Features that the service switches on for single members. */
export const ExperimentalFeatures = {
  /** The assistant on a wine's details. */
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

/** False for the empty profile that stands in until the member's own has been fetched. */
export const isProfileWithiUser = (profile: { iUser?: number | string | null } | null | undefined) =>
  Boolean(profile?.iUser);
