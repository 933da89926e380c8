import { startTransition } from 'react';

const waiting = new Set<() => void>();

function runAll() {
  const runs = [...waiting];
  waiting.clear();
  // In one transition, so that all changes take a single render.
  startTransition(() => runs.forEach((run) => run()));
}

/** Runs after the next frame has been painted. Returns a function that cancels it. */
export function afterFrame(run: () => void): () => void {
  // Animation frame callbacks run before the frame is painted, hence the timeout.
  if (!waiting.size) requestAnimationFrame(() => setTimeout(runAll));
  waiting.add(run);
  return () => void waiting.delete(run);
}
