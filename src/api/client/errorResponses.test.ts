import { deleteComment } from '../comments';
import { deleteNote } from '../tastingNotes';
import { mockApi } from '../testing/mockApi';
import { parseErrorResponse } from './errorResponses';

const general = ['root', 'Sorry, there was an issue processing your request!'];

it.each([
  ['a missing body', undefined, []],
  ['a body without an error code', {}, []],
  ['another error', { error: 'not_found' }, [general]],
  ['rejected input without fields', { error: 'bad_request' }, [general]],
  [
    'rejected fields without a message',
    { error: 'bad_request', error_data: { a: null, b: { param: 'b' } } },
    [general],
  ],
  [
    'rejected fields',
    { error: 'bad_request', error_data: { a: { param: 'email', msg: 'Taken' }, b: { param: 'name', msg: 'Short' } } },
    [
      ['email', 'Taken'],
      ['name', 'Short'],
    ],
  ],
])('parses %s', (_, body, pairs) => {
  expect(parseErrorResponse(body as Parameters<typeof parseErrorResponse>[0])).toEqual(pairs);
});

it.each([
  ['a note', () => deleteNote(1, 2)],
  ['a comment', () => deleteComment(1, 2, 3)],
])('treats %s as deleted when the retry fails with "not_found", but not with any other 404', async (_, remove) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const requests = mockApi(() => (requests.length > 1 ? { status: 404, body: { error: 'not_found' } } : {}));
  await expect(remove()).resolves.toBeUndefined();
  mockApi(() => ({ status: 404, body: '<html>Not Found</html>' }));
  await expect(remove()).rejects.toMatchObject({ status: 404 });
});
