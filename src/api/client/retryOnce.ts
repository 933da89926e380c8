import { sendAndCheck } from './sendAndCheck';

/** Sends an idempotent change a second time when its response is lost. */
export async function retryOnce<Result>(send: () => Promise<Result>) {
  const attempt = async () => ({ result: await send() });
  const { result } = await sendAndCheck(attempt, attempt);
  return result;
}
