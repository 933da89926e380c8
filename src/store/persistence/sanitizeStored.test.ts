import { required, number, rows, storedRecord, text } from '@/utils/parsing/schema';

import { sanitizeStored } from './sanitizeStored';

const initial = {
  scope: 'cellar',
  isOpen: true,
  delivered: 1,
  error: null,
  filters: { price: { min: '', max: '' }, country: ['any'] },
  bottles: { ids: [], entities: {} },
};

it.each([
  [
    { scope: null, isOpen: 0, error: 'late' },
    { scope: 'cellar', isOpen: 0, error: 'late' },
  ],
  [{ delivered: 'all' }, { delivered: 1 }],
  [{ delivered: '' }, { delivered: '' }],
  [{ filters: [] }, { filters: initial.filters }],
  [
    { filters: { price: { min: 5 }, country: ['Italy', null] } },
    { filters: { price: { min: '', max: '' }, country: ['Italy'] } },
  ],
  [{ bottles: { ids: [1] } }, { bottles: initial.bottles }],
  [{ bottles: { ids: [1, 2], entities: { 2: {} } } }, { bottles: { ids: [2], entities: { 2: {} } } }],
  [
    { token: null, added: { later: 1 } },
    { token: undefined, added: { later: 1 } },
  ],
])('reads %j as %j', (stored, fitting) => expect(sanitizeStored(stored, initial)).toEqual({ ...initial, ...fitting }));

it('keeps the identity of valid objects', () => {
  const stored = { ...initial, filters: { price: { min: '5', max: '' }, country: [] } };
  expect(sanitizeStored(stored, initial)).toBe(stored);
});

it('sanitizes the fields of a record, and keeps those that the app has added', () => {
  const note = storedRecord({ iNote: required(number), Name: text, Votes: number, LabelImages: rows(text) });
  const entities = {
    1: { iNote: 1, Name: { first: 'Ann' }, Votes: '3', LabelImages: ['a', null], isOpen: true },
    2: { Name: 'Bob' },
  };
  const list = [{ iNote: 4, Name: [] }, 'odd'];
  const stored = { notes: { ids: [1, 2], entities }, list, day: {}, own: { Name: 5, added: 1 } };
  const first = { notes: { ids: [], entities: {} }, list: [], own: { Name: '' } };
  const own = storedRecord({ Name: text });
  expect(sanitizeStored(stored, first, { notes: note, list: note, day: text, own })).toEqual({
    notes: { ids: [1], entities: { ...entities, 1: { iNote: 1, Votes: 3, LabelImages: ['a'], isOpen: true } } },
    list: [{ iNote: 4 }],
    own: { Name: '5', added: 1 },
  });
});
