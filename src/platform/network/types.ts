/** Reports every change of the connection; an unknown state counts as offline. Returns what ends the watch. */
export type WatchConnection = (onChange: (isConnected: boolean) => void) => () => void;
