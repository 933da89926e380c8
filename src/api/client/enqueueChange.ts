import { createSessionGuard } from './apiClient';
import type { RequestError } from './handleResponse';

/** The latest change of each subject, as a promise that never rejects. Kept after a sign-out: the member may return. */
const lastChanges: Record<string, Promise<unknown> | undefined> = {};

/** Shared by the changes of a subject until the outcome of one of them is unclear. */
const queues: Record<string, { isDead: boolean } | undefined> = {};

export const getLastChange = (subject: string) => lastChanges[subject];

/**
 * Sends the changes of a subject one after the other: an older request or response that arrives last would undo the
 * newer change. Once the outcome of one is unclear, those waiting for it fail: on a dead connection, their timeouts would
 * add up.
 */
export function enqueueChange<Result>(subject: string, send: () => Promise<Result>) {
  const checkSession = createSessionGuard();
  const queue = (queues[subject] ??= { isDead: false });
  const sendAfterPrevious = async () => {
    await lastChanges[subject];
    checkSession();
    if (queue.isDead) throw new Error('The previous change has no response');
    return send().catch((error: RequestError) => {
      // The end of a session cancels changes, too, but the connection may be fine.
      if (error.outcome === 'unclear' && error.name !== 'CanceledError') {
        queue.isDead = true;
        delete queues[subject];
      }
      throw error;
    });
  };
  const change = sendAfterPrevious();
  lastChanges[subject] = change.catch(() => undefined);
  return change;
}
