import type { RunNext } from './types';

/** Before the next frame: a timer would have to wait until that is drawn. */
export const runNext: RunNext = (run) => {
  const { port1, port2 } = new MessageChannel();
  port1.onmessage = () => {
    port1.close();
    run();
  };
  port2.postMessage(undefined);
};
