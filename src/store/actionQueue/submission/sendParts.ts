import { getSessionId } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import { trackOutcome } from '@/api/client/trackOutcome';
import { batchRenders } from '@/store/batchRenders';
import type { AppDispatch } from '@/store/store';
import { describeError } from '@/utils/describeError';

import { unlockQueueItems } from '../actionQueueSlice';

/** More requests would wait for each other, some of them until they time out. */
const MAX_CONCURRENT_REQUESTS = 6;

let running = 0;
const waiting: (() => void)[] = [];

/** The limit applies to all submissions together. */
async function runInSlot(run: () => Promise<void>) {
  if (running < MAX_CONCURRENT_REQUESTS) running += 1;
  else await new Promise<void>((resolve) => waiting.push(resolve));
  await run();
  const next = waiting.shift();
  if (next) next();
  else running -= 1;
}

export type SubmissionPart = {
  /** Items that leave the queue once the request succeeds. */
  ids: string[];
  send: (dispatch: AppDispatch) => Promise<void>;
};

/**
 * Sends the requests of a submission, and waits until all of them have ended. Once the service stops responding, or the
 * member's session has ended, the remaining ones fail without being sent. Returns the ids of the failed items, which
 * stay locked until the caller unlocks them.
 */
export const sendParts =
  (parts: readonly SubmissionPart[], session = getSessionId()) =>
  async (dispatch: AppDispatch): Promise<string[]> => {
    const failed: string[] = [];
    let lostResponses = 0;

    const sendOne =
      ({ ids, send }: SubmissionPart) =>
      async (dispatch: AppDispatch) => {
        let areDone = false;
        if (lostResponses < MAX_CONCURRENT_REQUESTS && getSessionId() === session) {
          try {
            await trackOutcome(ids, () => send(dispatch));
            areDone = true;
            lostResponses = 0;
          } catch (error) {
            lostResponses = (error as RequestError).status ? 0 : lostResponses + 1;
            console.warn('A part of the queue was not saved', describeError(error));
          }
        }
        if (areDone) dispatch(unlockQueueItems({ ids, areDone }));
        else failed.push(...ids);
      };

    await Promise.all(parts.map((part) => runInSlot(() => dispatch(batchRenders(sendOne(part))))));
    return failed;
  };
