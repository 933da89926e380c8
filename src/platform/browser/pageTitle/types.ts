/**
 * Shows the title of the current screen as the browser's page title and announces it to screen readers. Calls
 * `readTitle` once the screen has settled.
 */
export type ShowPageTitle = (readTitle: () => string | undefined) => void;
