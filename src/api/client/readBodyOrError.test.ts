import { id, withDefault, record } from '@/utils/parsing/schema';

import { mockApi } from '../testing/mockApi';
import { apiClient } from './apiClient';
import { readBodyOrError } from './readBodyOrError';

const errorBody = { error: 'bad_request', error_data: { city: { param: 'city', msg: 'Too long.' } } };

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it.each([
  ['a successful response', { status: 200, body: { iUser: 7 } }, { iUser: 7 }],
  ['an empty success', { status: 204, body: '' }, {}],
  ['an error response', { status: 400, body: errorBody }, errorBody],
  ['an error response without a reason', { status: 500, body: null }, { error: 'SERVER_ERROR' }],
  ['the page of a captive portal', { status: 200, body: '<html>Sign in</html>' }, { error: 'unexpected_response' }],
  ['a lost connection', {}, undefined],
])('resolves without throwing for %s', async (_, response, expected) => {
  mockApi(() => response);
  await expect(readBodyOrError(apiClient.get('/my/profile'), withDefault(record({ iUser: id }), {}))).resolves.toEqual(
    expected,
  );
});
