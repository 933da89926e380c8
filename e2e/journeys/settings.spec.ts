import type { MyProfile } from '../../src/api/records/profile';
import {
  testCollectionTab,
  testCollectionWine,
  testConfirmButton,
  testContinueButton,
  testEmailInput,
  testPasswordInput,
  testProfileTab,
  testSearchInput,
  testSearchScreen,
  testSearchTab,
  testSettingsButton,
  testSignoutButton,
  testViewConsumedButton,
} from '../../src/constants/testIds';
import { PASSWORD } from '../../service/data/members';
import { expectMessage, press } from '../support/steps';
import { expect, test } from '../support/test';

const LINDENHANG = 142020;

test('changes locale, currency and privacy despite a lost connection, but not for the next member', async ({
  page,
  context,
  signIn,
  readService,
}) => {
  await signIn();
  await page.goto('/');
  await page.getByTestId(testSearchTab).click();
  await page.getByTestId(testSearchInput).fill('brackenfold');
  await page.keyboard.press('Enter');
  await expect(page.getByTestId(testSearchScreen).getByText('Brackenfold Estate')).toBeVisible();

  await page.getByTestId(testProfileTab).click();
  await page.getByTestId(testSettingsButton).click();
  await press(page, 'Display');
  await page.getByRole('button', { name: 'Date & Locale dropdown' }).click();
  await press(page, 'German (Germany)');
  await page.getByRole('button', { name: 'Currency dropdown' }).click();
  await press(page, 'EUR (Euro)');
  await press(page, 'Save');
  await expectMessage(page, 'Successfully updated display settings.');

  await press(page, 'Privacy');
  const friendsOnly = page.getByRole('radio', { name: 'Friends only' }).first();
  await friendsOnly.click();
  await context.setOffline(true);
  await press(page, 'Save');
  await expectMessage(page, 'There was an error saving.');
  await page.getByTestId(testCollectionTab).click();
  await page.getByTestId(testViewConsumedButton).click();
  const wine = page.getByTestId(testCollectionWine(LINDENHANG)).first();
  await expect(wine).toContainText(/Drank \d\d\.\d\d\.\d\d.*€\d+ Price/);
  await context.setOffline(false);
  await page.getByTestId(testProfileTab).click();
  await expect(friendsOnly).toBeChecked();
  await press(page, 'Save');
  await expectMessage(page, 'Successfully updated privacy settings.');

  await page.getByTestId(testSignoutButton).click();
  await page.getByTestId(testConfirmButton).click();
  await press(page, 'Log In');
  await page.getByTestId(testEmailInput).fill('mirelda');
  await page.getByTestId(testPasswordInput).fill(PASSWORD);
  await page.getByTestId(testContinueButton).click();
  await expect(page.getByRole('button', { name: 'link 1 of 5 to In Cellar, 80 Bottles' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^\$.* Value$/ })).toBeVisible();
  await page.getByTestId(testSearchTab).click();
  await page.getByTestId(testSearchInput).click();
  await expect(page.getByRole('button', { name: 'go back' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Recent' })).toHaveCount(0);
  await page.getByTestId(testProfileTab).click();
  await page.getByTestId(testSettingsButton).click();
  await press(page, 'Privacy');
  await expect(page.getByRole('radio', { name: 'All registered users' }).first()).toBeChecked();

  const profile = { LCID: 1033, CurrencyCode: 'USD', Browseable: 10 };
  expect(await readService<MyProfile>('/my/profile', 'mirelda')).toMatchObject(profile);
  const changed = { LCID: 1031, CurrencyCode: 'EUR', Browseable: 20 };
  expect(await readService<MyProfile>('/my/profile')).toMatchObject(changed);
});
