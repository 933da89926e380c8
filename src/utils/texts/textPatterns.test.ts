import * as patterns from './textPatterns';

it.each([
  ['LAST_FOUR_CHARACTERS_ARE_DIGITS_REGEX', 'Opus {2015}', 'Opus '],
  ['LAST_FOUR_CHARACTERS_ARE_DIGITS_REGEX', 'Opus 12', 'Opus '],
  ['LEADING_ZEROS', '00120', '120'],
  ['QV_WINE_BARCODE', 'W1234_2', '1234'],
  ['QV_WINE_BARCODE', 'W01234_5_2', '01234_5'],
  ['DOUBLE_PARANTHESES_CONTENT', 'Two\n ((why)) wines ((a) b)).', 'Two wines.'],
] as const)('%s reduces "%s" to "%s"', (name, text, rest) => {
  expect(text.replace(patterns[name], '')).toBe(rest);
});

it('finds the id in each wine marker', () => {
  const answer = 'A ((iWine 112015)), B ((see iWine, iWine:7, iWine 42 first)) and C ((no wine)).';
  expect(answer.replace(patterns.DOUBLE_PARANTHESES_iWINE, '[$1]')).toBe('A [112015], B [42] and C ((no wine)).');
});

it('splits a bin into its prefix and its numbers', () => {
  expect('Rack A12-b7'.match(patterns.SPLIT_ON_LETTERS_AND_NUMBERS)).toEqual(['Rack A', '12', '7']);
});

it.each([
  ['POSITIVE_DIGITS_MAX_100', ['1', '99', '100'], ['0', '05', '101', '']],
  ['POSITIVE_DIGITS', ['0', '250'], ['-1', '1.5', '']],
  ['DIGITS', ['-3', '12'], ['--3', '3-', '']],
] as const)('%s matches whole inputs only', (name, accepted, rejected) => {
  const matches = (text: string) => new RegExp(patterns[name]).test(text);
  expect(accepted.filter(matches)).toEqual(accepted);
  expect(rejected.filter(matches)).toEqual([]);
});
