import type { InboxMessagePayload } from '@/api/records/inboxMessage';
import { ROUTES } from '@/constants/routes';

import { findNote } from '../responses/notes';
import {
  friendRequest,
  newComment,
  newFollower,
  requestAccepted,
  sendMessage,
  toProfile,
  type NewMessage,
} from '../changes/sendMessage';
import { addDays } from '../store/clock';
import type { Store } from '../store/store';
import { BULK_BATCH, LONG_BATCH, RECEIPT_BATCH } from './imports';
import { HOLLIS, MIRELDA } from './members';
import { OUTSIDE } from './outside';
import { personNamed } from './people';

type StartingMessage = NewMessage & {
  /** Defaults to one day ago for the first message in the list, two days for the second, and so on. */
  createdAt?: number;
  hasNoTime?: boolean;
};

const UNREAD = 5;
const SUNNIVA = 104;

/** Newest first, with and without a link. One has a type that the app doesn't know. */
function describeMessages(store: Store): StartingMessage[] {
  /** Message about the latest comment older than `daysAgo` days, on the built-in member's own note or another one. */
  function commentOf(commenter: number, daysAgo: number, isOnOwnNote: boolean) {
    const day = addDays(store.clock.today(), -daysAgo);
    const found = store.comments
      .where('iUser', commenter)
      .filter(({ iNote, PostedDate }) => PostedDate < day && (findNote(store, iNote).iUser === HOLLIS) === isOnOwnNote)
      .sort((one, other) => (one.PostedDate < other.PostedDate ? -1 : 1))
      .at(-1);
    if (!found) throw new Error(`Member ${commenter} has no such comment.`);
    return newComment(store, found, HOLLIS);
  }

  const importMessage = (importBatchId: string, title: string, payload: InboxMessagePayload): StartingMessage => ({
    title,
    subtitle: 'is ready to review.',
    payload: { ...payload, importBatchId },
    createdAt: Date.parse(`${store.importBatches.get(importBatchId)?.CreatedDate}Z`),
  });
  const receipt = (importBatchId: string) =>
    importMessage(importBatchId, 'Your receipt', { type: 'PendingReceipt', icon: 'Receipt', source: 'BRISK' });

  return [
    friendRequest(106, 'quillmoor', toProfile(106)),
    friendRequest(107, 'bexholt'),
    receipt(RECEIPT_BATCH),
    commentOf(MIRELDA, 4, true),
    {
      title: 'hollowstem',
      subtitle: 'met you at the Norwich tasting and would like to stay in touch.',
      payload: {
        type: 'Default',
        icon: 'Users',
        requesterId: personNamed('hollowstem'),
        requesterUsername: 'hollowstem',
        actions: [
          { name: 'Accept', type: 'AcceptFriendRequest' },
          { name: 'Dismiss', type: 'DismissFriendRequest' },
        ],
      },
    },
    commentOf(SUNNIVA, 6, false),
    receipt(LONG_BATCH),
    newFollower('105', 'terncastle', toProfile(105)),
    requestAccepted(103, 'odopike', toProfile(103)),
    importMessage(BULK_BATCH, 'Your bulk import', { type: 'PendingBulkImport', icon: 'Table', source: 'Bulk' }),
    {
      title: 'Cellar tip:',
      subtitle: 'three ways to find a bottle faster.',
      payload: { type: 'Default', icon: 'Megaphone' },
      html:
        '<h2>Find a bottle faster</h2><p>Name your bins the way you walk past them. Then:</p>' +
        '<ul><li>sort the collection by <strong>location</strong>,</li><li>scan the code on the bottle,</li>' +
        '<li>or filter it by bin.</li></ul>' +
        `<p>There is more in <a href="${OUTSIDE}/help/bins">our guide to bins</a>. <em>Cheers!</em></p>`,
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
      payload: { type: 'SeasonGreeting', icon: 'Gift' },
      html: '<h2>Happy harvest</h2><p>May your press be busy and your boots be dry.</p>',
    },
    {
      title: 'velvet_tannins',
      subtitle: 'commented on your note.',
      payload: { type: 'NewCommentOnNote', commenterName: 'velvet_tannins', wineName: 'Harrowmead Rosé' },
    },
    {
      title: 'ludmila',
      subtitle: 'commented on a note.',
      payload: {
        type: 'CommentOnNoteYouCommentedOn',
        commenterName: 'ludmila',
        noteOwnerName: 'Nan’s Cellar',
        wineName: 'Fenwright Cask Brandy',
      },
    },
    newFollower(personNamed('madrugada'), 'madrugada'),
    requestAccepted(personNamed('ludmila'), 'ludmila'),
    // Both were answered: one is a friend now, the other was declined.
    friendRequest(personNamed('imke_larkholt'), 'imke_larkholt'),
    friendRequest(112, 'pellbrook'),
    {
      title: 'The harvest report',
      subtitle: 'is out: how the year went, valley by valley.',
      payload: { type: 'Default', icon: 'Grains', link: `${OUTSIDE}/harvest-report` },
    },
    {
      title: 'All is well again.',
      subtitle: 'Label photos are recognised as before. Thank you for your patience.',
      payload: { type: 'Default', icon: 'Bell' },
    },
  ];
}

/** Adds the oldest message first: the inbox lists them in reverse order of insertion. */
export function addMessages(store: Store) {
  const timeOf = (daysAgo: number) => Date.parse(`${addDays(store.clock.today(), -daysAgo)}T16:20:00Z`);
  const newestFirst = describeMessages(store)
    .map((message, index) => ({
      ...message,
      messageId: `message-${index + 1}`,
      time: message.createdAt ?? timeOf(index + 1),
    }))
    .sort((one, other) => other.time - one.time);
  for (const [index, { messageId, time, hasNoTime, ...message }] of [...newestFirst.entries()].reverse()) {
    sendMessage(store, HOLLIS, message, { messageId, createdAt: hasNoTime ? 0 : time, read: index >= UNREAD });
  }
}
