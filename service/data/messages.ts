import type { InboxMessage, InboxMessagePayload } from '@/api/records/inboxMessage';
import { ROUTES, type Route } from '@/constants/routes';

import { findNote } from '../answers/notes';
import { familyOf, findWine } from '../answers/wineIdentity';
import { addDays } from '../store/clock';
import type { Comment } from '../store/records';
import type { Store } from '../store/store';
import { BULK_BATCH, LONG_BATCH, RECEIPT_BATCH } from './imports';
import { HOLLIS, MIRELDA } from './members';
import { personNamed } from './people';

type NewMessage = {
  title: string;
  subtitle: string;
  payload: InboxMessagePayload;
  html?: string;
  hasNoTime?: boolean;
};

const UNREAD = 4;
const SUNNIVA = 104;

const linkTo = (route: Route, params: Record<string, number>) =>
  `/${route}?${Object.entries(params)
    .map(([name, value]) => `${name}=${value}`)
    .join('&')}`;

const toProfile = (userId: number) => linkTo(ROUTES.USER_PROFILE, { userId });

/** Newest first; of each kind one that leads somewhere and one that doesn't, and one of a kind that the app doesn't know. */
function describeMessages(store: Store): NewMessage[] {
  /** The latest comment of a member on a note of another one. */
  function findComment(iUser: number, author: number) {
    const found = store.comments
      .where('iUser', iUser)
      .filter(({ iNote }) => findNote(store, iNote).iUser === author)
      .reduce<Comment | undefined>(
        (latest, one) => (one.PostedDate > (latest?.PostedDate ?? '') ? one : latest),
        undefined,
      );
    const note = found && findNote(store, found.iNote);
    return {
      wineName: note && familyOf(store, findWine(store, note.iWine)).Wine,
      link: note && linkTo(ROUTES.TASTING_NOTE_COMMENTS, { iWine: note.iWine, iNote: note.iNote }),
    };
  }

  const request = (requesterId: number, requesterUsername: string, link?: string): NewMessage => ({
    title: requesterUsername,
    subtitle: 'wants to be friends.',
    payload: { type: 'FriendRequest', requesterId, requesterUsername, link },
  });
  const accepted = (requesterId: number, requesterUsername: string, link?: string): NewMessage => ({
    title: requesterUsername,
    subtitle: 'accepted your friend request.',
    payload: { type: 'FriendRequestAccepted', requesterId, requesterUsername, link },
  });
  const receipt = (importBatchId: string): NewMessage => ({
    title: 'Your receipt',
    subtitle: 'is ready to review.',
    payload: { type: 'PendingReceipt', icon: 'Receipt', source: 'BRISK', importBatchId },
  });

  return [
    request(106, 'quillmoor', toProfile(106)),
    request(107, 'bexholt'),
    receipt(RECEIPT_BATCH),
    {
      title: 'mirelda',
      subtitle: 'commented on your note.',
      payload: { type: 'NewCommentOnNote', commenterName: 'mirelda', ...findComment(MIRELDA, HOLLIS) },
    },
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
    {
      title: 'sunniva_k',
      subtitle: 'commented on a note.',
      payload: {
        type: 'CommentOnNoteYouCommentedOn',
        commenterName: 'sunniva_k',
        noteOwnerName: 'mirelda',
        ...findComment(SUNNIVA, MIRELDA),
      },
    },
    receipt(LONG_BATCH),
    {
      title: 'terncastle',
      subtitle: 'started following you.',
      payload: { type: 'NewFollower', requesterId: '105', requesterUsername: 'terncastle', link: toProfile(105) },
    },
    accepted(103, 'odopike', toProfile(103)),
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
        '<li>or type a part of the bin into the search.</li></ul>' +
        '<p>There is more in <a href="https://help.example.com/bins">our guide to bins</a>. <em>Cheers!</em></p>',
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
    {
      title: 'madrugada',
      subtitle: 'started following you.',
      payload: { type: 'NewFollower', requesterId: personNamed('madrugada'), requesterUsername: 'madrugada' },
    },
    accepted(personNamed('ludmila'), 'ludmila'),
    // Answered long ago: one is a friend by now, the other was declined.
    request(personNamed('imke_larkholt'), 'imke_larkholt'),
    request(112, 'pellbrook'),
    {
      title: 'The harvest report',
      subtitle: 'is out: how the year went, valley by valley.',
      payload: { type: 'Default', icon: 'Grains', link: 'https://example.com/harvest-report' },
    },
    {
      title: 'All is well again.',
      subtitle: 'Label photos are recognised as before. Thank you for your patience.',
      payload: { type: 'Default', icon: 'Bell' },
    },
  ];
}

export function addMessages(store: Store) {
  const { messages, clock } = store;
  const today = clock.today();
  const timeOf = (daysAgo: number) => Date.parse(`${addDays(today, -daysAgo)}T16:20:00Z`);
  for (const [index, { title, subtitle, payload, html = '', hasNoTime }] of describeMessages(store).entries()) {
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
