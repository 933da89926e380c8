import { sendAndCheck } from './sendAndCheck';

/** Sends an idempotent change a second time when its response is lost. */
export const retryOnce = (send: () => Promise<unknown>) =>
  sendAndCheck<unknown>(send, async () => {
    await send();
    return true;
  });
