import type { InboxMessage, InboxMessagePayload } from '@/api/records/inboxMessage';
import { ROUTES } from '@/constants/routes';

import { addDays } from '../store/clock';
import type { Store } from '../store/store';
import { BULK_BATCH, RECEIPT_BATCH } from './imports';
import { HOLLIS } from './members';

type NewMessage = {
  title: string;
  subtitle: string;
  payload: InboxMessagePayload;
  html?: string;
  hasNoTime?: boolean;
};

const UNREAD = 4;

/** Newest first; one of each kind, and one of a kind that the app doesn't know. */
const MESSAGES: NewMessage[] = [
  {
    title: 'quillmoor',
    subtitle: 'wants to be friends.',
    payload: { type: 'FriendRequest', requesterId: 106, requesterUsername: 'quillmoor' },
  },
  {
    title: 'bexholt',
    subtitle: 'wants to be friends.',
    payload: { type: 'FriendRequest', requesterId: 107, requesterUsername: 'bexholt' },
  },
  {
    title: 'Your receipt',
    subtitle: 'is ready to review.',
    payload: { type: 'PendingReceipt', icon: 'Receipt', source: 'BRISK', importBatchId: RECEIPT_BATCH },
  },
  {
    title: 'mirelda',
    subtitle: 'commented on your note.',
    payload: { type: 'NewCommentOnNote', commenterName: 'mirelda', wineName: 'Alverley Cabernet Sauvignon' },
  },
  {
    title: 'sunniva_k',
    subtitle: 'commented on a note.',
    payload: {
      type: 'CommentOnNoteYouCommentedOn',
      commenterName: 'sunniva_k',
      noteOwnerName: 'mirelda',
      wineName: 'Brackenfold Estate',
    },
  },
  {
    title: 'terncastle',
    subtitle: 'started following you.',
    payload: { type: 'NewFollower', requesterId: '105', requesterUsername: 'terncastle' },
  },
  {
    title: 'odopike',
    subtitle: 'accepted your friend request.',
    payload: { type: 'FriendRequestAccepted', requesterId: 103, requesterUsername: 'odopike' },
  },
  {
    title: 'Your bulk import',
    subtitle: 'is ready to review.',
    payload: { type: 'PendingBulkImport', icon: 'Table', source: 'Bulk', importBatchId: BULK_BATCH },
  },
  {
    title: 'Cellar tip:',
    subtitle: 'three ways to find a bottle faster.',
    payload: { type: 'Default', icon: 'Megaphone' },
    html:
      '<h2>Find a bottle faster</h2><p>Name your bins the way you walk past them. Then:</p>' +
      '<ul><li>sort the collection by <strong>location</strong>,</li><li>scan the code on the bottle,</li>' +
      '<li>or type a part of the bin into the search.</li></ul><p>Cheers!</p>',
  },
  {
    title: 'New notes',
    subtitle: 'on wines in your cellar.',
    payload: {
      type: 'Default',
      icon: 'Note',
      link: ROUTES.ACTIVITY_FEED,
      actions: [
        { name: 'Show', type: 'Default' },
        { name: 'Later', type: 'Default' },
      ],
    },
    hasNoTime: true,
  },
  {
    title: 'Happy harvest',
    subtitle: 'from all of us.',
    payload: { type: 'SeasonGreeting', icon: 'Grains' },
    html: '<h2>Happy harvest</h2><p>May your press be busy and your boots be dry.</p>',
  },
];

export function addMessages({ messages, clock }: Store) {
  const today = clock.today();
  const timeOf = (daysAgo: number) => Date.parse(`${addDays(today, -daysAgo)}T16:20:00Z`);
  for (const [index, { title, subtitle, payload, html = '', hasNoTime }] of MESSAGES.entries()) {
    const message: InboxMessage = {
      messageId: `message-${index + 1}`,
      read: index >= UNREAD,
      createdAt: hasNoTime ? 0 : timeOf(index + 1),
      expiresAt: timeOf(index - 90),
      saveToInbox: true,
      inboxMetadata: { title, subtitle },
      content: { html, payload },
    };
    messages.put({ ...message, iUser: HOLLIS });
  }
}
