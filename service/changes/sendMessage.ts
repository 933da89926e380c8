import { randomUUID } from 'node:crypto';

import type { InboxMessage, InboxMessagePayload } from '@/api/records/inboxMessage';
import { ROUTES, type Route } from '@/constants/routes';
import { millisPerDay } from '@/utils/isoDates';

import { findMember } from '../responses/members';
import { findNote } from '../responses/notes';
import { relation } from '../responses/relations';
import { familyOf, findWine } from '../responses/wineIdentity';
import type { Comment } from '../store/records';
import type { Store } from '../store/store';

export type NewMessage = { title: string; subtitle: string; payload: InboxMessagePayload; html?: string };

const RETENTION_DAYS = 90;

export function sendMessage(
  { messages, clock }: Store,
  iUser: number,
  { title, subtitle, payload, html = '' }: NewMessage,
  overrides: Partial<InboxMessage> = {},
) {
  const now = clock.now().getTime();
  messages.put({
    messageId: randomUUID(),
    read: false,
    createdAt: now,
    expiresAt: now + RETENTION_DAYS * millisPerDay,
    saveToInbox: true,
    inboxMetadata: { title, subtitle },
    content: { html, payload },
    ...overrides,
    iUser,
  });
}

/** Messages about other members' actions don't depend on the settings for mails and push notifications. */
export function notifyMember(store: Store, iUser: number, actor: number, message: NewMessage) {
  if (iUser !== actor && !relation(store, iUser, actor).ignores) sendMessage(store, iUser, message);
}

const linkTo = (route: Route, params: Record<string, number>) =>
  `/${route}?${Object.entries(params)
    .map(([name, value]) => `${name}=${value}`)
    .join('&')}`;

export const toProfile = (userId: number) => linkTo(ROUTES.USER_PROFILE, { userId });

const aboutMember =
  (type: string, subtitle: string) =>
  (requesterId: number | string, requesterUsername: string, link?: string): NewMessage => ({
    title: requesterUsername,
    subtitle,
    // Some ids are sent as strings.
    payload: { type, requesterId: requesterId as number, requesterUsername, link },
  });

export const friendRequest = aboutMember('FriendRequest', 'wants to be friends.');
export const requestAccepted = aboutMember('FriendRequestAccepted', 'accepted your friend request.');
export const newFollower = aboutMember('NewFollower', 'started following you.');

export function newComment(store: Store, { iNote, iUser }: Comment, reader: number): NewMessage {
  const { iWine, iUser: author } = findNote(store, iNote);
  const isOwnNote = author === reader;
  const commenterName = findMember(store, iUser).Name;
  return {
    title: commenterName,
    subtitle: isOwnNote ? 'commented on your note.' : 'commented on a note.',
    payload: {
      type: isOwnNote ? 'NewCommentOnNote' : 'CommentOnNoteYouCommentedOn',
      commenterName,
      noteOwnerName: isOwnNote ? undefined : findMember(store, author).Name,
      wineName: familyOf(store, findWine(store, iWine)).Wine,
      link: linkTo(ROUTES.TASTING_NOTE_COMMENTS, { iWine, iNote }),
    },
  };
}
