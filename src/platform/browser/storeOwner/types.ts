/** Whose session the records on the device belong to, where the app can run more than once at a time. */
export type StoreOwner = {
  /** Whether it is the session of this running app. */
  isOwner(): boolean;
  /** From now on it is. */
  takeOver(): void;
};
