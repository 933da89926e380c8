import { countEntries } from './countEntries';

it('counts the entries that contain text', () => {
  const filters = {
    country: ['France'],
    query: 'port',
    region: [undefined],
    store: [],
    bin: '',
    pending: true,
    size: 5,
  };
  expect(countEntries(filters)).toBe(2);
  expect(countEntries({ price: { min: 1, max: 5 }, score: { min: '90' } })).toBe(1);
  expect(countEntries(undefined)).toBe(0);
});
