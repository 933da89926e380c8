import { holdSession } from './apiClient';

/** By subject its latest change, settled. */
const lastChanges: Record<string, Promise<unknown> | undefined> = {};

export const getLastChange = (subject: string) => lastChanges[subject];

/**
 * Sends a change after the ones before it. An older one whose answer, or which itself, came last would put back what was
 * changed since.
 */
export function changeInTurn<Answer>(subject: string, send: () => Promise<Answer>) {
  const checkSession = holdSession();
  const sendInTurn = async () => {
    await lastChanges[subject];
    checkSession();
    return send();
  };
  const change = sendInTurn();
  lastChanges[subject] = change.catch(() => undefined);
  return change;
}
