import type { MyProfile } from '../../src/api/records/profile';
import { testCollectionTab, testHomeTab, testViewInCellarButton } from '../../src/constants/testIds';
import { expectMessage } from '../support/steps';
import { expect, test } from '../support/test';

test('shows amounts and dates everywhere according to the new display settings', async ({
  page,
  signIn,
  readService,
}) => {
  await signIn();
  await page.goto('/profile/settings');
  await page.getByRole('button', { name: 'Display', exact: true }).click();
  await page.getByRole('button', { name: 'Currency dropdown' }).click();
  await page.getByText(/^GBP/).click();
  await page.getByRole('button', { name: 'Date & Locale dropdown' }).click();
  await page.getByText('English (United Kingdom)').click();
  await page.getByRole('radio', { name: 'Show price only' }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await expectMessage(page, 'Successfully updated display settings.');
  expect(await readService<MyProfile>('/my/profile')).toMatchObject({
    CurrencyCode: 'GBP',
    LCID: 2057,
    Preferences: { PriceDisplay: 5 },
  });

  await page.getByTestId(testHomeTab).click();
  await expect(page.getByText(/^£.* Cost$/)).toBeVisible();
  await page.getByTestId(testCollectionTab).click();
  await page.getByTestId(testViewInCellarButton).click();
  await expect(page.getByText(/£\S+ Price/).first()).toBeVisible();
  await expect(page.getByText(/\$| Value/)).toHaveCount(0);
});

test('limits the cellar to friends, and hides its bottle count', async ({ page, signIn, readService }) => {
  await signIn();
  await page.goto('/profile/settings');
  await page.getByRole('button', { name: 'Privacy', exact: true }).click();
  await page.getByRole('radio', { name: 'Friends only' }).first().click();
  await page.getByRole('switch', { name: 'Hide my bottle count from others.' }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await expectMessage(page, 'Successfully updated privacy settings.');
  expect(await readService<MyProfile>('/my/profile')).toMatchObject({ Browseable: 20, fHideBottleCount: 1 });
});
