const WORK_MS = 8;

/** For long work: called often, it waits now and then until what else there is to do is done, a press or a frame. */
export function createBreaks() {
  let started = performance.now();
  return async () => {
    if (performance.now() - started < WORK_MS) return;
    await new Promise((resolve) => setTimeout(resolve));
    started = performance.now();
  };
}
