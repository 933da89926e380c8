export type PageAddress = {
  /** Where the browser's page was opened; nothing on phones. */
  opened: string | undefined;
  /** Has a page that stands in every tab come back in this one when it is loaded again. */
  keepTab: (tab: string) => void;
  /** Where the address "/" leads. From now on the app starts there at once; with nothing, the router finds out. */
  keepStart: (address: string | undefined) => void;
};
