/** Once, before the router starts: gives the app in browsers what phones bring along, such as a right way back. */
export type StartInBrowser = () => void;
