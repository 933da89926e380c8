import {
  testConsumptionNoteInput,
  testReviewNoteInput,
  testReviewRatingInput,
  testSnackbarFailureText,
  testSnackbarSuccessText,
} from '../../src/constants/testIds';
import { expect, test } from '../support/test';

const IBOTTLE = 10006;
const SHEET = `/whatDidYouThinkSheet?wineId=112015&iBottles=${IBOTTLE}&showUpdatedBottleDetails=false`;

test.beforeEach(({ signIn }) => signIn());

test('saves a private note and a review of a consumed bottle, and says thanks', async ({ page, readService }) => {
  await page.goto(SHEET);
  await page.getByText('Edit Private Consumption Note').click();
  await expect(page.getByTestId(testConsumptionNoteInput)).toBeFocused();
  await page.keyboard.type(' “100%” 🍷');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByTestId(testSnackbarSuccessText)).toBeVisible();
  await expect(page.getByText('With the lamb. “100%” 🍷')).toBeVisible();
  const bottle = await readService<{ ConsumptionNote: string }>(`/bottles/${IBOTTLE}`);
  expect(bottle.ConsumptionNote).toBe('With the lamb. “100%” 🍷');

  await page.getByText('Add a Public Review').click();
  await page.getByTestId(testReviewNoteInput).fill('Dark fruit');
  await page.getByTestId(testReviewRatingInput).fill('93');
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByRole('button', { name: /Edit Review\s*Dark fruit/ })).toContainText('93');
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(
    page.getByTestId(testSnackbarSuccessText).filter({ hasText: 'Thanks for your feedback!' }),
  ).toBeVisible();
  await page.waitForURL('**/home*');
});

test('keeps a private note on Escape, on browser back and while offline', async ({ page, context }) => {
  await page.goto(SHEET);
  await page.getByText('Edit Private Consumption Note').click();
  const field = page.getByTestId(testConsumptionNoteInput);
  await field.fill('With Ada');
  for (const leave of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
    await leave();
    await page.getByRole('button', { name: 'Return to Finish' }).click();
    await expect(field).toHaveValue('With Ada');
  }
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(
    page.getByTestId(testSnackbarFailureText).filter({ hasText: 'Unable to save private consumption note' }),
  ).toBeVisible();
  await context.setOffline(false);
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('With Ada')).toBeVisible();
});

test('shows the whole form of a private note on a small phone after browser forward', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await page.goto(SHEET);
  await page.getByText('Edit Private Consumption Note').click();
  const field = page.getByTestId(testConsumptionNoteInput);
  await expect(field).toBeFocused();
  await page.getByRole('button', { name: /close/i }).last().click();
  await expect(field).toBeHidden();
  await page.waitForURL('**/home*');
  await page.goForward();
  await expect(field).toBeFocused();
  // Waits until the sheet has finished opening.
  await expect(page.getByRole('button', { name: 'Save' })).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('/255')).toBeInViewport({ ratio: 1 });
});
