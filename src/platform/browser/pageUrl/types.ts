export type PageUrl = {
  /** Where the browser's page was opened; nothing on phones. */
  opened: string | undefined;
  /** Has a page that stands in every tab come back in this one when it is loaded again. */
  keepTab: (tab: string) => void;
};
