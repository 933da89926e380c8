export type LockPortrait = () => Promise<void>;
/** Lets the screen turn with the device again. */
export type UnlockOrientation = () => Promise<void>;
