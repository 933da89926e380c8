import { id, or, record } from '@/utils/answers/reading';

import { answerRequests } from '../testing/answerRequests';
import { apiClient } from './apiClient';
import { readBodyOrError } from './readBodyOrError';

const refusal = { error: 'bad_request', error_data: { city: { param: 'city', msg: 'Too long.' } } };

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it.each([
  ['a record', { status: 200, body: { iUser: 7 } }, { iUser: 7 }],
  ['an empty success', { status: 204, body: '' }, {}],
  ['a refusal', { status: 400, body: refusal }, refusal],
  ['a refusal without a reason', { status: 500, body: null }, { error: 'SERVER_ERROR' }],
  ['a page of the network in between', { status: 200, body: '<html>Sign in</html>' }, { error: 'unexpected_answer' }],
  ['no answer', {}, undefined],
])('tells %s from a success without throwing', async (_, answer, expected) => {
  answerRequests(() => answer);
  await expect(readBodyOrError(apiClient.get('/my/profile'), or(record({ iUser: id }), {}))).resolves.toEqual(expected);
});
