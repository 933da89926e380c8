import axios from 'axios';

import { DESKTOP_BASE_URL } from '../webUrls';
import type { FetchWebSignInToken } from './types';

/** A page can't set the `cookie` header: the web site goes by the member who signed in last. */
export const fetchWebSignInToken: FetchWebSignInToken = async () => {
  const { data } = await axios.get<{ token?: string }>(`${DESKTOP_BASE_URL}/m/gettoken/`, { timeout: 4000 });
  return data.token;
};
