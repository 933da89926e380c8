/** Loads the app's code anew: what is held only in memory is lost. */
export type RestartApp = () => void;
