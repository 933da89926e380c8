import { getDirtyValues } from './getDirtyValues';

it('returns only the dirty fields, including cleared ones', () => {
  const values = { note: '', store: 'Quill', date: undefined, tags: ['a', 'b'], price: { cost: '5', currency: 'USD' } };
  const flags = { note: true, store: false, date: true, tags: [false, true], price: { cost: true, currency: false } };
  const dirtyValues = getDirtyValues(flags, values);
  expect(dirtyValues).toStrictEqual({ note: '', date: undefined, tags: ['a', 'b'], price: { cost: '5' } });
  expect(getDirtyValues({ price: { cost: false } }, values)).toStrictEqual({});
});
