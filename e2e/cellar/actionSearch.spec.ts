import type { Page } from '@playwright/test';

import type { BottleResponse } from '../../src/api/records/bottle';
import { BottleState } from '../../src/constants/bottles';
import {
  testAcceptDeliveryActionSearchScreen,
  testAddBottlesActionSearchScreen,
  testAddBottlesToQueueButton,
  testBottleLocationInput,
  testConsumeBottlesActionSearchScreen,
  testConsumeBottlesAddToQueueButton,
  testConsumeBottlesScreen,
  testRelocateBottlesActionSearchScreen,
  testRelocateBottlesScreen,
  testSelectableListItem,
  testStickyFormSubmitButton,
  testViewActionQueueButton,
} from '../../src/constants/testIds';
import { findOwnWine } from '../support/steps';
import { expect, test } from '../support/test';

const I_WINE = 112015;
const TITLE = '2015 Brackenfold Estate';
const BOTTLES = `/bottles/wine/${I_WINE}`;

/** Opens the home screen first, because the searches return to it. */
async function openSearch(page: Page, name: string) {
  await page.goto('/home');
  await page.goto(`/action/${name}ActionSearch`);
}
const getField = (page: Page) => page.getByRole('searchbox').last();
const chooseLocation = async (page: Page, name: string) => {
  await page.getByTestId(testBottleLocationInput).click();
  await page.getByTestId(`${testSelectableListItem}-${name}`).click();
};

test.beforeEach(({ signIn }) => signIn());

test('queues a bottle to consume, and restores the search on return', async ({ page }) => {
  await openSearch(page, 'consumeBottles');
  const search = page.getByTestId(testConsumeBottlesActionSearchScreen);
  // The first press counts, although it blurs the field and the list moves.
  await search.getByText('2010 Alverley Cabernet Sauvignon').click();
  await page.getByTestId(testConsumeBottlesAddToQueueButton).click();
  await expect(page.getByTestId(testViewActionQueueButton)).toContainText('1');

  await findOwnWine(page, 'brackenfold');
  await search.getByText(TITLE).click();
  await expect(page.getByTestId(testConsumeBottlesScreen)).toBeVisible();
  await page.goBack();
  await expect(getField(page)).toHaveValue('brackenfold');

  await search.getByText('Cancel').click();
  await search.getByLabel('go back').click();
  await page.getByText('Return to Finish').click();
  await page.getByTestId(testViewActionQueueButton).click();
  await expect(page.getByRole('heading', { name: 'Remove Bottles Queue' })).toBeVisible();
});

test('opens the scanned bottle, and returns to the search after relocating it', async ({ page, readService }) => {
  const bottles = await readService<BottleResponse[]>(BOTTLES);
  const { iBottle } = bottles.find((bottle) => bottle.BottleState === BottleState.IN_MY_CELLAR)!;
  await page.goto('/home');
  const scan = { key: '1', initialSearchMethod: 'upc', initialSearch: 'Brackenfold Estate' };
  const result = new URLSearchParams({ ...scan, upcSearchiWines: String(I_WINE), iBottle: String(iBottle) });
  await page.goto(`/action/relocateBottlesActionSearch?${result}`);
  await expect(page.getByTestId(testRelocateBottlesScreen)).toContainText('1 Bottle (750ml)');
  await chooseLocation(page, 'Offsite storage');
  await page.getByTestId(testStickyFormSubmitButton).click();

  await expect(page.getByTestId(testRelocateBottlesActionSearchScreen)).toBeVisible();
  await expect(page.getByText('from your scan')).toBeVisible();
  await expect(page.getByTestId(testRelocateBottlesScreen)).toBeHidden();
  const moved = await readService<BottleResponse[]>(BOTTLES);
  expect(moved.find((bottle) => bottle.iBottle === iBottle)).toMatchObject({ Location: 'Offsite storage' });
});

test('accepts all pending bottles of a wine, which is then no longer offered', async ({ page }) => {
  await openSearch(page, 'acceptDelivery');
  const search = page.getByTestId(testAcceptDeliveryActionSearchScreen);
  await findOwnWine(page, 'brackenfold 2015');
  await search.getByText(TITLE).click();
  await page.getByTestId(testStickyFormSubmitButton).click();
  await expect(search.getByText('No matches found.')).toBeVisible();
});

test('adds the vintage in the search text, and asks before discarding the queue', async ({ page }) => {
  await openSearch(page, 'addBottles');
  await getField(page).fill('Brackenfold Estate 2016');
  await getField(page).press('Enter');
  await page.getByTestId(testAddBottlesToQueueButton).click();
  await expect(page.getByTestId(testViewActionQueueButton)).toContainText('1');

  const search = page.getByTestId(testAddBottlesActionSearchScreen);
  await search.getByLabel('Select wine').click();
  await page.getByText('2010', { exact: true }).click();
  await page.getByTestId(testAddBottlesToQueueButton).click();
  await expect(page.getByTestId(testViewActionQueueButton)).toContainText('2');

  await search.getByText('Cancel').click();
  await search.getByLabel('go back').click();
  await page.getByText('Leave', { exact: true }).click();
  await expect(page).toHaveURL(/\/home$/);
});
