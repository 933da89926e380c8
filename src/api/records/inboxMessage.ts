import { IterableInAppMessageType } from '@/constants/inboxMessages';
import { flag, id, required, number, withDefault, record, rows, text, type Infer } from '@/utils/parsing/schema';

const action = record({ name: required(text), type: withDefault(text, '') });
export type InboxMessageAction = Infer<typeof action>;

const payload = record({
  type: withDefault(text, ''),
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
export type InboxMessagePayload = Infer<typeof payload>;

/** A message in the inbox, as sent by the messaging service. Its authors can put anything into it. */
const message = record({
  messageId: required(text),
  read: withDefault(flag, true),
  /** Milliseconds since the epoch, 0 if unknown. */
  createdAt: withDefault(number, 0),
  expiresAt: withDefault(number, 0),
  saveToInbox: withDefault(flag, true),
  inboxMetadata: withDefault(record({ title: withDefault(text, ''), subtitle: withDefault(text, '') }), {
    title: '',
    subtitle: '',
  }),
  content: withDefault(record({ html: withDefault(text, ''), payload: withDefault(payload, { type: '' }) }), {
    html: '',
    payload: { type: '' },
  }),
});
export type InboxMessage = Infer<typeof message>;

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
