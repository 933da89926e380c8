import type { Page } from '@playwright/test';

import type { UserProfile } from '../../src/api/records/member';
import type { MyProfile } from '../../src/api/records/profile';
import { testConfirmButton, testHomeTab, testProfileTab } from '../../src/constants/testIds';
import { expectMessage } from '../support/steps';
import { expect, test } from '../support/test';

/** By keyboard, because the mouse could miss the button: it moves when friend requests have loaded. */
const openForm = (page: Page) => page.getByRole('button', { name: 'Edit', exact: true }).press('Enter');

test("edits the texts and the photo of the member's own profile", async ({ page, signIn, readService }) => {
  await signIn();
  await page.goto('/profile/my');
  await openForm(page);
  await page.getByRole('button', { name: 'Country dropdown' }).click();
  await page.getByText('Portugal', { exact: true }).click();
  await page.getByLabel('City input').fill('Porto');
  await page.getByLabel('State/Province input').fill('');

  await page.getByRole('button', { name: 'edit profile image' }).click();
  await page.getByRole('button', { name: 'remove profile image' }).click();
  await page.getByTestId(testConfirmButton).click();
  // Until the photo is deleted, the dialog stays open and ignores "back".
  await expect(page.getByTestId(testConfirmButton)).toBeHidden();
  await page.goBack();

  // The new profile was loaded while the form was open, which keeps what was typed.
  await expect(page.getByLabel('City input')).toHaveValue('Porto');
  await page.getByRole('button', { name: 'Save' }).click();
  await expectMessage(page, 'Successfully updated profile!');
  await expect(page.getByText('Porto, Portugal')).toBeVisible();
  const saved = await readService<MyProfile>('/my/profile');
  expect(saved).toMatchObject({ City: 'Porto', Country: 'Portugal', FavoriteRegion: 'Mosel', ProfilePhotoUrl: null });
  expect(saved).not.toHaveProperty('Province');
});

test('goes back past a form that was saved while another screen was open', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/landing');
  await page.getByTestId(testProfileTab).click();
  await openForm(page);
  await page.getByLabel('City input').fill('Porto');
  let respond = () => {};
  const isDue = new Promise<void>((resolve) => (respond = resolve));
  await page.route('**/my/profile', async (route) => {
    if (route.request().method() === 'PUT') await isDue;
    await route.continue();
  });
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByTestId(testHomeTab).click();
  await page.waitForURL('**/home');
  respond();
  await expectMessage(page, 'Successfully updated profile!');

  await page.getByTestId(testProfileTab).click();
  await page.waitForURL('**/profile/my');
  await page.goBack();
  await page.waitForURL('**/landing');
});

test('follows a member from their profile, and opens their cellar', async ({ page, signIn, readService }) => {
  const MARLOW = 113;
  await signIn();
  await page.goto(`/user/profile?userId=${MARLOW}`);
  // The cellar is open, but its bottle count is hidden.
  await expect(page.getByLabel('unknown bottles in cellar')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Followers 0' })).toBeVisible();
  await page.getByRole('button', { name: 'Follow', exact: true }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Follow' }).click();
  await expectMessage(page, 'You are following marlowfenn.');
  await expect(page.getByRole('button', { name: 'Followers 1' })).toBeVisible();
  expect((await readService<UserProfile>(`/social/user/${MARLOW}`)).iFavorite).toBeTruthy();

  await page.getByRole('button', { name: 'In Cellar' }).click();
  await expect(page.getByRole('heading', { name: "marlowfenn's Wine In Cellar" })).toBeVisible();
  await page
    .getByRole('button', { name: /^\d+ REVIEWS? / })
    .first()
    .click();
  await page.waitForURL('**/wine/**');
  await page.goBack();
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Following', exact: true })).toBeVisible();
});
