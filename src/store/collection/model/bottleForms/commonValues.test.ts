import { getCommonText } from './commonValues';

const bottle = (Location?: string, BottleNote?: string | null) => ({ Location, BottleNote: BottleNote as string });

it.each([
  ['Cellar', [bottle('Cellar'), bottle('Cellar')]],
  ['Multiple', [bottle('Cellar'), bottle('Attic')]],
  ['Multiple', [bottle('Cellar'), bottle()]],
  ['', [bottle('none'), bottle(''), bottle(), bottle('None')]],
])('uses "%s" as the initial location', (location, bottles) => {
  expect(getCommonText(bottles, 'Location')).toBe(location);
});

it('treats a missing note as empty, but "none" as a note', () => {
  expect(getCommonText([bottle('', ''), bottle('', null), bottle()], 'BottleNote')).toBe('');
  expect(getCommonText([bottle('', 'none'), bottle()], 'BottleNote')).toBe('Multiple');
});
