/** The third-party service that sends the members' mails and messages. Unused without a key in the configuration. */
export type Marketing = {
  /** `openLink` receives the links that the service passes to the app. */
  initialise: (openLink: (link: string) => void) => void;
  /** `token` is the member's JWT for the service. */
  setMember: (email: string, token: string) => void;
  /** Lets the service track a press on a link in its mails. */
  handleAppLink: (link: string) => Promise<void>;
};
