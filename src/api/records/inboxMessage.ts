export type InboxMessageAction = { name: string; type: string };

export type InboxMessagePayload = {
  type: string;
  /** Glyph of the icon font. */
  icon?: string;
  /** Route path opened instead of the body. */
  link?: string;
  actions?: InboxMessageAction[];
  requesterId?: string | number;
  requesterUsername?: string;
  noteOwnerName?: string;
  wineName?: string;
  commenterName?: string;
  commenterProfilePhotoUrl?: string;
  source?: string;
  importBatchId?: string;
};

/** A message of the member's inbox, as the messaging service lists it. */
export type InboxMessage = {
  messageId: string;
  read: boolean;
  /** Milliseconds since the epoch; 0 is no time. */
  createdAt: number;
  expiresAt: number;
  saveToInbox: boolean;
  inboxMetadata: { title: string; subtitle: string };
  content: { html: string; payload: InboxMessagePayload };
};
