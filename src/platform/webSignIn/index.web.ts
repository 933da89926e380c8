import axios from 'axios';

import { DESKTOP_BASE_URL } from '../webUrls';
import type { FetchWebSignInToken } from './types';

/** Browsers don't let the app set the `cookie` header: the token is for the member who signed in last. */
export const fetchWebSignInToken: FetchWebSignInToken = async () => {
  const { data } = await axios.get<{ token?: string }>(`${DESKTOP_BASE_URL}/m/gettoken/`, { timeout: 4000 });
  return data.token;
};
