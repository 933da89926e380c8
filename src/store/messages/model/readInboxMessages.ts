import type { InboxMessage, InboxMessageAction, InboxMessagePayload } from '@/api/records/inboxMessage';
import { IterableInAppMessageType } from '@/constants/inboxMessages';
import { readNumber, readText } from '@/utils/answers/readValue';

type Fields = Record<string, unknown>;

const readRecord = (value: unknown): Fields => (typeof value === 'object' && value !== null ? (value as Fields) : {});

const readAction = (value: unknown): InboxMessageAction[] => {
  const { name, type } = readRecord(value);
  const label = readText(name);
  return label ? [{ name: label, type: readText(type) ?? '' }] : [];
};

function readPayload(value: unknown): InboxMessagePayload {
  const { actions, ...fields } = readRecord(value);
  const texts = Object.fromEntries(Object.entries(fields).map(([name, field]) => [name, readText(field)]));
  return { ...texts, type: texts.type ?? '', actions: Array.isArray(actions) ? actions.flatMap(readAction) : [] };
}

/** Rows of these kinds tell something even when the message itself doesn't. */
const tellingKinds = new Set<unknown>(
  Object.values(IterableInAppMessageType).filter((kind) => kind !== IterableInAppMessageType.Default),
);

function readMessage(value: unknown): InboxMessage[] {
  const { messageId, read, createdAt, expiresAt, saveToInbox, inboxMetadata, content } = readRecord(value);
  const { title, subtitle } = readRecord(inboxMetadata);
  const { html, payload } = readRecord(content);
  const id = readText(messageId);
  if (!id || !(title || subtitle || tellingKinds.has(readRecord(payload).type))) return [];
  return [
    {
      messageId: id,
      read: read !== false,
      createdAt: readNumber(createdAt) ?? 0,
      expiresAt: readNumber(expiresAt) ?? 0,
      saveToInbox: saveToInbox !== false,
      inboxMetadata: { title: readText(title) ?? '', subtitle: readText(subtitle) ?? '' },
      content: { html: readText(html) ?? '', payload: readPayload(payload) },
    },
  ];
}

/** The messages in the order of the service, which lets whoever writes them put anything into them. */
export function readInboxMessages(list: unknown): InboxMessage[] {
  if (!Array.isArray(list)) throw new Error('No list of messages came');
  const messages = new Map(list.flatMap(readMessage).map((message) => [message.messageId, message]));
  return [...messages.values()];
}
