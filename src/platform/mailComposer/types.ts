type Mail = {
  /** A name and an address in angle brackets, or the address alone. */
  recipient: string;
  subject: string;
  /** Plain text */
  body: string;
};

/** Opens a new mail in the member's own mail app. Whether they send it isn't reported. */
export type MailComposer = {
  isAvailable: () => Promise<boolean>;
  /** Never rejects. */
  compose: (mail: Mail) => Promise<void>;
};
