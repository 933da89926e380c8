import { startTransition } from 'react';

const waiting = new Set<() => void>();

function runAll() {
  const runs = [...waiting];
  waiting.clear();
  // Together, so that what they change is drawn once.
  startTransition(() => runs.forEach((run) => run()));
}

/** Runs once the next frame is on the screen. Returns a function that calls it off. */
export function afterFrame(run: () => void): () => void {
  // A frame is drawn after the callbacks that ask for it.
  if (!waiting.size) requestAnimationFrame(() => setTimeout(runAll));
  waiting.add(run);
  return () => void waiting.delete(run);
}
