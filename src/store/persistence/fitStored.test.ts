import { fitStored } from './fitStored';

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
])('reads %j as %j', (stored, fitting) => expect(fitStored(stored, initial)).toEqual({ ...initial, ...fitting }));

it('keeps what fits as the object that it is', () => {
  const stored = { ...initial, filters: { price: { min: '5', max: '' }, country: [] } };
  expect(fitStored(stored, initial)).toBe(stored);
});
