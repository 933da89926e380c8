import axios from 'axios';

import { linkHeaders } from '@/platform/requestHeaders';

import { REQUEST_TIMEOUT_MS } from './client/apiClient';

/** Resolves a short link to an app link or a page. Short links have their own hosts. */
export async function fetchLinkTarget(link: string): Promise<string | undefined> {
  const { data } = await axios.get<{ url?: unknown } | null>(link, {
    headers: { Accept: 'application/json', ...linkHeaders },
    timeout: REQUEST_TIMEOUT_MS,
    validateStatus: (status) => status === 200,
    withCredentials: true,
  });
  return typeof data?.url === 'string' ? data.url : undefined;
}
