import { addDays } from '../store/clock';
import type { Note } from '../store/records';
import type { Store } from '../store/store';
import { BRACKENFOLD, NUMBERED_WINES } from './catalogue';
import { HOLLIS } from './members';

const CROWD = 201;
const SENTENCES = [
  'Dark cherries and a little smoke.',
  'It opened up after an hour in the decanter.',
  'Bright acidity keeps it fresh from the first sip to the last.',
  'We had it with mushrooms, and the table went quiet.',
  'There is cedar, there is plum, and there is something like wet stone that I can’t name.',
  'Tannins are soft now.',
  'A friend brought the same wine from another cellar, and the two bottles could have been strangers.',
  'The finish is very long.',
  'I would wait two more years, but then I say that about every bottle I have left.',
  'Lovely colour, no sediment, a cork in perfect order.',
  'Not cheap, and worth it.',
];

/** A text that takes its length and its sentences from two numbers. */
function text(length: number, start: number) {
  let words = SENTENCES[start % SENTENCES.length] ?? '';
  for (let next = start + 1; ; next++) {
    const longer = `${words} ${SENTENCES[next % SENTENCES.length]}`;
    if (longer.length > length) return words;
    words = longer;
  }
}

const voters = (count: number) => Array.from({ length: count }, (_, index) => CROWD + 40 + index);

type NewNote = Pick<Note, 'iWine' | 'iUser'> & Partial<Note>;

function addNote({ notes }: Store, note: NewNote) {
  return notes.put({ iNote: notes.nextKey(), Defective: false, AllowComments: true, votes: [], ...note });
}

const SPECIAL: Record<number, Partial<Note>> = {
  0: {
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
};

/** Enough notes on one wine to fill three pages. */
function addBrackenfoldNotes(store: Store, today: string) {
  for (let j = 0; j < 130; j++) {
    const TastingDate = addDays(today, -1 - 6 * j);
    addNote(store, {
      iWine: BRACKENFOLD,
      iUser: [102, 104][j] ?? CROWD + j - 2,
      Rating: j % 10 === 9 ? undefined : 80 + ((7 * j) % 20),
      TastingNotes: j % 11 === 10 ? '' : text(20 + ((67 * j) % 880), j),
      TastingDate: j % 5 === 4 ? `${TastingDate}T00:00:00` : TastingDate,
      votes: voters(j % 13),
      ...SPECIAL[j],
    });
  }
}

/** Every few days somebody has written about a wine of the built-in member. */
function addCommunityNotes(store: Store, today: string) {
  for (const [w, iWine] of NUMBERED_WINES.entries()) {
    for (let i = 0; i < w % 5; i++) {
      addNote(store, {
        iWine,
        iUser: CROWD + ((5 * w + i) % 130),
        Rating: Math.min(56 + ((13 * w) % 46) + i, 100),
        TastingNotes: text(40 + ((31 * w + 97 * i) % 400), w + i),
        TastingDate: addDays(today, -((11 * w + 37 * i) % 400)),
        votes: voters((w + i) % 4),
      });
    }
  }
}

function addOwnNotes(store: Store, today: string) {
  const write = (iUser: number, iWine: number, Rating: number, daysAgo: number) =>
    addNote(store, { iUser, iWine, Rating, TastingDate: addDays(today, -daysAgo), TastingNotes: text(160, iWine) });

  write(HOLLIS, BRACKENFOLD, 88, 390);
  write(HOLLIS, BRACKENFOLD, 92, 30);
  for (const [w, iWine] of NUMBERED_WINES.entries()) {
    if (w < 54) write(HOLLIS, iWine, 52 + ((11 * w) % 49), 3 + 9 * w);
    if (w >= 60 && w < 120) write(102, iWine, 80 + (w % 20), 2 * (w - 60));
  }
}

function addComments({ notes, comments, clock }: Store, today: string) {
  const write = (iUser: number, note: Note | undefined, Comment: string, PostedDate: string) =>
    note && comments.put({ iComment: comments.nextKey(), iNote: note.iNote, iUser, Comment, PostedDate });

  const open = notes
    .where('iWine', BRACKENFOLD)
    .filter(({ AllowComments, iUser }) => AllowComments && iUser !== HOLLIS);
  for (const [index, note] of open.slice(0, 52).entries()) {
    write(
      HOLLIS,
      note,
      `Mine was much the same. ${SENTENCES[index % SENTENCES.length]}`,
      `${addDays(today, -1 - index)}T19:05:00`,
    );
  }
  write(HOLLIS, open[0], 'And happy birthday to Imke!', clock.pacificNow(10));

  const own = notes
    .where('iUser', HOLLIS)
    .sort((one, other) => ((one.TastingDate ?? '') < (other.TastingDate ?? '') ? 1 : -1));
  for (let index = 0; index < 20; index++) {
    write(
      102,
      own[index],
      `Saving mine for the autumn. ${SENTENCES[index % SENTENCES.length]}`,
      `${addDays(today, -5 * index)}T08:30:00`,
    );
  }
  write(104, own[0], 'Where did you find it?', `${addDays(today, -1)}T21:15:00`);
}

export function addNotes(store: Store) {
  const today = store.clock.today();
  addBrackenfoldNotes(store, today);
  addCommunityNotes(store, today);
  addOwnNotes(store, today);
  addComments(store, today);
}
