/** Announces a message to screen readers; `queue` lets them finish the current one first. */
export type AnnounceForAccessibility = (message: string, queue: boolean) => void;
