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

type LoggedRequest = {
  order: number;
  time: string;
  method: string;
  path: string;
  query: unknown;
  headers: unknown;
  body: unknown;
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
};

export const DAY_IN_MS = 86_400_000;

export const defaultSwitches = (): Switches => ({
  planned: [],
  tokenLifetime: DAY_IN_MS,
  refuseRefresh: false,
  nextLabelResult: 0,
  requests: [],
});

const matches = (pattern: string, path: string) =>
  new RegExp(
    `^${pattern
      .split('*')
      .map((text) => text.replace(/[.+?^${}()|[\]\\]/g, '\\$&'))
      .join('.*')}$`,
  ).test(path);

/** The planned answer for this request, which is used up by it. */
export function takePlanned({ planned }: Switches, method: string, path: string) {
  const answer = planned.find(
    (one) =>
      one.times > 0 &&
      one.method.toUpperCase() === method &&
      (matches(one.path, path) || matches(one.path, path.replace(/^\/api/, ''))),
  );
  if (answer) answer.times -= 1;
  return answer;
}
