import type { Page } from '@playwright/test';

import type { BottleResponse } from '../../src/api/records/bottle';
import {
  testActionQueueScreen,
  testAddBottlesScreen,
  testAddBottlesToQueueButton,
  testConsumeBottlesAddToQueueButton,
  testConsumeBottlesScreen,
  testFooterPrimaryButton,
  testHomeScreen,
  testSearchInput,
  testViewActionQueueButton,
} from '../../src/constants/testIds';
import { expectMessage, findOwnWine, dropResponse, press, rejectNext } from '../support/steps';
import { expect, test } from '../support/test';

const WINES = [
  { iWine: 162016, name: '2016 Poggio Marzenne Riserva', quantity: 2 },
  { iWine: 182013, name: '2013 Roe Hill Cabernet Sauvignon', quantity: 3 },
  { iWine: 192023, name: '2023 Harrowmead Rosé', quantity: 1 },
] as const;
const [, REJECTED] = WINES;

async function queueBottles(page: Page, { name, quantity }: (typeof WINES)[number]) {
  await page.getByTestId(testSearchInput).last().fill(name);
  // The name and vintage identify the wine, so the form opens automatically.
  await page.keyboard.press('Enter');
  await expect(page.getByTestId(testAddBottlesScreen)).toContainText(name);
  await page.getByRole('textbox', { name: 'Quantity', exact: true }).fill(String(quantity));
  await page.getByTestId(testAddBottlesToQueueButton).click();
  await expect(page.getByTestId(testAddBottlesScreen)).toBeHidden();
}

test('adds bottles of several wines together, and keeps rejected ones for a retry', async ({
  page,
  signIn,
  readService,
}) => {
  const countBottles = () =>
    Promise.all(WINES.map(async ({ iWine }) => (await readService<BottleResponse[]>(`/bottles/wine/${iWine}`)).length));
  const before = await countBottles();
  await signIn();
  await page.goto('/action/addBottlesActionSearch');
  for (const wine of WINES) await queueBottles(page, wine);
  await page.getByTestId(testViewActionQueueButton).click();
  const queue = page.getByTestId(testActionQueueScreen);
  await expect(queue).toContainText(REJECTED.name);
  await expect(page.getByText('6 bottles of 3 wines')).toBeVisible();
  await page.getByLabel('open card action menu').first().click();
  const menuItem = page.getByText('Remove', { exact: true });
  await expect(menuItem).toBeVisible();
  await page.goBack();
  await expect(menuItem).toBeHidden();
  await expect(queue).toBeVisible();

  await rejectNext(page, `**/api/bottles/cellar/wine/${REJECTED.iWine}`);
  await page.getByTestId(testFooterPrimaryButton).click();
  await expectMessage(page, 'Unable to add some wines -- please try again/');
  await expect(page.getByText('3 bottles of 1 wine')).toBeVisible();
  expect(await countBottles()).toEqual([before[0]! + 2, before[1], before[2]! + 1]);

  await page.getByTestId(testFooterPrimaryButton).click();
  await expectMessage(page, 'You added 3 bottles.');
  await expect(page.getByTestId(testHomeScreen)).toBeVisible();
  expect(await countBottles()).toEqual(WINES.map(({ quantity }, index) => before[index]! + quantity));
});

test('adds queued bottles only once after a lost response, and allows no edits before the retry', async ({
  page,
  signIn,
  readService,
}) => {
  const [wine] = WINES;
  const countBottles = async () => (await readService<BottleResponse[]>(`/bottles/wine/${wine.iWine}`)).length;
  const before = await countBottles();
  await signIn();
  await page.goto('/action/addBottlesActionSearch');
  await queueBottles(page, wine);
  await page.getByTestId(testViewActionQueueButton).click();
  await expect(page.getByTestId(testActionQueueScreen)).toContainText(wine.name);
  await page.route('**/api/my/wines', (route) => route.abort());
  await dropResponse(page, `**/api/bottles/cellar/wine/${wine.iWine}`);
  await page.getByTestId(testFooterPrimaryButton).click();
  await expectMessage(page, 'Unable to add some wines -- please try again/');
  expect(await countBottles()).toBe(before + wine.quantity);

  await page.getByLabel('open card action menu').click();
  await press(page, 'Edit');
  await expectMessage(page, 'This may have been saved already. Please try again before you change anything.');
  await page.goBack();
  await page.goBack();
  await press(page, 'Cancel');
  await page.getByRole('button', { name: 'go back' }).last().click();
  await expect(page.getByText(/Please check before you enter it again/)).toBeVisible();
  await press(page, 'Return to Finish');
  await page.getByTestId(testViewActionQueueButton).click();
  await page.unroute('**/api/my/wines');
  await page.getByTestId(testFooterPrimaryButton).click();
  await expectMessage(page, 'You added 2 bottles.');
  expect(await countBottles()).toBe(before + wine.quantity);
});

test('consumes queued bottles only once, although a response was lost', async ({ page, signIn, readService }) => {
  const wines = [
    { iWine: 152019, name: 'Dunmere Vale Chardonnay' },
    { iWine: 142019, name: 'Lindenhang Riesling Kabinett' },
  ];
  const [, lost] = wines;
  const countUnconsumed = () =>
    Promise.all(wines.map(async ({ iWine }) => (await readService<BottleResponse[]>(`/bottles/wine/${iWine}`)).length));
  expect(await countUnconsumed()).toEqual([1, 1]);
  await signIn();
  await page.goto('/action/consumeBottlesActionSearch');
  for (const { name } of wines) {
    await findOwnWine(page, name);
    await page.getByRole('button', { name }).last().click();
    await page.getByTestId(testConsumeBottlesAddToQueueButton).click();
    await expect(page.getByTestId(testConsumeBottlesScreen)).toBeHidden();
  }
  await page.getByTestId(testViewActionQueueButton).click();
  await dropResponse(page, `**/api/bottles/cellar/wine/${lost!.iWine}/consume`);
  await page.getByTestId(testFooterPrimaryButton).click();
  await expectMessage(page, 'You consumed 2 bottles from your cellar.');
  await expect(page.getByTestId(testActionQueueScreen)).toBeHidden();
  expect(await countUnconsumed()).toEqual([0, 0]);
});
