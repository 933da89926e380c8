import type { Page } from '@playwright/test';

import { expectMessage, dropResponse } from '../support/steps';
import { expect, test } from '../support/test';

type Member = { Name: string };

const getTab = (page: Page, name: string) => page.getByRole('tab', { name });

test('accepts a friend request despite a lost response, ends a friendship and follows back', async ({
  page,
  signIn,
  readService,
}) => {
  const isFriend = async (name: string) =>
    (await readService<Member[]>('/my/friends')).some((friend) => friend.Name === name);
  await signIn();
  await page.goto('/profile/social');
  await expect(getTab(page, 'Friends')).toHaveText('Friends 18');

  await dropResponse(page, '**/social/friend');
  await page.getByRole('button', { name: 'Accept' }).first().click();
  await expectMessage(page, "You accepted bexholt's friend request.");
  await expect(getTab(page, 'Friends')).toHaveText('Friends 19');
  expect(await isFriend('bexholt')).toBe(true);
  await page.getByRole('button', { name: 'Deny' }).first().click();
  await expect(page.getByRole('button', { name: 'Deny' })).toHaveCount(1);

  await page.getByPlaceholder('Search friends and followers').fill('BEXH');
  await expect(getTab(page, 'Friends')).toHaveText('Friends 1');
  await page.getByRole('button', { name: 'Unfriend' }).click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('No Results')).toBeVisible();
  expect(await isFriend('bexholt')).toBe(false);

  await page.getByPlaceholder('Search friends and followers').fill('');
  await getTab(page, 'Followers').click();
  await page.getByRole('button', { name: 'Follow', exact: true }).first().click();
  await expect(getTab(page, 'Following')).toHaveText('Following 9');
});

test('moves the focus through a list in visual order, even after a row has moved', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/profile/social');
  await page.getByRole('button', { name: 'Accept' }).first().click();
  await expect(getTab(page, 'Friends')).toHaveText('Friends 19');

  await getTab(page, 'Followers').focus();
  const tops: number[] = [];
  for (let stop = 0; stop < 12; stop++) {
    await page.keyboard.press('Tab');
    tops.push((await page.locator(':focus').boundingBox())!.y);
  }
  // Controls side by side in a row don't begin at exactly the same height.
  const rises = tops.map((top, stop) => top - (tops[stop - 1] ?? 0));
  expect(Math.min(...rises)).toBeGreaterThan(-20);
});

test('opens one member from another, and goes back through them', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/user/social?userId=102&initialTab=FOLLOWING');
  await page.getByText('odopike').click();
  await page.waitForURL('**/user/profile?userId=103');
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Following', selected: true })).toHaveText('Following 2');
});

test("updates the list of a member's comments when one is written or deleted", async ({ page, signIn }) => {
  await signIn();
  await page.goto('/profile/myActivities?initialTab=COMMENTS');
  await page.getByText('And happy birthday to Imke!').first().click();
  await page.getByPlaceholder('Leave a comment').fill('Many more of these');
  await page.getByText('Post', { exact: true }).click();

  const comment = page.getByText('Many more of these');
  await page.waitForURL('**/profile/myActivities*');
  await expect(comment).toBeVisible();
  const menu = page.getByLabel('open comment action menu');
  await page.locator('div').filter({ has: comment }).filter({ has: menu }).last().locator(menu).click();
  await page.getByText('Delete', { exact: true }).click();
  // Until the sheet has closed, it has a button with that name too.
  await expect(page.getByText('Delete Comment?')).toBeVisible();
  await page.getByRole('button', { name: 'Delete' }).last().click();
  await expect(comment).toBeHidden();
});
