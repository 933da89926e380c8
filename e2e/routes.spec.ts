import { paths, inGroups } from './support/paths';
import { expect, test } from './support/test';

const NONSENSE =
  '?wineId=abc&iWine=-&iNote=x&userId=1&userId=2&bottleIds=%5B1&scope=none&analyticsMeta=%7B&screen=x&params=1&state=1&toString=1';

// `/_sitemap` would open Expo Router's sitemap for developers if it weren't disabled.
const groups = inGroups([...paths, '/_sitemap']);

// Each test opens many URLs.
test.slow();

for (const group of groups) {
  test(`every screen from ${group[0]} to ${group.at(-1)} has a way back, even with missing or invalid params`, async ({
    page,
    signIn,
  }) => {
    await signIn();
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(`${page.url()}: ${message}`));

    for (const path of group.flatMap((plain) => [plain, plain + NONSENSE])) {
      await page.goto(path, { waitUntil: 'commit' });
      // Account setup has a button to skip it instead, searches and galleries have one to cancel or close them.
      const ways = page
        .getByRole('button', { name: /^(go back|skip|cancel|close)$/i })
        .or(page.getByTestId('home-tab'));
      await expect(ways.filter({ visible: true }).first(), path).toBeVisible();
      await expect(page.getByText('Restart App'), path).toBeHidden();
    }
    expect(errors).toEqual([]);
  });
}
