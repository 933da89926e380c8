import type { Page } from '@playwright/test';

import { LONG_BATCH } from '../../service/data/imports';
import type { BottleResponse } from '../../src/api/records/bottle';
import type { BulkImport, ImportBatch } from '../../src/api/records/bulkImport';
import { testBulkImportReviewDone, testCancelButton, testSearchInput } from '../../src/constants/testIds';
import { expectMessage } from '../support/steps';
import { expect, test } from '../support/test';

/** Chosen for the lines of the receipt whose wine wasn't recognized. */
const FOUND = [
  { iWine: 182013, name: 'Roe Hill Cabernet Sauvignon', vintage: '2013' },
  { iWine: 162016, name: 'Poggio Marzenne Riserva', vintage: '2016' },
  { iWine: 192023, name: 'Harrowmead Rosé', vintage: '2023' },
];

async function identifyNext(page: Page, { name, vintage }: (typeof FOUND)[number]) {
  const identify = page.getByRole('button', { name: 'Identify Wine' });
  await expect(async () => {
    // Lines without a guess are at the end of the list.
    if (!(await identify.count())) await page.mouse.wheel(0, 2000);
    await expect(identify.first()).toBeVisible({ timeout: 500 });
  }).toPass();
  await identify.first().click();
  await page.getByTestId(testSearchInput).last().fill(name);
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: vintage, exact: true }).click();
  await expect(page.getByText(`You found ${name}`)).toBeVisible();
}

test('identifies the unknown wines of a receipt, removes a line and imports the rest', async ({
  page,
  signIn,
  readService,
}) => {
  const readLines = async () =>
    (await readService<{ Results: BulkImport[] }>(`/bulk-imports?ImportBatchId=${LONG_BATCH}`)).Results;
  const countBottles = () =>
    Promise.all(FOUND.map(async ({ iWine }) => (await readService<BottleResponse[]>(`/bottles/wine/${iWine}`)).length));
  const before = await countBottles();

  await signIn();
  await page.goto('/bulkImportsQueue');
  await page.getByRole('button', { name: 'Review' }).nth(1).click();
  await expect(page.getByText('82 bottles of 27 wines')).toBeVisible();
  await page.mouse.move(200, 400);
  for (const wine of FOUND) await identifyNext(page, wine);
  await expect(page.getByText(/^Unidentified wines/)).toBeHidden();

  await page.mouse.wheel(0, -20_000);
  await page.getByRole('button', { name: 'open import card action menu' }).nth(1).click();
  await page.getByText('Remove', { exact: true }).click();
  await page.getByTestId(testCancelButton).click();
  await expectMessage(page, 'Removed bottles.');
  const lines = await readLines();
  expect(lines).toHaveLength(29);

  await page.getByTestId(testBulkImportReviewDone).click();
  await page.waitForURL('**/bulkImportsQueue*');
  await expectMessage(page, 'Successfully imported wines');
  const added = FOUND.map(({ iWine }) =>
    lines.filter((line) => line.iWine === iWine).reduce((sum, { Quantity = 0 }) => sum + Quantity, 0),
  );
  expect(await countBottles()).toEqual(before.map((count, index) => count + added[index]!));
  expect(await readLines()).toEqual([]);
  const { Results: batches } = await readService<{ Results: ImportBatch[] }>('/bulk-imports/batches');
  expect(batches.map(({ ImportBatchId }) => ImportBatchId)).not.toContain(LONG_BATCH);
});
