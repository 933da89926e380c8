export type IncomingLinks = {
  /** The link that started the app, if one did. */
  getStartingLink: () => Promise<string | undefined>;
  /** Tells of the links that come while the app runs. Returns what ends the watch. */
  watchLinks: (onLink: (link: string) => void) => () => void;
};
