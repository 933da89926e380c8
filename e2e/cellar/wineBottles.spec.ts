import type { WinePurchasesResponse } from '../../src/api/records/purchase';
import {
  testBottleCostInput,
  testConfirmButton,
  testEditBottlesScreen,
  testStickyFormSubmitButton,
} from '../../src/constants/testIds';
import { dropResponse } from '../support/steps';
import { expect, test } from '../support/test';

const I_WINE = 112015;

test("edits and deletes bottles in the wine's own list, opened by its URL", async ({ page, signIn, readService }) => {
  await signIn();
  await page.goto(`/wine/yourBottles?iWine=${I_WINE}`);
  const enterBulkEdit = page.getByRole('button', { name: 'enter bulk edit mode' });
  const select = async (...ids: number[]) => {
    await enterBulkEdit.click();
    for (const id of ids) await page.getByRole('checkbox', { name: String(id) }).click();
  };

  await select(10001, 10002);
  await page.getByRole('button', { name: 'Edit (2)' }).click();
  const form = page.getByTestId(testEditBottlesScreen);
  await form.getByTestId(testBottleCostInput).fill('200');
  await form.getByRole('button', { name: 'Currency dropdown, USD' }).click();
  await page.getByText(/^EUR/).last().click();
  await page.getByTestId(testStickyFormSubmitButton).filter({ hasText: 'Save' }).click();

  // The details have replaced the form. The price is in the member's own currency.
  await page.waitForURL('**/bottleDetailsRedesign*');
  await page.getByRole('button', { name: 'go back' }).last().click();
  await expect(page.getByText('750ml • 10001 • $220 Price')).toBeVisible();

  await select(10002, 10003);
  await page.getByRole('button', { name: 'Remove (2)' }).click();
  await dropResponse(page, `**/api/bottles/wine/${I_WINE}`);
  await page.getByTestId(testConfirmButton).click();
  await expect(page.getByRole('tab', { name: 'In Stock 5' })).toBeVisible();
  await expect(enterBulkEdit).toBeVisible();
  const { purchases } = await readService<WinePurchasesResponse>(`/bottles/wine/${I_WINE}/purchase`);
  const left = purchases.flatMap(({ Bottles }) => Bottles.map(({ iInventory }) => iInventory));
  expect([10001, 10002, 10003].filter((id) => left.includes(id))).toEqual([10001]);
});
