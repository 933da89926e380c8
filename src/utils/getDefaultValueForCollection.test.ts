import { getDefaultValueForCollection } from './getDefaultValueForCollection';

const startOfDay = (text?: string) => (text ? new Date(`${text.slice(0, 10)}T00:00:00Z`) : undefined);

it.each([
  ['one value', ['Rack', 'Rack'], 'Rack'],
  ['another value', ['Rack', 'Shelf'], 'Multiple'],
  ['a value that one lacks', ['Rack', undefined], 'Multiple'],
  ['nothing in all', [undefined, undefined], undefined],
  ['a text like a number', ['750', 750], 'Multiple'],
  ['times of one day', ['2024-03-01T08:00:00', '2024-03-01'], '2024-03-01T08:00:00'],
  ['two days', ['2024-03-01', '2024-03-02'], 'Multiple'],
  ['texts that begin with one day', ['2024-03-01 auction', '2024-03-01 gift'], 'Multiple'],
  ['no records', [], undefined],
])('finds what bottles have in common: %s', (_, values, common) => {
  const bottles = values.map((value) => ({ value }));
  expect(getDefaultValueForCollection(bottles, 'value', 'Multiple')).toBe(common);
});

it('compares what the fields of a form would hold', () => {
  const bottles = [{ bought: '2024-03-01T08:00:00' }, { bought: '2024-03-01T09:00:00' }];
  expect(getDefaultValueForCollection(bottles, 'bought', 'Multiple', startOfDay)).toEqual(startOfDay('2024-03-01'));
});
