/** Loads the page anew, at its own address, if the service has another build of the app by now. */
export type TakeNewerApp = () => Promise<void>;
