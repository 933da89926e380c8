import { RECEIPT_BATCH } from '../../service/data/imports';
import type { BottleResponse } from '../../src/api/records/bottle';
import type { BulkImport } from '../../src/api/records/bulkImport';
import {
  testBulkImportReviewDone,
  testCancelButton,
  testCollectionTab,
  testHomeTab,
  testSearchInput,
  testShowCellarSearchButton,
  testViewInCellarButton,
} from '../../src/constants/testIds';
import { expectMessage, press } from '../support/steps';
import { expect, test } from '../support/test';

const ROE_HILL = 182017;
const BRACKENFOLD = 112016;

test('identifies the unknown wine of a receipt, imports the bottles, and prints the wine list', async ({
  page,
  context,
  signIn,
  readService,
}) => {
  const readBottles = (iWine: number) => readService<BottleResponse[]>(`/bottles/wine/${iWine}`);
  expect([await readBottles(ROE_HILL), await readBottles(BRACKENFOLD)]).toEqual([[], []]);
  await signIn();
  await page.goto('/');
  await page.getByTestId(testCollectionTab).click();
  await page.getByTestId(testViewInCellarButton).click();
  // The home screen below has a count too.
  const count = page.getByTestId('cellar-section-list-header').last();
  await expect(count).toHaveText('241 bottles of 105 wines');

  await page.getByTestId(testHomeTab).click();
  await press(page, 'go to bulk imports');
  await page.getByRole('button', { name: 'Review' }).first().click();
  await expect(page.getByText('8 bottles of 3 wines')).toBeVisible();
  await page.getByRole('button', { name: 'Identify Wine' }).first().click();
  await page.getByTestId(testSearchInput).fill('Roe Hill');
  await page.keyboard.press('Enter');
  await press(page, '2017');
  await expect(page.getByText('You found Roe Hill Cabernet Sauvignon')).toBeVisible();

  await page.getByTestId(testBulkImportReviewDone).click();
  await expectMessage(page, 'Successfully imported wines');
  // The last bottle can't be identified.
  await press(page, 'open import card action menu');
  await page.getByText('Remove', { exact: true }).click();
  await page.getByTestId(testCancelButton).click();
  await expect(page.getByRole('heading', { name: 'Ready to Review' })).toBeVisible();
  await press(page, 'go back');
  await press(page, 'go back');

  await expect(page.getByRole('button', { name: 'link 1 of 5 to In Cellar, 248 Bottles' })).toBeVisible();
  await page.getByTestId(testCollectionTab).click();
  await expect(count).toHaveText('248 bottles of 108 wines');
  await page.getByTestId(testShowCellarSearchButton).click();
  await page.keyboard.type('roe hill');
  await expect(page.getByTestId(`collection-wine-${ROE_HILL}`)).toContainText('2017 Roe Hill Cabernet Sauvignon');

  await page.getByTestId(testHomeTab).click();
  await press(page, 'Print Wine List');
  await press(page, 'Got it');
  await page.getByRole('button', { name: /^Wines to Include/ }).click();
  await press(page, 'All of my wines (248 bottles)');
  await page.getByRole('checkbox', { name: 'Show drinking windows' }).click();
  const [list] = await Promise.all([context.waitForEvent('page'), press(page, 'Print Wine List')]);
  await expect(list.getByText('You are signed in as hollisvane.')).toBeVisible();
  expect(new URL(list.url()).searchParams.get('fDrinkWindow')).toBe('1');

  expect(await readBottles(ROE_HILL)).toHaveLength(1);
  const bought = { Location: 'Cellar', Bin: 'A1', BottleCost: 78 };
  expect(await readBottles(BRACKENFOLD)).toMatchObject([bought, bought, bought]);
  const lines = await readService<{ Results: BulkImport[] }>(`/bulk-imports?ImportBatchId=${RECEIPT_BATCH}`);
  expect(lines.Results).toEqual([]);
});
