/**
 * Opens a screen once the current event has been dealt with. In browsers all screens that open during one event share
 * one entry of the history: a second one that opens with the first could not be left by going back.
 */
export const runAfterEvent = (run: () => unknown) => void setTimeout(run);
