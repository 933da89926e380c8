/** Call once, before the router starts: adds what browsers lack compared to phones, such as correct back navigation. */
export type StartInBrowser = () => void;
