import { enqueueChange } from './enqueueChange';
import { sendAndCheck } from './sendAndCheck';

/**
 * Sends an idempotent change, and a second time when its response is lost. Newer changes of the same subject wait: the
 * retry would overwrite them.
 */
export function retryOnce<Result>(subject: string, send: () => Promise<Result>): Promise<Result> {
  const attempt = async () => ({ result: await send() });
  return enqueueChange(subject, async () => (await sendAndCheck(attempt, attempt)).result);
}
