type SharedLink = {
  /** Of the sheet */
  title: string;
  url: string;
  message?: string;
};

/** "copied" where there is no share sheet: the link is in the clipboard, and the app has to say so. */
type ShareOutcome = 'shared' | 'copied' | 'dismissed' | 'failed';

/** Lets the member share a link with another app. Never rejects. */
export type OpenShareSheet = (link: SharedLink) => Promise<ShareOutcome>;
