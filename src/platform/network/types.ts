/** Reports every change of the connection, once its state is known. Returns the unsubscribe function. */
export type WatchConnection = (onChange: (isConnected: boolean) => void) => () => void;

/** Whether there is certainly no connection: an unknown state counts as online. */
export type IsOffline = () => Promise<boolean>;
