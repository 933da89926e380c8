import type { MyProfile } from '../../src/api/records/profile';
import {
  testConfirmButton,
  testContinueButton,
  testEmailInput,
  testPasswordInput,
  testSettingsButton,
  testSignoutButton,
} from '../../src/constants/testIds';
import { expectMessage, dropResponse } from '../support/steps';
import { expect, test } from '../support/test';

test('changes name, e-mail address and password, and signs in with them', async ({ page, signIn, readService }) => {
  await signIn();
  await page.goto('/profile/my');
  await page.getByTestId(testSettingsButton).click();
  await page.getByRole('button', { name: 'Account Details' }).click();
  const name = page.getByLabel('Your Member Name input');
  const save = page.getByRole('button', { name: 'Save' });
  await name.fill('mirelda');
  await save.click();
  await expectMessage(page, 'An account with this username already exists.');

  // Differs from the member's own name in case only, so it isn't taken.
  await name.fill('HollisVane');
  await save.click();
  await expectMessage(page, 'Successfully updated profile.');
  expect(await readService<MyProfile>('/my/profile')).toMatchObject({ Name: 'HollisVane' });

  await page.getByRole('button', { name: 'Account Details' }).click();
  await page.getByLabel('Email Address input').fill('hollis@example.com');
  await page.getByLabel('New Password input', { exact: true }).fill('quince');
  await expect(save).toBeDisabled();
  await page.getByLabel('Re-enter New Password input').fill('quince');
  await save.click();
  await page.getByTestId(testConfirmButton).click();

  await expect(page.getByTestId(testEmailInput)).toHaveValue('hollis@example.com');
  await page.getByTestId(testPasswordInput).fill('quince');
  await page.getByTestId(testContinueButton).click();
  await page.waitForURL('**/home');
});

for (const [what, next] of [
  ['saves the same name again', 'hollisvale'],
  ['changes the name back', 'hollisvane'],
] as const) {
  test(`${what} after the responses to the first change were lost`, async ({ page, signIn, readService }) => {
    await signIn();
    await page.goto('/profile/settings');
    await page.getByRole('button', { name: 'Account Details' }).click();
    const name = page.getByLabel('Your Member Name input');
    await name.fill('hollisvale');
    await dropResponse(page, '**/my/profile', 2);
    await page.getByRole('button', { name: 'Save' }).click();
    await expectMessage(page, 'There was an error saving.');
    await name.fill(next);
    await page.getByRole('button', { name: 'Save' }).click();
    await expectMessage(page, 'Successfully updated profile.');
    expect(await readService('/my/profile', next)).toMatchObject({ Name: next });
  });
}

test('shows saved changes when the form opens again, although the responses were lost', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/profile/settings');
  const open = () => page.getByRole('button', { name: 'Account Details' }).click();
  const name = page.getByLabel('First and Last Name input');
  await open();
  await name.fill('Hollis V');
  await dropResponse(page, '**/my/profile', 2);
  await page.getByRole('button', { name: 'Save' }).click();
  await expectMessage(page, 'There was an error saving.');
  await page.goBack();
  await open();
  await expect(name).toHaveValue('Hollis V');
});

test('changes a name back after the form was closed while saving and the response was lost', async ({
  page,
  signIn,
  readService,
}) => {
  await signIn();
  await page.goto('/profile/settings');
  const open = () => page.getByRole('button', { name: 'Account Details' }).click();
  const name = page.getByLabel('First and Last Name input');
  const save = () => page.getByRole('button', { name: 'Save' }).click();
  await open();
  const previous = await name.inputValue();
  await name.fill('Hollis V');
  let abortRequest = () => {};
  const isLeft = new Promise<void>((resolve) => (abortRequest = resolve));
  await page.route('**/my/profile', async (route) => {
    const response = await route.fetch();
    // As if the service made the change only after the app has refetched the profile.
    if (route.request().method() !== 'PUT')
      return route.fulfill({ response, json: { ...((await response.json()) as object), FullName: previous } });
    await isLeft;
    await route.abort();
  });
  await save();
  await page.goBack();
  abortRequest();
  await expectMessage(page, 'Unable to save. Please try again.');

  // Waits for the refetch, which the route may still be passing on.
  await page.unrouteAll({ behavior: 'wait' });
  await open();
  await name.fill(previous);
  await save();
  await expectMessage(page, 'Successfully updated profile.');
  expect(await readService('/my/profile')).toMatchObject({ FullName: previous });
});

test('allows no changes to a form while it is being saved', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/profile/accountSettings');
  const name = page.getByLabel('First and Last Name input');
  await name.fill('Hollis V');
  // Never gets a response.
  await page.route('**/my/profile', (route) => (route.request().method() === 'PUT' ? undefined : route.continue()));
  await page.getByRole('button', { name: 'Save' }).press('Enter');
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.type('x');
  await expect(name.click({ timeout: 500 })).rejects.toThrow();
  await expect(name).toHaveValue('Hollis V');
});

test('signs out offline, and stores nothing that identifies the member', async ({ page, context, signIn }) => {
  await signIn();
  await page.goto('/profile/settings');
  await context.setOffline(true);
  await expectMessage(page, 'No internet connection.');
  await page.getByTestId(testSignoutButton).click();
  await page.getByTestId(testConfirmButton).click();
  await page.waitForURL('**/auth/portal');
  const readStored = () => page.evaluate(() => JSON.stringify(localStorage));
  await expect.poll(readStored).not.toMatch(/access_token|hollis/i);
});

test('restores changes after a failed save, but not after closing without saving', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/profile/settings');
  const open = () => page.getByRole('button', { name: 'Account Details' }).click();
  const name = page.getByLabel('First and Last Name input');
  const password = page.getByLabel('New Password input', { exact: true });
  await open();
  await name.fill('Hollis V');
  let failRequest = () => {};
  const isLeft = new Promise<void>((resolve) => (failRequest = resolve));
  await page.route('**/my/profile', async (route) => {
    if (route.request().method() !== 'PUT') return route.continue();
    await isLeft;
    return route.fulfill({ status: 500, json: {} });
  });
  await page.getByRole('button', { name: 'Save' }).click();
  await page.goBack();
  failRequest();
  await expectMessage(page, 'Unable to save. Please try again.');

  await open();
  await expect(name).toHaveValue('Hollis V');
  await password.fill('quince');
  await page.goBack();
  // Presses are debounced.
  await page.waitForTimeout(1500);
  await open();
  await expect(password).toHaveValue('');
  await expect(name).not.toHaveValue('Hollis V');
});
