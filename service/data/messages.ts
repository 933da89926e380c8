import type { InboxMessage, InboxMessagePayload } from '@/api/records/inboxMessage';
import { ROUTES, type Route } from '@/constants/routes';

import { findMember } from '../answers/members';
import { findNote } from '../answers/notes';
import { familyOf, findWine } from '../answers/wineIdentity';
import { addDays } from '../store/clock';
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
  /** What a message of some days ago tells of: a member's latest comment until then, on an own note or on another's. */
  function findComment(commenter: number, daysAgo: number, isOnOwnNote: boolean) {
    const day = addDays(store.clock.today(), -daysAgo);
    const found = store.comments
      .where('iUser', commenter)
      .filter(({ iNote, PostedDate }) => PostedDate < day && (findNote(store, iNote).iUser === HOLLIS) === isOnOwnNote)
      .sort((one, other) => (one.PostedDate < other.PostedDate ? -1 : 1))
      .at(-1);
    if (!found) throw new Error(`Member ${commenter} has no such comment.`);
    const { iNote, iWine, iUser } = findNote(store, found.iNote);
    return {
      commenterName: findMember(store, commenter).Name,
      noteOwnerName: isOnOwnNote ? undefined : findMember(store, iUser).Name,
      wineName: familyOf(store, findWine(store, iWine)).Wine,
      link: linkTo(ROUTES.TASTING_NOTE_COMMENTS, { iWine, iNote }),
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
      payload: { type: 'NewCommentOnNote', ...findComment(MIRELDA, 4, true) },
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
      payload: { type: 'CommentOnNoteYouCommentedOn', ...findComment(SUNNIVA, 6, false) },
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
        '<li>or filter it by bin.</li></ul>' +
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
