/** The app store's rating prompt. The store decides whether and how often it really shows. */
export type StoreReviewPrompt = {
  isAvailable: () => Promise<boolean>;
  canAct: () => Promise<boolean>;
  show: () => Promise<void>;
};
