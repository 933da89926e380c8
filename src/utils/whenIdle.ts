/** Runs low-priority work when idle, after two seconds at the latest. Not every browser has `requestIdleCallback`. */
export const whenIdle = (run: () => void) =>
  'requestIdleCallback' in globalThis ? requestIdleCallback(run, { timeout: 2000 }) : setTimeout(run, 1000);
