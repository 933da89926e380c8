/** The app store's own question for a rating. The store decides whether and how often it really shows. */
export type StoreReviewPrompt = {
  isAvailable: () => Promise<boolean>;
  canAct: () => Promise<boolean>;
  show: () => Promise<void>;
};
