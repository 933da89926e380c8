import type { MyProfile } from '../../src/api/records/profile';
import type { Wine } from '../../src/api/records/wine';
import { choosePhoto } from '../support/steps';
import { expect, test } from '../support/test';

test('publishes a label photo as the first of the gallery', async ({ page, signIn, readService }) => {
  await signIn();
  await page.goto('/wine/winePhotoGallery?iWine=112015&vintage=2015');
  await page.getByRole('button', { name: 'Add Image' }).click();
  await choosePhoto(page, 'select from your photos');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.waitForURL(/winePhotoGallery\?.*initialLabelId=/);
  const { LabelImages } = await readService<Wine>('/wines/112015');
  await expect(page).toHaveURL(new RegExp(`initialLabelId=${LabelImages?.[0]?.LabelId}$`));
});

test('crops and saves a profile photo', async ({ page, signIn, readService }) => {
  await signIn();
  const before = await readService<MyProfile>('/my/profile');
  await page.goto('/profile/editProfileImage');
  await choosePhoto(page, 'Select Image');
  await expect(page.getByText('Pinch and zoom image to crop.')).toBeVisible();
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page).toHaveURL(/editProfileImage\?image=/);
  expect((await readService<MyProfile>('/my/profile')).ProfilePhotoUrl).not.toBe(before.ProfilePhotoUrl);
});
