import { IterableInAppMessageType } from '@/constants/inboxMessages';
import { flag, id, needed, number, or, record, rows, text, type Read } from '@/utils/answers/reading';

const action = record({ name: needed(text), type: or(text, '') });
export type InboxMessageAction = Read<typeof action>;

const payload = record({
  type: or(text, ''),
  /** Name of an icon. */
  icon: text,
  /** Route path opened instead of the body. */
  link: text,
  actions: rows(action),
  requesterId: id,
  requesterUsername: text,
  noteOwnerName: text,
  wineName: text,
  commenterName: text,
  commenterProfilePhotoUrl: text,
  source: text,
  importBatchId: text,
});
export type InboxMessagePayload = Read<typeof payload>;

/** A message in the inbox, as sent by the messaging service. Its authors can put anything into it. */
const message = record({
  messageId: needed(text),
  read: or(flag, true),
  /** Milliseconds since the epoch, 0 if unknown. */
  createdAt: or(number, 0),
  expiresAt: or(number, 0),
  saveToInbox: or(flag, true),
  inboxMetadata: or(record({ title: or(text, ''), subtitle: or(text, '') }), { title: '', subtitle: '' }),
  content: or(record({ html: or(text, ''), payload: or(payload, { type: '' }) }), { html: '', payload: { type: '' } }),
});
export type InboxMessage = Read<typeof message>;

const readMessages = rows(message);

/** Rows of these types have content even without a title and subtitle. */
const kindsWithContent = new Set<string>(
  Object.values(IterableInAppMessageType).filter((kind) => kind !== IterableInAppMessageType.Default),
);

const hasContent = ({ inboxMetadata: { title, subtitle }, content }: InboxMessage) =>
  title !== '' || subtitle !== '' || kindsWithContent.has(content.payload.type);

/** Deduplicated, in the order of the service. */
export function inboxMessages(list: unknown): InboxMessage[] | undefined {
  const messages = readMessages(list)?.filter(hasContent);
  return messages && [...new Map(messages.map((entry) => [entry.messageId, entry])).values()];
}
