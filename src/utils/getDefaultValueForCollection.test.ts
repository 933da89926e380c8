import { getDefaultValueForCollection } from './getDefaultValueForCollection';

const startOfDay = (text?: string) => (text ? new Date(`${text.slice(0, 10)}T00:00:00Z`) : undefined);

it.each([
  ['the same value', ['Rack', 'Rack'], 'Rack'],
  ['different values', ['Rack', 'Shelf'], 'Multiple'],
  ['a value that is missing in one', ['Rack', undefined], 'Multiple'],
  ['no value at all', [undefined, undefined], undefined],
  ['a string and the same number', ['750', 750], 'Multiple'],
  ['different times on the same day', ['2024-03-01T08:00:00', '2024-03-01'], '2024-03-01T08:00:00'],
  ['different days', ['2024-03-01', '2024-03-02'], 'Multiple'],
  ['texts that start with the same day', ['2024-03-01 auction', '2024-03-01 gift'], 'Multiple'],
  ['no bottles at all', [], undefined],
])('finds the common value: %s', (_, values, common) => {
  const bottles = values.map((value) => ({ value }));
  expect(getDefaultValueForCollection(bottles, 'value', 'Multiple')).toBe(common);
});

it('compares the values after mapping them for a form', () => {
  const bottles = [{ bought: '2024-03-01T08:00:00' }, { bought: '2024-03-01T09:00:00' }];
  expect(getDefaultValueForCollection(bottles, 'bought', 'Multiple', startOfDay)).toEqual(startOfDay('2024-03-01'));
});
