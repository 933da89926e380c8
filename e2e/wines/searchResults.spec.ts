import type { LabelCapture } from '../../src/api/records/labelCapture';
import { testSnackbarSuccessText } from '../../src/constants/testIds';
import { expect, test } from '../support/test';

const QUESTION = 'Is this the right wine?';

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await page.goto('/search');
});

test('opens a single match automatically, but only once, and finds reviews and members too', async ({ page }) => {
  const field = page.getByRole('searchbox');
  await field.fill('2015 brackenfold');
  await field.press('Enter');
  await page.waitForURL('**/wine/detailsRedesign?wineId=112015');
  await page.goBack();
  await expect(page.getByRole('button', { name: '2015', exact: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Reviews' }).click();
  await expect(page.getByText('2015 Brackenfold Estate').first()).toBeVisible();
  await page.getByRole('tab', { name: 'Wines' }).click();
  await expect(page).toHaveURL(/\/search/);

  await field.fill('mirelda');
  await field.press('Enter');
  await page.getByRole('tab', { name: 'Members' }).click();
  await page.getByText('mirelda', { exact: true }).last().click();
  await page.waitForURL('**/user/profile?userId=102');
});

test('asks once whether the wine matches the photo, and saves the match', async ({ page, readService }) => {
  const readCapture = async () => {
    const { Results } = await readService<{ Results: LabelCapture[] }>('/my/activity/labelsearches?offset=2&limit=1');
    return Results[0];
  };
  const question = page.getByTestId(testSnackbarSuccessText).filter({ hasText: QUESTION });
  expect(await readCapture()).not.toHaveProperty('iWine');
  await page.getByRole('button', { name: 'search history' }).click();
  await page.getByRole('button', { name: 'Update Search' }).first().click();
  await expect(page.getByText(/can't identify a wine from your label/)).toBeVisible();

  const field = page.getByRole('searchbox');
  await field.fill('2015 brackenfold');
  await field.press('Enter');
  await expect(question).toBeVisible();
  await page.getByRole('button', { name: 'Yes', exact: true }).last().click();
  await expect(question).toBeHidden();
  await expect.poll(readCapture).toMatchObject({ iWine: 112015 });

  // The photo search has ended: the next wine opens without a question.
  await page.goBack();
  await page.getByRole('button', { name: '2016', exact: true }).click();
  await page.waitForURL('**/wine/detailsRedesign?wineId=112016');
  await expect(page.getByRole('heading', { name: 'Brackenfold Estate' }).last()).toBeVisible();
  await expect(question).toBeHidden();
});
