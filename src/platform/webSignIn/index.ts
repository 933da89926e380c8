import axios from 'axios';

import { DESKTOP_BASE_URL } from '../webUrls';
import type { FetchWebSignInToken } from './types';

/** A header carries ASCII only, and a cookie ends at a semicolon. */
const toCookieValue = (text: string) => text.replace(/[^ -~]+|[;%]/g, encodeURIComponent);

export const fetchWebSignInToken: FetchWebSignInToken = async ({ name, passwordHash }) => {
  const { data } = await axios.get<{ token?: string }>(`${DESKTOP_BASE_URL}/m/gettoken/`, {
    headers: { cookie: `PWHash=${passwordHash}; User=${toCookieValue(name)}` },
    // Cookies that the system has stored from an earlier response would replace this one.
    withCredentials: false,
    timeout: 4000,
  });
  return data.token;
};
