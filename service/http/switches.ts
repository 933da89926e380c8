import { millisPerDay } from '@/utils/isoDates';

/** An answer that a test has asked for in place of the true one. */
type PlannedAnswer = {
  method: string;
  /** "*" stands for any text; the "/api" in front may be left out. */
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
  /** Absent when the request was refused before its body was read. */
  body?: unknown;
};

/** What tests and developers set to make the service misbehave, and what they read to see what it was asked. */
export type Switches = {
  planned: PlannedAnswer[];
  /** Milliseconds. */
  tokenLifetime: number;
  refuseRefresh: boolean;
  /** Which of the label results comes next. */
  nextLabelResult: number;
  requests: LoggedRequest[];
  /** Sends the other forms that answers may have: texts for numbers, null for what is missing. Outlasts a reset. */
  otherForms?: boolean;
};

export const defaultSwitches = (): Switches => ({
  planned: [],
  tokenLifetime: millisPerDay,
  refuseRefresh: false,
  nextLabelResult: 0,
  requests: [],
});
