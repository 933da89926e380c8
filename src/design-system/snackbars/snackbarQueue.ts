import type { SnackbarMessage } from '@/store/messages/snackbarSlice';

/** Senders may reuse an `id` for several messages, so each entry has its own `key`. */
type QueuedMessage = SnackbarMessage & { key: number; startTime: number; initialTimeout: number };

/** Newest first. */
export type SnackbarQueue = readonly QueuedMessage[];

let received = 0;

/** "Unable to save" is no longer true once a retry has succeeded. */
const isOutdatedBy = (message: SnackbarMessage) => (earlier: SnackbarMessage) =>
  earlier.id === message.id && earlier.type === 'error' && message.type !== 'error';

export function addMessage(queue: SnackbarQueue, message: SnackbarMessage): SnackbarQueue {
  received += 1;
  const isOutdated = isOutdatedBy(message);
  return [
    { ...message, key: received, startTime: Date.now(), initialTimeout: message.timeout },
    ...queue.filter((earlier) => !isOutdated(earlier)),
  ];
}

export const removeKey = (queue: SnackbarQueue, key: number) => queue.filter((message) => message.key !== key);

export const removeId = (queue: SnackbarQueue, id: string) => queue.filter((message) => message.id !== id);

/** Removes messages whose actions are for the member who was signed in. */
export const removeMemberActions = (queue: SnackbarQueue) =>
  queue.filter(({ action1, action2 }) => [action1, action2].every((action) => !action || action.isForAnybody));
