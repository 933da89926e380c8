export type Attribution = {
  /** The parameters go along with every visit that is reported from then on. */
  start: (appToken: string, partnerParameters: Record<string, string>) => void;
  stop: () => void;
  trackEvent: (eventToken: string) => void;
  processLink: (link: string) => void;
};
