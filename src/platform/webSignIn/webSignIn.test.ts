import axios from 'axios';

import { fetchWebSignInToken } from './index';

it.each([
  ['MAGNUM MARGE', 'MAGNUM MARGE'],
  ['Zoë; 100% 🌷', 'Zo%C3%AB%3B 100%25 %F0%9F%8C%B7'],
])('encodes only non-ASCII characters, semicolons and percent signs of the name %s', async (name, sent) => {
  const get = jest.spyOn(axios, 'get').mockResolvedValue({ data: { token: 'once' } });
  expect(await fetchWebSignInToken({ name, passwordHash: 'hash' })).toBe('once');
  expect(get.mock.lastCall?.[1]?.headers).toEqual({ cookie: `PWHash=hash; User=${sent}` });
});
