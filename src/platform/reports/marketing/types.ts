/** The outside service that sends the members' mails and messages. Without a key in the configuration it is left alone. */
export type Marketing = {
  /** `openLink` gets the links that the service hands to the app. */
  initialise: (openLink: (link: string) => void) => void;
  /** `token` is the member's own at that service. */
  setMember: (email: string, token: string) => void;
  /** Lets the service count the press on a link of its mails. */
  handleAppLink: (link: string) => Promise<void>;
};
