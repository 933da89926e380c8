import { getSessionId } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import type { AppDispatch } from '@/store/store';
import { describeFailure } from '@/utils/describeFailure';

import { settleQueueItems } from '../actionQueueSlice';

/** More of them would wait for each other, and some longer than a request may take. */
const MOST_AT_ONCE = 6;

let running = 0;
const waiting: (() => void)[] = [];

/** Holds for all submissions together. */
async function takePlace(run: () => Promise<void>) {
  if (running < MOST_AT_ONCE) running += 1;
  else await new Promise<void>((resolve) => waiting.push(resolve));
  await run();
  const next = waiting.shift();
  if (next) next();
  else running -= 1;
}

/** Each change of the queue draws its list anew. What ends within this time leaves together. */
const SETTLING_MS = 200;

/** Gives the functions that note items whose request has succeeded, and that take all of those out of the queue. */
function createSettling(dispatch: AppDispatch) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const done: string[] = [];
  const settle = () => {
    clearTimeout(timer);
    timer = undefined;
    if (done.length) dispatch(settleQueueItems({ ids: done.splice(0), areDone: true }));
  };
  const note = (ids: string[]) => {
    done.push(...ids);
    timer ??= setTimeout(settle, SETTLING_MS);
  };
  return { note, settle };
}

export type SubmissionPart = {
  /** The items that leave the queue once the request has succeeded. */
  ids: string[];
  send: () => Promise<void>;
};

/**
 * Sends the requests of a submission, and waits until all of them have ended. Once the service has fallen silent, or
 * the member's session is over, the others fail without being sent. Gives the ids of the items that have failed: they
 * stay under way until the caller has settled them.
 */
export const sendParts =
  (parts: readonly SubmissionPart[], session = getSessionId()) =>
  async (dispatch: AppDispatch): Promise<string[]> => {
    const failed: string[] = [];
    const { note, settle } = createSettling(dispatch);
    let silences = 0;

    const sendOne = async ({ ids, send }: SubmissionPart) => {
      let areDone = false;
      if (silences < MOST_AT_ONCE && getSessionId() === session) {
        try {
          await send();
          areDone = true;
          silences = 0;
        } catch (failure) {
          silences = (failure as RequestError).status ? 0 : silences + 1;
          console.warn('A part of the queue was not saved', describeFailure(failure));
        }
      }
      if (areDone) note(ids);
      else failed.push(...ids);
    };

    await Promise.all(parts.map((part) => takePlace(() => sendOne(part))));
    settle();
    return failed;
  };
