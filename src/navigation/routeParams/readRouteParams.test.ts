import { id, record } from '@/utils/parsing/schema';

import { readRouteParams } from './readRouteParams';
import { flag, json, jsonOf, numbers, oneOf, oneOfOrFirst, optional, text, integer, withDefault } from './rules';

it.each([
  ['a number', integer, '123', 123],
  ['a number followed by text', integer, ' 00123abc', 123],
  ['a list of ids', numbers, '[1,2]', [1, 2]],
  ['joined ids', numbers, '1,2', [1, 2]],
  ['a single id', numbers, '1', [1]],
  ['an empty list where that is the default', withDefault(numbers, []), '', []],
  ['an object', json<{ iNote: number }>(), '{"iNote":7}', { iNote: 7 }],
  ['the known fields of an object', jsonOf(record({ iNote: id })), '{"iNote":"7","Wine":{}}', { iNote: 7 }],
  ['a flag', flag, 'true', true],
  ['any other flag', flag, 'yes', false],
  ['no flag', flag, undefined, false],
  ['a known value', oneOf(['bottle', 'wine']), 'wine', 'wine'],
  ['an unknown value where the first is the default', oneOfOrFirst(['bottle', 'wine']), 'cork', 'bottle'],
  ['a missing value with a default', withDefault(text, 'landing'), undefined, 'landing'],
  ['a missing optional value', optional(integer), '', undefined],
])('parses %s', (_, rule, raw, value) => {
  expect(readRouteParams({ param: rule }, { param: raw })).toEqual({ params: { param: value }, errors: [] });
});

it.each([
  ['a missing number', integer, undefined, 'param must be a number'],
  ['a word as a number', integer, 'abc', 'param must be a number'],
  ['a number given twice', integer, ['1', '2'], 'param must be a number'],
  ['a word as an optional number', optional(integer), 'abc', 'param must be a number if provided'],
  ['a list with a string', numbers, '[1,"2"]', 'param must be an array of numbers'],
  ['a broken list', numbers, '[1,', 'param must be an array of numbers'],
  ['joined words', numbers, '1,b', 'param must be an array of numbers'],
  ['missing ids', numbers, '', 'param must be an array of numbers'],
  ['a string as an object', json(), '"text"', 'param must be a JSON record'],
  ['null as an object', json(), 'null', 'param must be a JSON record'],
  ['an object without its id', json<{ iNote?: number }>(({ iNote }) => !!iNote), '{}', 'param must be a JSON record'],
  ['a list as an object', jsonOf(record({ iNote: id })), '[7]', 'param must be a JSON record'],
  ['an unknown value', oneOf(['bottle', 'wine']), 'cork', 'param must be one of bottle, wine'],
])('rejects %s', (_, rule, raw, message) => {
  expect(readRouteParams({ param: rule }, { param: raw })).toEqual({ params: {}, errors: [message] });
});
