type SharedLink = {
  /** Of the sheet */
  title: string;
  url: string;
  message?: string;
};

/** "copied" where no sheet exists: the link lies in the clipboard, and the app has to say so. */
type ShareOutcome = 'shared' | 'copied' | 'dismissed' | 'failed';

/** Lets the member hand a link to another app. Never rejects. */
export type OpenShareSheet = (link: SharedLink) => Promise<ShareOutcome>;
