/** Whose session the stored records belong to: in browsers the app can run in several tabs. */
export type StoreOwner = {
  /** Whether it is the session of this instance of the app. */
  isOwner(): boolean;
  /** Makes it the session of this instance. */
  takeOver(): void;
};
