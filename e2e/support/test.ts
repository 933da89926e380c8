import { test as base, type Page } from '@playwright/test';

import { PASSWORD } from '../../service/data/members';
import { createService } from '../../service/createService';

const MEMBER = 'hollisvane';

type Fixtures = {
  /** The test's own service, which also serves the exported app. */
  service: { address: string };
  /** Stores the member's session, with these changes, for the next start of the app. */
  signIn: (changes?: { access_token?: string; refresh_token?: string; expires_at?: number }) => Promise<void>;
  /** GETs this path below "/api" directly from the service, as the usual member or as the given one. */
  readService: <Answer>(path: string, member?: string) => Promise<Answer>;
  /** POSTs this to the service as another member. */
  sendAs: (member: string, path: string, body: object) => Promise<void>;
};

async function requestSession(address: string, username = MEMBER) {
  const body = new URLSearchParams({
    username,
    password: PASSWORD,
    grant_type: 'password',
    scope: 'user:read_write',
    client_id: 'quorvel-app',
  });
  const answer = await fetch(`${address}/api/auth/token`, { method: 'POST', body });
  return answer.json() as Promise<{ access_token: string }>;
}

const keepSession = (page: Page, token: object) =>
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
    const address = await service.listen({ port: 0, host: '127.0.0.1' });
    await provide({ address: address.replace('127.0.0.1', 'localhost') });
    await service.close();
  },
  baseURL: ({ service }, provide) => provide(service.address),
  /** `getByText` ignores the live region beside the app, which keeps announcements for some seconds. */
  async page({ page }, provide) {
    const find = page.getByText.bind(page);
    const seen = page.locator(':not(body > [aria-live] *)');
    await provide(Object.assign(page, { getByText: (...given: Parameters<typeof find>) => find(...given).and(seen) }));
  },
  async signIn({ page, service }, provide) {
    await provide(async (changes) => {
      await keepSession(page, { ...(await requestSession(service.address)), ...changes });
    });
  },
  async readService({ service }, provide) {
    await provide(async <Answer>(path: string, member?: string) => {
      const { access_token } = await requestSession(service.address, member);
      const answer = await fetch(`${service.address}/api${path}`, {
        headers: { authorization: `Bearer ${access_token}` },
      });
      return (await answer.json()) as Answer;
    });
  },
  async sendAs({ service }, provide) {
    await provide(async (member, path, body) => {
      const { access_token } = await requestSession(service.address, member);
      const answer = await fetch(`${service.address}/api${path}`, {
        method: 'POST',
        headers: { authorization: `Bearer ${access_token}`, 'content-type': 'application/json' },
        body: JSON.stringify(body),
      });
      if (!answer.ok) throw new Error(await answer.text());
    });
  },
});

export { expect } from '@playwright/test';
