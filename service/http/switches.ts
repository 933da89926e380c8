import { millisPerDay } from '@/utils/isoDates';

/** A response that a test has planned instead of the real one. */
type PlannedResponse = {
  method: string;
  /** "*" matches any text. The leading "/api" is optional. */
  path: string;
  times: number;
  status?: number;
  body?: unknown;
  /** Milliseconds. */
  delay?: number;
  noAnswer?: boolean;
  noBody?: boolean;
};

export type LoggedRequest = {
  order: number;
  time: string;
  method: string;
  path: string;
  query: unknown;
  headers: unknown;
  /** Missing if the request was rejected before its body was parsed. */
  body?: unknown;
};

/** Lets tests and developers make the service misbehave, and read which requests it got. */
export type Switches = {
  planned: PlannedResponse[];
  /** Milliseconds. */
  tokenLifetime: number;
  refuseRefresh: boolean;
  nextLabelResult: number;
  requests: LoggedRequest[];
  /** Sends strings for numbers and `null` for missing values. Survives a reset. */
  otherForms?: boolean;
};

export const defaultSwitches = (): Switches => ({
  planned: [],
  tokenLifetime: millisPerDay,
  refuseRefresh: false,
  nextLabelResult: 0,
  requests: [],
});
