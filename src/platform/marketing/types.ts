/** The outside service that sends the members' mails and messages. */
export type Marketing = {
  /** Lets the service count the press on a link of its mails. */
  handleAppLink: (link: string) => Promise<void>;
};
