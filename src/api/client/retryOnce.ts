import { enqueueChange } from './enqueueChange';
import type { RequestError } from './handleResponse';
import { makeCorrectable } from './makeCorrectable';
import { sendAndCheck } from './sendAndCheck';

/**
 * Sends an idempotent change, and a second time when its response is lost. Newer changes of the same subject wait: the
 * retry would overwrite them. `isReplaceable` is false if the request contains only changed fields: the next one may leave
 * some of them as they are, so the form is locked until a retry.
 */
export function retryOnce<Result>(
  subject: string,
  send: () => Promise<Result>,
  { isReplaceable = true } = {},
): Promise<Result> {
  const attempt = async () => ({ result: await send() });
  const change = enqueueChange(subject, async () => (await sendAndCheck(attempt, attempt)).result);
  return change.catch((error: RequestError) => {
    if (isReplaceable) return makeCorrectable(error);
    // May be due to what the member has entered, which must remain editable.
    if (error.status === 500) error.outcome = 'failed';
    throw error;
  });
}
