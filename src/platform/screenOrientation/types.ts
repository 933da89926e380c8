export type LockPortrait = () => Promise<void>;
export type UnlockOrientation = () => Promise<void>;
