import { sortByAlphanumerically } from './sortByAlphanumerically';

it('sorts bins in natural order', () => {
  const labels = ['(n/a)', 'Rack 10', 'B1', 'A5', 'Rack 2', '3', '(n/a)'].map((label) => ({ label }));
  expect(labels.sort(sortByAlphanumerically).map(({ label }) => label)).toEqual([
    '3',
    'A5',
    'B1',
    'Rack 2',
    'Rack 10',
    '(n/a)',
    '(n/a)',
  ]);
  expect(sortByAlphanumerically({ label: '10A' }, { label: '10B' })).toBe(0);
});
