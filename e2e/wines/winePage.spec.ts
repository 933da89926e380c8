import type { Page } from '@playwright/test';

import {
  testCollectionWine,
  testConsumeBottlesButton,
  testShowCellarSearchButton,
  testWineActionMenu,
  testWineDetailsScreen,
  testWineDetailsScrollview,
  testWineDetailsTop,
  testWineDetailsTopName,
} from '../../src/constants/testIds';
import { openCard } from '../support/steps';
import { expect, test } from '../support/test';

const BRACKENFOLD = 112015;
const BLANKWATER = 292020;
const getPath = (iWine: number) => `/wine/detailsRedesign?wineId=${iWine}`;

const scrollBy = async (page: Page, distance: number) => {
  await page.getByTestId(testWineDetailsScreen).hover();
  await page.mouse.wheel(0, distance);
};

test.beforeEach(({ signIn }) => signIn());

test('opens a wine of the collection, hides its buttons while scrolling down, and returns', async ({ page }) => {
  await page.goto('/');
  await openCard(page, 'In Cellar');
  await page.getByTestId(testShowCellarSearchButton).click();
  await page.keyboard.type('brackenfold');
  const record = `**/api/wines/${BRACKENFOLD}`;
  await page.route(record, (route) => route.abort());
  await expect(page.getByTestId(/^collection-wine-\d+$/)).toHaveCount(1);
  await page.getByTestId(testCollectionWine(BRACKENFOLD)).click();
  await expect(page.getByTestId(testWineDetailsScreen)).toContainText(/2015 Brackenfold Estate.*Error Loading Wine/);
  await page.unroute(record);

  const top = page.getByTestId(testWineDetailsTop);
  await expect(top.getByTestId(testWineDetailsTopName)).toHaveText('Brackenfold Estate');
  await expect(top.getByRole('button', { name: 'Drinking Window' })).toContainText('2024-2040');
  await expect(top.getByRole('button', { name: 'Your Value' })).toContainText('$120.00');

  const title = page.getByText('2015 Brackenfold Estate', { exact: true }).last();
  const consume = page.getByTestId(testConsumeBottlesButton);
  await expect(consume).toBeInViewport();
  await scrollBy(page, 500);
  await expect(title).toBeVisible();
  await expect(consume).not.toBeInViewport();
  await scrollBy(page, -50);
  await expect(consume).toBeInViewport();
  await scrollBy(page, -500);
  await expect(title).toBeHidden();

  await page.goBack();
  await expect(page.getByTestId(testCollectionWine(BRACKENFOLD))).toBeVisible();
  await page.getByTestId(testWineActionMenu(BRACKENFOLD)).click();
  await expect(page.getByText('View My Bottles', { exact: true })).toBeVisible();
});

test('keeps the page in place when the keyboard focuses its hidden buttons', async ({ page }) => {
  await page.goto(getPath(BRACKENFOLD));
  const consume = page.getByTestId(testConsumeBottlesButton);
  const cards = page.getByTestId(testWineDetailsScrollview);
  await expect(consume).toBeInViewport();
  const place = await cards.boundingBox();
  await scrollBy(page, 500);
  await expect(consume).not.toBeInViewport();
  await consume.focus();
  await expect(consume).toBeInViewport();
  expect(await cards.boundingBox()).toEqual(place);
});

test('scrolls to the first review when the sort order changes', async ({ page }) => {
  await page.goto(`/wine/reviewDetails?wineId=${BRACKENFOLD}`);
  // The wine page behind this screen names some of the members too.
  const findMember = (name: string) => page.getByText(name).filter({ visible: true });
  await expect(findMember('mirelda')).toBeInViewport();
  await page.getByRole('button', { name: 'Sort reviews' }).click();
  await page.getByText('Highest Score First').click();
  await expect(findMember('velvet_tannins')).toBeInViewport();
});

for (const isCached of [false, true]) {
  test(`refetches all failed data as soon as ${isCached ? 'a cached wine is refreshed' : 'the wine has loaded'}`, async ({
    page,
  }) => {
    if (isCached) {
      const wine = page.waitForResponse(`**/api/wines/${BRACKENFOLD}`);
      await page.goto(`/bottles/consumeBottles?wineId=${BRACKENFOLD}`);
      await wine;
      // It is stored with a delay.
      await page.waitForTimeout(3000);
    }
    const requests = /\/api\/(wines\/\d+(\/dates|\/vintages)?$|my\/wines)/;
    await page.route(requests, (route) => route.abort());
    await page.goto(getPath(BRACKENFOLD));
    const failure = page.getByText(/^Unable to (Retrieve Bottles|load the drinking windows)/);
    await expect(isCached ? failure.last() : page.getByRole('button', { name: 'Try Again' })).toBeAttached();
    await page.unroute(requests);
    await expect(page.getByText('Your Bottles', { exact: true })).toBeAttached();
    await expect(page.getByText('Compare Vintage', { exact: true })).toBeAttached();
    await expect(failure).toHaveCount(0);
  });
}

test('omits only the data of failed requests, retries, and goes back from an unknown wine', async ({ page }) => {
  await page.route(/\/wines\/\d+\/(dates|valuation|vintages|notes)|\/my\/wines/, (route) => route.abort());
  await page.goto(getPath(BRACKENFOLD));
  const top = page.getByTestId(testWineDetailsTop);
  await expect(top.getByRole('button', { name: 'Average Value' })).toContainText('$95.00');
  await expect(page.getByText('Community Holdings')).toBeAttached();
  await expect(page.getByText('Unable to Retrieve Bottles')).toBeAttached();
  await expect(page.getByText('Unable to load the drinking windows')).toBeAttached();

  await page.route(`**/api/wines/${BLANKWATER}`, (route) => route.abort());
  await page.goto(getPath(BLANKWATER));
  const retry = page.getByRole('button', { name: 'Try Again' });
  await expect(retry).toBeVisible();
  await page.unrouteAll();
  // The page also retries automatically, and may be faster.
  await Promise.race([retry.click(), top.waitFor()]);
  await expect(top).toBeVisible();

  await page.goto(getPath(999_999_999));
  await page.getByRole('button', { name: 'Go Back', exact: true }).click();
  await page.waitForURL('**/home*');
});
