import type { Page } from '@playwright/test';

import {
  testCreateAccountButton,
  testEmailErrorText,
  testEmailInput,
  testFirstNameInput,
  testLastNameInput,
  testPasswordInput,
  testSnackbarFailureText,
} from '../../src/constants/testIds';
import { expectMessage } from '../support/steps';
import { expect, test } from '../support/test';

type SentRequest = { method: string; path: string; body: unknown };

async function answerStep(page: Page, step: string, fields: Record<string, string>) {
  for (const [field, text] of Object.entries(fields)) await page.getByTestId(field).fill(text);
  await page.getByTestId(`submit-${step}-button`).click();
}

async function enterNewMember(page: Page) {
  await answerStep(page, 'email', { [testEmailInput]: 'ann@example.com' });
  await answerStep(page, 'password', { [testPasswordInput]: 'decanter' });
  await answerStep(page, 'username', { 'username-input': 'annlee' });
  await answerStep(page, 'name', { [testFirstNameInput]: 'Ann', [testLastNameInput]: 'Lee' });
}

test('a new member signs up, answers the questions and reaches home', async ({ page, service }) => {
  await page.goto('/');
  await page.getByTestId(testCreateAccountButton).click();
  await enterNewMember(page);

  // After a reload, the questions start over.
  await page.getByTestId('option-1-radio-input').click();
  await page.goto('/');
  await page.getByText('Build my community').click();
  await page.getByText('Manage my wine cellar').click();
  await page.getByTestId('account-setup-next-button').click();
  await page.getByText('1,000 - 2,499 Bottles').click();
  await page.getByTestId('account-setup-next-button').click();
  await page.getByTestId('alert-permission-screen').getByTestId('skip-button').click();
  await page.getByTestId('get-started-button').click();
  await page.waitForURL('**/home');

  const requests = (await (await fetch(`${service.url}/standin/requests`)).json()) as SentRequest[];
  expect(requests.filter(({ path }) => path.endsWith('/onboarding')).map(({ body }) => body)).toEqual([
    { userIntention: '["Build community","Manage cellar"]' },
    { collectionSize: '1000-2499' },
  ]);
});

test('shows each error below its field, and stays on the step', async ({ page }) => {
  await page.goto('/auth/createAccount');
  await answerStep(page, 'email', { [testEmailInput]: 'mirelda@example.com' });
  const error = page.getByTestId(testEmailErrorText);
  await expect(error).toHaveText('There is already an account using this email.');
  await expect(page.getByTestId(testEmailInput)).toBeFocused();
  await page.getByTestId(testEmailInput).fill('mirelda@');
  await expect(error).toHaveText('Please enter a valid email address.');
  await page.getByTestId(testEmailInput).fill('');
  await expect(error).toBeHidden();

  await answerStep(page, 'email', { [testEmailInput]: 'ann@example.com' });
  await answerStep(page, 'password', { [testPasswordInput]: 'decanter' });
  await answerStep(page, 'username', { 'username-input': 'mirelda' });
  await expect(page.getByText('An account with this username already exists.')).toBeVisible();

  await page.getByTestId('screen-header-back-button').click();
  await page.getByTestId('screen-header-back-button').click();
  await expect(page.getByTestId(testEmailInput)).toHaveValue('ann@example.com');
});

for (const isResponseLost of [false, true]) {
  test(`retries a sign-up ${isResponseLost ? 'whose response was lost' : 'that failed'}`, async ({ page }) => {
    await page.route('**/api/users', async (route) => {
      if (isResponseLost) await route.fetch();
      await route.abort();
      await page.unroute('**/api/users');
    });
    await page.goto('/auth/createAccount');
    await enterNewMember(page);
    await expectMessage(page, 'Sorry, we are unable to sign you up at this time.');
    await page.getByTestId('submit-name-button').click();
    await expect(page.getByText('What do you want most from Quorvel?')).toBeVisible();
    await expect(page.getByTestId(testSnackbarFailureText)).toHaveCount(0);
  });
}

test("fetches the new member's cellar after a sign-up while another member was signed in", async ({
  page,
  readService,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  await expect(page.getByText(/\d+ bottles of \d+ wines/).first()).toBeVisible();
  const before = await readService<{ UserIntention?: string }>('/my/profile');

  await page.goto('/auth/createAccount');
  const bottles = page.waitForResponse((response) => response.url().endsWith('/my/wines') && response.ok());
  await enterNewMember(page);
  await page.getByText('Manage my wine cellar').click();
  await page.getByTestId('account-setup-next-button').click();
  await page.getByText('1,000 - 2,499 Bottles').click();
  await page.getByTestId('account-setup-next-button').click();
  await page.getByTestId('alert-permission-screen').getByTestId('skip-button').click();
  await page.getByTestId('get-started-button').click();
  await bottles;
  expect((await readService<{ UserIntention?: string }>('/my/profile')).UserIntention).toBe(before.UserIntention);
});
