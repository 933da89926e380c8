export type PageUrl = {
  /** Path and query with which the browser's page was opened; undefined on phones. */
  opened: string | undefined;
  /** Remembers the app's current tab: after a reload, pages that exist in every tab reopen in it. */
  saveTab: (tab: string) => void;
};
