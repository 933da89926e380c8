import { test as base, type Page } from '@playwright/test';

import { PASSWORD } from '../../service/data/members';
import { createService } from '../../service/createService';

const MEMBER = 'hollisvane';

type Fixtures = {
  /** The test's own service, which also serves the exported app. */
  service: { url: string };
  /** Stores the member's session, with these changes, for the next start of the app. */
  signIn: (changes?: { access_token?: string; refresh_token?: string; expires_at?: number }) => Promise<void>;
  /** GETs this path below "/api" directly from the service, as the usual member or as the given one. */
  readService: <Result>(path: string, member?: string) => Promise<Result>;
  /** POSTs this to the service as another member. */
  sendAs: (member: string, path: string, body: object) => Promise<void>;
};

async function requestSession(url: string, username = MEMBER) {
  const body = new URLSearchParams({
    username,
    password: PASSWORD,
    grant_type: 'password',
    scope: 'user:read_write',
    client_id: 'quorvel-app',
  });
  const response = await fetch(`${url}/api/auth/token`, { method: 'POST', body });
  return response.json() as Promise<{ access_token: string }>;
}

const storeSession = (page: Page, token: object) =>
  page.addInitScript(
    (session) => {
      localStorage.setItem('secure.persist.auth', session);
    },
    JSON.stringify({ token, status: 'succeeded', _persist: { version: -1, rehydrated: true } }),
  );

export const test = base.extend<Fixtures>({
  // eslint-disable-next-line no-empty-pattern
  async service({}, provide) {
    const service = createService({ app: 'dist-web', bottles: 300, otherForms: process.env.OTHER_FORMS === '1' });
    const url = await service.listen({ port: 0, host: '127.0.0.1' });
    await provide({ url: url.replace('127.0.0.1', 'localhost') });
    await service.close();
  },
  baseURL: ({ service }, provide) => provide(service.url),
  /** `getByText` ignores the live region beside the app, which keeps announcements for some seconds. */
  async page({ page }, provide) {
    const find = page.getByText.bind(page);
    const seen = page.locator(':not(body > [aria-live] *)');
    await provide(Object.assign(page, { getByText: (...args: Parameters<typeof find>) => find(...args).and(seen) }));
  },
  async signIn({ page, service }, provide) {
    await provide(async (changes) => {
      await storeSession(page, { ...(await requestSession(service.url)), ...changes });
    });
  },
  async readService({ service }, provide) {
    await provide(async <Result>(path: string, member?: string) => {
      const { access_token } = await requestSession(service.url, member);
      const response = await fetch(`${service.url}/api${path}`, {
        headers: { authorization: `Bearer ${access_token}` },
      });
      return (await response.json()) as Result;
    });
  },
  async sendAs({ service }, provide) {
    await provide(async (member, path, body) => {
      const { access_token } = await requestSession(service.url, member);
      const response = await fetch(`${service.url}/api${path}`, {
        method: 'POST',
        headers: { authorization: `Bearer ${access_token}`, 'content-type': 'application/json' },
        body: JSON.stringify(body),
      });
      if (!response.ok) throw new Error(await response.text());
    });
  },
});

export { expect } from '@playwright/test';
