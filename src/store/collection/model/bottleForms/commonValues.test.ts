import { getCommonText } from './commonValues';

const bottle = (Location?: string, BottleNote?: string | null) => ({ Location, BottleNote: BottleNote as string });

it.each([
  ['Cellar', [bottle('Cellar'), bottle('Cellar')]],
  ['Multiple', [bottle('Cellar'), bottle('Attic')]],
  ['Multiple', [bottle('Cellar'), bottle()]],
  ['', [bottle('none'), bottle(''), bottle(), bottle('None')]],
])('starts the location with "%s"', (location, bottles) => {
  expect(getCommonText(bottles, 'Location')).toBe(location);
});

it('takes a missing note for an empty one, and "none" for a note like others', () => {
  expect(getCommonText([bottle('', ''), bottle('', null), bottle()], 'BottleNote')).toBe('');
  expect(getCommonText([bottle('', 'none'), bottle()], 'BottleNote')).toBe('Multiple');
});
