import type { Route } from '@playwright/test';

import { testCollectionWinesSectionList, testPortalScreen } from '../src/constants/testIds';
import { expect, test } from './support/test';

const failures: [string, (route: Route) => Promise<void>][] = [
  ['is unreachable', (route) => route.abort()],
  ['responds with an error', (route) => route.fulfill({ status: 500, body: 'Internal error' })],
  ['hangs', async () => {}],
];

for (const [how, handler] of failures) {
  for (const [session, changes] of [
    ['a valid session', {}],
    ['an expired session', { expires_at: 0 }],
  ] as const) {
    test(`starts with ${session} while the service ${how}`, async ({ page, signIn }) => {
      await signIn(changes);
      await page.route('**/api/**', handler);
      await page.goto('/');
      await expect(page.getByTestId('home-tab')).toBeVisible();
    });
  }
}

test('shows the stored cellar offline with an expired session, and refreshes it when online', async ({
  page,
  signIn,
}) => {
  const summary = page.getByText(/\d+ bottles of \d+ wines/).first();
  await signIn();
  await page.goto('/landing');
  await expect(summary).toBeVisible();
  // The bottles are stored with a delay.
  await page.waitForTimeout(3000);

  await signIn({ expires_at: 0 });
  await page.route('**/api/**', (route) => route.abort());
  await page.goto('/landing');
  await expect(summary).toBeVisible();
  await page.waitForTimeout(1000);
  await expect(summary).toBeVisible();

  await page.unroute('**/api/**');
  const bottles = page.waitForResponse((response) => response.url().endsWith('/my/wines') && response.ok());
  // The emulated network doesn't dispatch this event.
  await page.evaluate(() => (navigator as { connection?: EventTarget }).connection?.dispatchEvent(new Event('change')));
  await bottles;
  await expect(summary).toBeVisible();
});

for (const [what, changes] of [
  ['has expired', { expires_at: 0 }],
  ['the service rejects', { access_token: 'ended' }],
] as const) {
  test(`renews a session that ${what}, and opens the requested URL`, async ({ page, signIn }) => {
    await signIn(changes);
    await page.goto('/landing');
    await expect(page.getByText(/\d+ bottles of \d+ wines/).first()).toBeVisible();
    expect(new URL(page.url()).pathname).toBe('/landing');
  });

  test(`opens the portal after one failed attempt to renew a session that ${what}`, async ({ page, signIn }) => {
    let attempts = 0;
    page.on('request', (request) => (attempts += Number(request.url().endsWith('/auth/token'))));
    await signIn({ ...changes, refresh_token: 'ended' });
    await page.goto('/landing');
    await expect(page.getByTestId(testPortalScreen)).toBeVisible();
    await page.waitForTimeout(1000);
    expect(attempts).toBe(1);
  });
}

test('opens the portal instead of home when the session has ended since the last start', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/');
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await signIn({ expires_at: 0, refresh_token: 'ended' });
  await page.goto('/');
  await expect(page.getByTestId(testPortalScreen)).toBeVisible();
});

test('starts in a browser that blocks all storage', async ({ page }) => {
  await page.addInitScript(() => {
    const get = () => {
      throw new DOMException('Access is denied', 'SecurityError');
    };
    for (const name of ['localStorage', 'sessionStorage', 'indexedDB']) Object.defineProperty(window, name, { get });
  });
  await page.goto('/');
  await expect(page.getByTestId(testPortalScreen)).toBeVisible();
});

for (const name of ['localStorage', 'sessionStorage'] as const) {
  test(`starts in a browser whose ${name} is full`, async ({ page, signIn }) => {
    await signIn();
    await page.addInitScript((full) => {
      const storage = window[full];
      const setItem = Storage.prototype.setItem;
      Storage.prototype.setItem = function (...entry) {
        if (this === storage) throw new DOMException('The quota has been exceeded', 'QuotaExceededError');
        setItem.apply(this, entry);
      };
    }, name);
    await page.goto('/');
    await expect(page.getByTestId('home-tab')).toBeVisible();
  });
}

test('opens screens for the first time while offline', async ({ page, context, signIn }) => {
  await signIn();
  await page.goto('/');
  await expect(page.getByText(/\d+ bottles of \d+ wines/).first()).toBeVisible();
  await context.setOffline(true);
  await page.getByTestId('collection-tab').click();
  await page.getByTestId('view-in-cellar-button').click();
  const list = page.getByTestId(testCollectionWinesSectionList);
  await expect(list).toBeVisible();
  // Photos that can't load show the placeholder, not the browser's broken-image icon.
  const placeholders = list.locator('div[style*="PlaceholderWineImage"]');
  await expect(placeholders.first()).toBeVisible();
  const countBroken = (pictures: HTMLImageElement[]) =>
    pictures.filter(({ complete, naturalWidth }) => complete && !naturalWidth).length;
  await expect.poll(() => list.locator('img').evaluateAll(countBroken)).toBe(0);
});

for (const [device, width, locks] of [
  ['phones', 412, 1],
  ['tablets', 1024, 0],
] as const) {
  test(`${locks ? 'locks' : "doesn't lock"} ${device} to portrait`, async ({ page }) => {
    await page.setViewportSize({ width, height: 860 });
    await page.goto('/');
    await expect(page.getByTestId(testPortalScreen)).toBeVisible();
    expect(await page.evaluate(() => performance.getEntriesByName('locked to portrait').length)).toBe(locks);
  });
}
