type Mail = {
  /** A name and an address in angle brackets, or the address alone. */
  recipient: string;
  subject: string;
  /** Plain text */
  body: string;
};

/** Lets the member write a mail in an app of their own. What they do with it there, nobody tells. */
export type MailComposer = {
  isAvailable: () => Promise<boolean>;
  /** Never rejects. */
  compose: (mail: Mail) => Promise<void>;
};
