import { parseErrorResponse } from './refusals';

const general = ['root', 'Sorry, there was an issue processing your request!'];

it.each([
  ['nothing', undefined, []],
  ['a body without a code', {}, []],
  ['another refusal', { error: 'not_found' }, [general]],
  ['rejected input without fields', { error: 'bad_request' }, [general]],
  ['rejected fields without a word', { error: 'bad_request', error_data: { a: null, b: { param: 'b' } } }, [general]],
  [
    'rejected fields',
    { error: 'bad_request', error_data: { a: { param: 'email', msg: 'Taken' }, b: { param: 'name', msg: 'Short' } } },
    [
      ['email', 'Taken'],
      ['name', 'Short'],
    ],
  ],
])('reads %s', (_, body, pairs) => {
  expect(parseErrorResponse(body as Parameters<typeof parseErrorResponse>[0])).toEqual(pairs);
});
