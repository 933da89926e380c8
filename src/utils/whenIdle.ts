/** Runs what can wait while nobody waits for anything, within two seconds. Not every browser tells when it is idle. */
export const whenIdle = (run: () => void) =>
  'requestIdleCallback' in globalThis ? requestIdleCallback(run, { timeout: 2000 }) : setTimeout(run, 1000);
