export type Attribution = {
  /** The parameters are sent with every session and event from then on. */
  start: (appToken: string, partnerParameters: Record<string, string>) => void;
  stop: () => void;
  trackEvent: (eventToken: string) => void;
  processLink: (link: string) => void;
};
