import {
  testConfirmButton,
  testContinueButton,
  testEmailErrorText,
  testEmailInput,
  testForgotPasswordButton,
  testForgotPasswordEmailInput,
  testPasswordInput,
  testSubmitButton,
} from '../../src/constants/testIds';
import { expectMessage } from '../support/steps';
import { expect, test } from '../support/test';

test('distinguishes a wrong name from a wrong password, then signs in', async ({ page }) => {
  await page.goto('/auth/signIn');
  const name = page.getByTestId(testEmailInput);
  const password = page.getByTestId(testPasswordInput);
  await name.fill('nobody');
  await password.fill('corkscrew');
  await page.getByTestId(testContinueButton).click();
  await expect(page.getByTestId(testEmailErrorText)).toContainText("we can't find an account");

  await name.fill('hollisvane');
  await page.getByTestId(testContinueButton).click();
  await expect(page.getByTestId(`${testPasswordInput}-error-text`)).toHaveText(
    'The password you entered is incorrect.',
  );
  await expect(password).toBeFocused();
  await expect(page.getByTestId(testContinueButton)).toBeEnabled();

  // Showing the password keeps the focus in the field.
  await password.fill('decan');
  await page.getByRole('button', { name: 'Show password' }).click();
  await page.keyboard.type('ter');
  await page.keyboard.press('Enter');
  await page.waitForURL('**/home');
});

test('signs in with the keyboard alone', async ({ page }) => {
  await page.goto('/auth/signIn');
  await expect(page.getByTestId(testEmailInput)).toBeFocused();
  await page.keyboard.type('hollisvane');
  await page.keyboard.press('Tab');
  await page.keyboard.type('decanter');
  await page.keyboard.press('Enter');
  await page.waitForURL('**/home');
});

test('accepts no text while it signs in: a failure moves the focus', async ({ page }) => {
  await page.goto('/auth/signIn');
  const name = page.getByTestId(testEmailInput);
  await name.fill('hollisvane');
  await page.getByTestId(testPasswordInput).fill('corkscrew');
  await page.route('**/api/auth/token', async (route) => {
    await name.click({ force: true });
    await page.keyboard.type('@example.com');
    await route.continue();
  });
  await page.getByTestId(testContinueButton).click();
  await expect(page.getByTestId(testPasswordInput)).toBeFocused();
  await expect(page.getByTestId(testPasswordInput)).toHaveValue('corkscrew');
  await expect(name).toHaveValue('hollisvane');
});

test('reports a failed sign-in after one with a wrong device clock', async ({ page }) => {
  const mockNextResponse = (json: object, status: number) =>
    page.route('**/api/auth/token', (route) => route.fulfill({ status, json }), { times: 1 });
  await page.goto('/auth/signIn');
  await page.getByTestId(testEmailInput).fill('hollisvane');
  await page.getByTestId(testPasswordInput).fill('decanter');
  await mockNextResponse({ access_token: 'old', refresh_token: 'old', expires_at: Date.now() - 1000 }, 200);
  await page.getByTestId(testContinueButton).click();
  await expectMessage(page, "Your device's date and time seem to be wrong.");
  await mockNextResponse({}, 500);
  await page.getByTestId(testContinueButton).click();
  await expectMessage(page, 'Something went wrong. Please try again.');
});

test('sends a mail to reset the password, and returns with the e-mail address filled in', async ({ page }) => {
  const emailAddress = 'hollis.vane+cellar@example.com';
  await page.goto('/auth/signIn');
  await page.getByTestId(testForgotPasswordButton).click();
  const email = page.getByTestId(testForgotPasswordEmailInput);
  await email.fill('nobody@example.com');
  await page.getByTestId(testSubmitButton).click();
  await page.getByTestId('invalid-email-modal').getByTestId(testConfirmButton).click();

  await email.fill(emailAddress);
  await page.getByTestId(testSubmitButton).click();
  await page.getByRole('button', { name: 'Back to Sign In' }).click();
  await expect(page.getByTestId(testEmailInput)).toHaveValue(emailAddress);
  await expect(page.getByTestId(testPasswordInput)).toBeFocused();
});
