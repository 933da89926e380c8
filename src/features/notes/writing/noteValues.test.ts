import { getStartValues, hasContent, isChanged, readScore, toPayload, toRating, type NoteValues } from './noteValues';

beforeEach(() => jest.useFakeTimers({ now: new Date('2025-06-15T12:00:00') }));
afterEach(() => jest.useRealTimers());

it.each([
  ['', null],
  ['NR', null],
  ['0', 50],
  ['5.5', 50],
  ['49', 50],
  ['95.', 95],
  ['95,', 95],
  ['92+', 92],
  ['999', 100],
])('reads "%s" in the score box as %s', (text, score) => expect(readScore(text)).toBe(score));

it.each([
  [undefined, null],
  [50, 50],
  [101, 100],
])('the position %s of the slider means %s', (position, score) => expect(toRating(position)).toBe(score));

const read = (note?: object) => {
  const { tastingDate, ...values } = getStartValues(note);
  return { ...values, day: tastingDate.toISOString().slice(0, 10) };
};
const fresh = {
  rating: undefined,
  typedScore: null,
  isFlawed: false,
  review: undefined,
  allowComments: true,
  day: '2025-06-15',
};

it.each([
  ['a new note', undefined, {}],
  [
    'an earlier note',
    { Rating: 91, TastingNotes: 'Caf&#233;\r\nnoir\r\n', AllowComments: false, TastingDate: '2024-02-29T00:00:00' },
    { rating: 91, review: 'Café\nnoir', allowComments: false, day: '2024-02-29' },
  ],
  ['a note with a future date', { TastingDate: '2025-06-16' }, {}],
  ['a flawed wine, which has no score', { Rating: 80, Defective: true }, { rating: null, isFlawed: true }],
  ['a note with an invalid date', { TastingDate: '0000-00-00' }, {}],
])('reads the start values of %s', (_, note, expected) => expect(read(note)).toEqual({ ...fresh, ...expected }));

const change = (changes: Partial<NoteValues>): NoteValues => ({ ...getStartValues(), ...changes });
const payload = { tastingNotes: null, defective: 0, allowComments: 1, tastingDate: '2025-06-15' };

it.each([
  [{}, false, false, payload],
  [{ rating: null, review: '' }, false, false, { ...payload, rating: null, tastingNotes: '' }],
  [{ typedScore: '87' }, true, true, { ...payload, rating: 87 }],
  [{ rating: 90, typedScore: '' }, false, false, { ...payload, rating: null }],
  [{ review: ' & 🍷' }, true, true, { ...payload, tastingNotes: ' & 🍷' }],
  [{ isFlawed: true }, false, true, { ...payload, defective: 1 }],
  [{ isFlawed: true, rating: 92 }, false, true, { ...payload, rating: null, defective: 1 }],
  [{ allowComments: false }, false, true, { ...payload, allowComments: 0 }],
  [{ tastingDate: new Date('2025-06-14') }, false, true, { ...payload, tastingDate: '2025-06-14' }],
])('validates, compares and converts %j', (changes, isComplete, isLost, expected) => {
  const values = change(changes);
  expect(hasContent(values)).toBe(isComplete);
  expect(isChanged(getStartValues(), values)).toBe(isLost);
  expect(toPayload(values)).toEqual(expected);
});
