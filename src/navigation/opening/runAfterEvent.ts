/**
 * Runs after the current event. In browsers, all screens opened during one event share a history entry: going back
 * couldn't close only the second one.
 */
export const runAfterEvent = (run: () => unknown) => void setTimeout(run);
