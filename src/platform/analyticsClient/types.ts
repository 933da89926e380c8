export type AnalyticsClient = {
  init: () => Promise<void>;
  identify: (distinctId: string) => Promise<void>;
  getPeople: () => { set: (property: string, value: unknown) => void };
  track: (event: string, properties: Record<string, unknown>) => void;
  getDistinctId: () => Promise<string>;
};

export type CreateAnalyticsClient = (projectToken: string) => AnalyticsClient;
