import { id, or, record } from '@/utils/answers/reading';

import { answerRequests } from '../testing/answerRequests';
import { apiClient } from './apiClient';
import { readBodyOrError } from './readBodyOrError';

const refusal = { error: 'bad_request', error_data: { city: { param: 'city', msg: 'Too long.' } } };

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it.each([
  ['a successful response', { status: 200, body: { iUser: 7 } }, { iUser: 7 }],
  ['an empty success', { status: 204, body: '' }, {}],
  ['an error response', { status: 400, body: refusal }, refusal],
  ['an error response without a reason', { status: 500, body: null }, { error: 'SERVER_ERROR' }],
  ['the page of a captive portal', { status: 200, body: '<html>Sign in</html>' }, { error: 'unexpected_answer' }],
  ['a lost connection', {}, undefined],
])('resolves without throwing for %s', async (_, answer, expected) => {
  answerRequests(() => answer);
  await expect(readBodyOrError(apiClient.get('/my/profile'), or(record({ iUser: id }), {}))).resolves.toEqual(expected);
});
