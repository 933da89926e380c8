import type { Page } from '@playwright/test';

import { testActivityTab } from '../../src/constants/testIds';
import { expect, test } from '../support/test';

type Window = { beginDate: string; endDate: string };

/** Collects the periods that a feed requests. */
function watchWindows(page: Page, feed: 'reviews' | 'social') {
  const windows: Window[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith(`/my/activity/${feed}`)) windows.push(request.postDataJSON() as Window);
  });
  return windows;
}

const chooseTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

/** Scroll offset of the visible feed. */
const getScrollTop = (page: Page) =>
  page.evaluate(() => {
    let element = document.elementFromPoint(200, 400);
    while (element && !element.scrollTop) element = element.parentElement;
    return element?.scrollTop ?? 0;
  });

test('loads more while the member scrolls, and restores the scroll position', async ({ page, signIn }) => {
  const windows = watchWindows(page, 'reviews');
  await signIn();
  await page.goto('/');
  await page.getByTestId(testActivityTab).click();

  const vote = page.getByTestId('vote').first();
  const votes = vote.getByText(/^\d+$/);
  const before = Number(await votes.innerText());
  await vote.click();
  await expect(votes).toHaveText(String(before + 1));

  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    expect(windows.length).toBeGreaterThan(2);
  }).toPass();
  windows.slice(1).forEach(({ endDate }, index) => expect(endDate).toBe(windows[index]!.beginDate));

  await page.waitForTimeout(500);
  const scrollTop = await getScrollTop(page);
  await chooseTab(page, 'Following');
  await expect(page.getByText('posted a review').first()).toBeVisible();
  await chooseTab(page, 'For You');
  expect(await getScrollTop(page)).toBe(scrollTop);
  // Presses are debounced.
  await expect(async () => {
    await chooseTab(page, 'For You');
    await expect.poll(() => getScrollTop(page), { timeout: 2000 }).toBe(0);
  }).toPass();
});

test('requests older periods while there is little activity, up to a limit', async ({ page, signIn }) => {
  const windows = watchWindows(page, 'social');
  const purchase = { ObjectType: 'Purchase', iWine: 112015, Wine: 'Brackenfold Estate', Vintage: 2015 };
  const quiet = [{ iUser: 102, Name: 'mirelda', Actions: [{ ...purchase, TransactDate: '2024-01-05T00:00:00' }] }];
  await page.route('**/my/activity/social', (route) => route.fulfill({ json: quiet }));
  await signIn();
  await page.goto('/activityLanding?initialTab=Following_Activity_Feed');
  await expect(page.getByText('mirelda purchased')).toBeVisible();
  const countOlder = () => {
    const latest = windows[0]?.endDate;
    return windows.filter(({ endDate }) => endDate !== latest).length;
  };
  await expect.poll(countOlder).toBe(10);
  await page.waitForTimeout(1000);
  expect(countOlder()).toBe(10);
});
