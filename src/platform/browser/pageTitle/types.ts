/**
 * Tells members with a browser which screen is in front, by the name of the page and through their screen reader. It asks
 * for the title once the screen has settled.
 */
export type ShowPageTitle = (readTitle: () => string | undefined) => void;
