/** Announces a message to screen readers; `queue` lets them finish the current one first. */
export type Speak = (message: string, queue: boolean) => void;
