let queue: (() => unknown)[] = [];
/** How many timers are still to run: one for each navigation. */
let timers = 0;

function runNext() {
  const [navigate, ...others] = queue;
  queue = [];
  navigate?.();
  // After the navigations that this one has queued.
  queue.push(...others);
}

/**
 * Runs a navigation, or queues it if the current event has already navigated. During one event, the router would compute
 * both from the same screens, and browsers would store a single history entry for them.
 */
export function queueNavigation(navigate: () => unknown): void {
  const hasNavigated = timers > 0;
  queue.push(navigate);
  timers++;
  // Due together, or the screens between would show for a moment. Android runs them in any order.
  setTimeout(() => {
    timers--;
    runNext();
  });
  if (!hasNavigated) runNext();
}
