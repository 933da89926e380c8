import { readdirSync } from 'node:fs';

import { expect, test } from './support/test';

const NONSENSE = '?wineId=abc&iWine=-&iNote=x&userId=1&userId=2&bottleIds=%5B1&scope=none&analyticsMeta=%7B';

/** Every address that the route files make, with a word in place of each path parameter. */
const addresses = readdirSync('src/app', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !file.endsWith('_layout.tsx'))
  .map((file) => file.replaceAll('\\', '/').replace('.tsx', ''))
  .map((file) => file.split('/').filter((part) => !/^(\(.*\)|index)$/.test(part)))
  .map((parts) => `/${parts.map((part) => part.replace(/^\[.*\]$/, 'nonsense')).join('/')}`)
  .sort();

const GROUP = 8;
const groups = Array.from({ length: Math.ceil(addresses.length / GROUP) }, (_, index) =>
  addresses.slice(index * GROUP, (index + 1) * GROUP),
);

for (const group of groups) {
  test(`with nothing or nonsense for parameters, there is a way back from ${group[0]} to ${group.at(-1)}`, async ({
    page,
    signIn,
  }) => {
    await signIn();
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(`${page.url()}: ${message}`));

    for (const address of group.flatMap((plain) => [plain, plain + NONSENSE])) {
      await page.goto(address, { waitUntil: 'commit' });
      // Account setup leads on, not back.
      const ways = page.getByRole('button', { name: /^(go back|skip)$/i }).or(page.getByTestId('home-tab'));
      await expect(ways.filter({ visible: true }).first(), address).toBeVisible();
      await expect(page.getByText('Restart App'), address).toBeHidden();
    }
    expect(errors).toEqual([]);
  });
}
