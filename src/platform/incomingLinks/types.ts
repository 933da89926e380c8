export type IncomingLinks = {
  getStartingLink: () => Promise<string | undefined>;
  /** Reports links that arrive while the app runs. Returns the unsubscribe function. */
  watchLinks: (onLink: (link: string) => void) => () => void;
};
