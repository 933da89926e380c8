import { millisPerDay } from '@/utils/isoDates';

import { findMemberBy } from '../responses/members';
import { familyOf, findWine } from '../responses/wineIdentity';
import { addDays } from '../store/clock';
import type { Note } from '../store/records';
import type { Store } from '../store/store';
import { BRACKENFOLD, NUMBERED_WINES, TIRAVEL, VERTICAL_WINES } from './catalogue';
import { BRAMWELL, HOLLIS, MARLOW, MIRELDA, OTTILIE, VESPER } from './members';
import { LONG_NOTE, reply, tastingNote } from './noteTexts';
import { PEOPLE, personNamed } from './people';
import { pick } from './pick';
import { QUESTION, THREAD } from './thread';

const [SUNNIVA, TERN, QUILL] = [104, 105, 106] as const;

const personAt = (number: number) => pick(PEOPLE, number).iUser;

type NewNote = Pick<Note, 'iWine' | 'iUser'> &
  Partial<Note> & {
    /** Number of votes from other members. */
    helpfulTo?: number;
  };

function addNote(store: Store, { helpfulTo = 0, votes = [], ...note }: NewNote) {
  const iNote = store.notes.nextKey();
  const { Color } = familyOf(store, findWine(store, note.iWine));
  const voters = Array.from({ length: helpfulTo + 1 }, (_, index) => personAt(7 * index + helpfulTo));
  return store.notes.put({
    iNote,
    Defective: false,
    AllowComments: true,
    TastingNotes: tastingNote({ color: Color === 'Red' ? 'Red' : 'White', rating: note.Rating, number: iNote }),
    ...note,
    votes: [...votes, ...voters.filter((iUser) => iUser !== note.iUser).slice(0, helpfulTo)],
  });
}

const SPECIAL: Record<number, Partial<NewNote>> = {
  0: {
    Rating: 95,
    TastingNotes:
      'Opened for Imke&#8217;s birthday. [b]Outstanding[/b], and the producer tells the story of the vintage ' +
      'here: [url=https://example.com/brackenfold]Brackenfold Estate[/url].',
  },
  1: {
    TastingNotes:
      'Robe profonde, nez de cassis et de cèdre. La bouche est ample, les tanins sont fondus, et la finale est très longue.',
  },
  2: { AllowComments: false },
  3: { Defective: true, Rating: undefined, TastingNotes: 'Corked, sadly.' },
  5: { votes: [HOLLIS] },
  6: { Rating: 97, TastingNotes: LONG_NOTE },
};

/** Enough notes on one wine to fill three pages. */
function addBrackenfoldNotes(store: Store, today: string) {
  for (let j = 0; j < 130; j++) {
    const TastingDate = addDays(today, -1 - 6 * j);
    addNote(store, {
      iWine: BRACKENFOLD,
      iUser: [MIRELDA, SUNNIVA][j] ?? personAt(j),
      Rating: j % 10 === 9 ? undefined : 80 + ((7 * j) % 20),
      TastingDate: j % 5 === 4 ? `${TastingDate}T00:00:00` : TastingDate,
      helpfulTo: j % 13,
      ...(j % 11 === 10 && { TastingNotes: '' }),
      ...SPECIAL[j],
    });
  }
  // The 2014 and 2018 vintages have no notes, and so no score.
  const scores: [iWine: number, rating: number][] = [
    [112005, 88],
    [112009, 84],
    [112010, 91],
    [112016, 94],
  ];
  for (const [index, [iWine, score]] of scores.entries()) {
    for (const [i, Rating] of [score, score + 2, score - 1].entries()) {
      addNote(store, {
        iWine,
        iUser: personAt(11 * index + i),
        Rating,
        TastingDate: addDays(today, -12 - 41 * index - 97 * i),
      });
    }
  }
}

/** Notes from the last 400 days on the generated wines, most of which the built-in member owns. */
function addCommunityNotes(store: Store, today: string) {
  for (const [w, iWine] of NUMBERED_WINES.entries()) {
    for (let i = 0; i < w % 5; i++) {
      addNote(store, {
        iWine,
        iUser: personAt(5 * w + i),
        Rating: 82 + ((13 * w) % 14) + i,
        TastingDate: addDays(today, -((11 * w + 37 * i) % 400)),
        helpfulTo: (w + i) % 4,
      });
    }
  }
}

const [SAKE, BRANDY, CIDER] = [241001, 251001, 271001];

const NON_VINTAGE_NOTES: [iWine: number, iUser: number, Rating: number, daysAgo: number, TastingNotes: string][] = [
  [TIRAVEL, HOLLIS, 91, 2, 'Brioche and green apple, fine bubbles, gone in twenty minutes. Buy more.'],
  [TIRAVEL, MIRELDA, 93, 1, 'My house fizz for birthdays, Sundays, and the days between them.'],
  [TIRAVEL, personNamed('rosé all may 🌷'), 89, 4, 'Not pink, but I forgive it.'],
  [
    TIRAVEL,
    personNamed('Désirée à la cave'),
    90,
    16,
    'Disgorged last spring, says the back label. Fresh, chalky, very good.',
  ],
  [TIRAVEL, personNamed('J'), 88, 31, 'Good.'],
  [SAKE, personNamed('ぶどう畑'), 92, 9, 'ぬる燗で。お米の甘みがきれいです。'],
  [SAKE, SUNNIVA, 87, 40, 'Melon and rice pudding. Served too cold at first; wait ten minutes.'],
  [BRANDY, personNamed('Nan’s Cellar'), 95, 22, 'For medicinal purposes. I have been very healthy this winter.'],
  [CIDER, personNamed('bottlesandbees'), 82, 6, 'Dry as promised. The bees approve.'],
];

/** By index in `NUMBERED_WINES`. */
const OWN_SPECIAL: Record<number, Partial<NewNote>> = {
  0: { helpfulTo: 3 },
  1: {
    Defective: true,
    Rating: undefined,
    TastingNotes: 'Wet cardboard from the first sniff. Poured away, with a short speech.',
  },
  2: { AllowComments: false },
  3: { Rating: undefined },
  4: { TastingNotes: '' },
  5: { helpfulTo: 11 },
};

/** Other members with notes: a range of `NUMBERED_WINES`, and the days between two notes. */
const WRITERS: { iUser: number; wines: [from: number, to: number]; pace: number }[] = [
  { iUser: VESPER, wines: [120, 150], pace: 5 },
  { iUser: MARLOW, wines: [150, 160], pace: 9 },
  { iUser: BRAMWELL, wines: [160, 166], pace: 14 },
  { iUser: QUILL, wines: [166, 175], pace: 11 },
  { iUser: TERN, wines: [175, 180], pace: 17 },
];

function addNotesOfSingleMembers(store: Store, today: string) {
  const write = (iUser: number, iWine: number, Rating: number, daysAgo: number, more: Partial<NewNote> = {}) =>
    addNote(store, { ...{ iUser, iWine, Rating }, TastingDate: addDays(today, -daysAgo), ...more });

  write(HOLLIS, BRACKENFOLD, 88, 390);
  const question = write(HOLLIS, BRACKENFOLD, 92, 30, { TastingNotes: QUESTION, helpfulTo: 9 });
  for (const [w, iWine] of NUMBERED_WINES.entries()) {
    if (w < 54) write(HOLLIS, iWine, w % 9 === 7 ? 74 : 83 + ((11 * w) % 15), 3 + 9 * w, OWN_SPECIAL[w]);
    if (w >= 60 && w < 120) write(MIRELDA, iWine, 80 + (w % 20), 2 * (w - 60));
  }
  for (const { iUser, wines, pace } of WRITERS) {
    for (const [k, iWine] of NUMBERED_WINES.slice(...wines).entries()) {
      write(iUser, iWine, 78 + ((5 * k) % 17), pace * (k + 1));
    }
  }
  for (const [iWine, iUser, Rating, daysAgo, TastingNotes] of NON_VINTAGE_NOTES) {
    write(iUser, iWine, Rating, daysAgo, { TastingNotes });
  }
  // Each wine was tasted two years after its vintage, and again recently.
  const year = store.clock.year();
  for (const [index, iWine] of VERTICAL_WINES.entries()) {
    const Rating = 82 + ((7 * index) % 15);
    write(OTTILIE, iWine, Rating, Math.max(365 * (year - 2 - (iWine % 10_000)) + (index % 90), 1));
    write(OTTILIE, iWine, Rating + 1, 2 + index);
  }
  return question;
}

const MINUTES_BETWEEN_COMMENTS = 950;

function addComments(store: Store, today: string, question: Note) {
  const { notes, comments, clock } = store;
  const write = (iUser: number, note: Note | undefined, Comment: string, PostedDate: string) =>
    note && comments.put({ iComment: comments.nextKey(), iNote: note.iNote, iUser, Comment, PostedDate });

  const firstComment = Date.parse(`${today}T08:10:00Z`) - 29 * millisPerDay;
  for (const [index, [name, text]] of THREAD.entries()) {
    const posted = new Date(firstComment + index * MINUTES_BETWEEN_COMMENTS * 60_000).toISOString();
    const author = findMemberBy(store, 'Name', name);
    if (author) write(author.iUser, question, text, posted.slice(0, 'yyyy-MM-ddTHH:mm:ss'.length));
  }

  const open = notes
    .where('iWine', BRACKENFOLD)
    .filter(({ AllowComments, TastingNotes, iUser }) => AllowComments && TastingNotes && iUser !== HOLLIS);
  const commentCount = comments.where('iUser', HOLLIS).length;
  for (const [index, note] of open.slice(0, 52 - commentCount).entries()) {
    write(HOLLIS, note, reply(index), `${addDays(today, -1 - index)}T19:05:00`);
  }
  write(
    SUNNIVA,
    open[0],
    'Happy birthday from up here too! 🎂 Did you leave any for her?',
    `${addDays(today, -1)}T21:40:00`,
  );
  write(HOLLIS, open[0], 'And happy birthday to Imke!', clock.pacificNow(10));
  write(SUNNIVA, open[8], 'I’ll take your word for it, both of you.', `${addDays(today, -7)}T21:40:00`);

  const own = notes
    .where('iUser', HOLLIS)
    .filter(({ AllowComments, TastingNotes, iNote }) => AllowComments && TastingNotes && iNote !== question.iNote)
    .sort((one, other) => ((one.TastingDate ?? '') < (other.TastingDate ?? '') ? 1 : -1));
  for (const [index, note] of own.slice(0, 20).entries()) {
    write(MIRELDA, note, reply(3 * index + 1), `${addDays(note.TastingDate ?? today, 1)}T08:30:00`);
  }
  write(SUNNIVA, own[0], 'Where did you find it?', `${addDays(today, -1)}T21:15:00`);
  for (let index = 0; index < 12; index++) {
    write(VESPER, open[20 + index], reply(5 * index + 2), `${addDays(today, -3 - 6 * index)}T23:20:00`);
  }
}

export function addNotes(store: Store) {
  const today = store.clock.today();
  addBrackenfoldNotes(store, today);
  addCommunityNotes(store, today);
  const question = addNotesOfSingleMembers(store, today);
  addComments(store, today, question);
}
