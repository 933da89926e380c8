/** Once, at the start: a press is for what lay beneath the finger as it came down, also when that has moved since. */
export type FollowMovedPresses = () => void;
