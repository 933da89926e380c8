import type { Outcome, RequestError } from './handleResponse';

const outcomes = new Map<string, Outcome>();

/** Whether the changes of a form or queue item may have been saved although its latest request failed. */
export function mayBeSaved(id: string) {
  const outcome = outcomes.get(id);
  return outcome !== 'failed' && outcome;
}

/** Sends a request, and records its outcome for `mayBeSaved`. */
export async function trackOutcome<Result>(ids: readonly string[], request: () => Promise<Result>): Promise<Result> {
  try {
    const result = await request();
    ids.forEach((id) => outcomes.delete(id));
    return result;
  } catch (error) {
    const { outcome } = error as RequestError;
    if (outcome) ids.forEach((id) => outcomes.set(id, outcome));
    throw error;
  }
}
