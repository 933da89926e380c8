export type AnalyticsClient = {
  identify: (distinctId: string) => void;
  setPeopleProperty: (property: string, value: unknown) => void;
  track: (event: string, properties: Record<string, unknown>) => void;
  getDistinctId: () => Promise<string>;
};

export type CreateAnalyticsClient = (projectToken: string) => AnalyticsClient;
