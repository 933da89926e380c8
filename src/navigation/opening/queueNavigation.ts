let queue: (() => unknown)[] = [];
let hasNavigated = false;

function runNext() {
  const [navigate, ...others] = queue;
  hasNavigated = !!navigate;
  if (!navigate) return;
  // One timer for all: Android runs those of the same millisecond in any order.
  setTimeout(runNext);
  queue = [];
  navigate();
  // After the navigations that this one has queued.
  queue.push(...others);
}

/**
 * Runs a navigation, or queues it if the current event has already navigated. During one event, the router would compute
 * both from the same screens, and browsers would store a single history entry for them.
 */
export function queueNavigation(navigate: () => unknown): void {
  queue.push(navigate);
  if (!hasNavigated) runNext();
}
