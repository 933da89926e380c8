import { expect, test } from '../support/test';

test.beforeEach(async ({ signIn }) => signIn());

test('switches the wine page to the selected vintage', async ({ page }) => {
  await page.goto('/wine/detailsRedesign?wineId=112015');
  await page.getByRole('button', { name: 'Vintage selection' }).click();
  const sheet = page.getByRole('dialog', { name: 'Vintage' });
  await sheet.getByRole('button', { name: '2016' }).click();
  await expect(sheet).toBeHidden();
  await expect(page.getByRole('button', { name: 'Vintage selection' })).toContainText('2016');
});

test('adds a missing vintage from the search, and opens it', async ({ page }) => {
  await page.goto('/search');
  await page.getByRole('searchbox').fill('brackenfold');
  await page.getByRole('searchbox').press('Enter');
  await page.getByRole('button', { name: 'Vintage', exact: true }).first().click();
  const sheet = page.getByRole('dialog', { name: 'Add Vintage' });
  await sheet.getByRole('textbox').fill('1699');
  await sheet.getByRole('button', { name: 'Submit' }).click();
  await expect(sheet.getByText('Vintages cannot be created for dates before 1700.')).toBeVisible();
  await sheet.getByRole('textbox').fill('1996');
  await sheet.getByRole('button', { name: 'Submit' }).click();
  await page.waitForURL('**/wine/detailsRedesign?wineId=*');
  await expect(page.getByRole('button', { name: 'Vintage selection' })).toContainText('1996');
});
