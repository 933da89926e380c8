import { addSlashes, isAllowedDay, parseDateInput, toDay } from './dateInput';

it('inserts the slashes while digits are typed', () => {
  const shown: string[] = [];
  for (const key of '030920245') shown.push(addSlashes((shown.at(-1) ?? '') + key, shown.at(-1) ?? ''));
  expect(shown).toEqual(['0', '03', '03/0', '03/09', '03/09/2', '03/09/20', '03/09/202', '03/09/2024', '03/09/2024']);
});

it('inserts them even if the keys are faster than the field', () => {
  let shown = '';
  for (const typed of ['12', '1225', '12252', '122520', '1225202', '12252026']) shown = addSlashes(typed, shown);
  expect(shown).toBe('12/25/2026');
});

it('leaves deletions as they are', () => expect(addSlashes('03/09/', '03/09/2')).toBe('03/09/'));

it.each([
  ['03/09/2024', 'MM/dd/yyyy', '2024-03-09'],
  ['03/09/2024', 'dd/MM/yyyy', '2024-09-03'],
  ['02/30/2024', 'MM/dd/yyyy', undefined],
  ['3/9/2024', 'MM/dd/yyyy', undefined],
  ['03/09/24', 'MM/dd/yyyy', undefined],
  ['20/12/1105', 'dd/MM/yyyy', undefined],
  ['09/03/2567', 'dd/MM/yyyy', undefined],
  ['', 'dd/MM/yyyy', undefined],
] as const)('reads "%s" as %s', (text, format, day) => expect(parseDateInput(text, format)).toBe(day));

it('includes the limits', () => {
  const last = toDay(new Date('2024-03-09'));
  const allows = (day: string) => isAllowedDay(day, toDay('2024-03-01'), last);
  expect(['2024-02-29', '2024-03-01', '2024-03-09', '2024-03-10'].map(allows)).toEqual([false, true, true, false]);
  expect(isAllowedDay('1900-01-01', toDay(undefined), toDay(''))).toBe(true);
});
