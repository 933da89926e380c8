/** Reloads the app's code: state that is only in memory is lost. */
export type RestartApp = () => void;
