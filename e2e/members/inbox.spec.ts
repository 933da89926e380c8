import { expect, test } from '../support/test';

type Member = { Name: string };

test('opens the inbox from the bell, and accepts a friend request there', async ({ page, signIn, readService }) => {
  await signIn();
  await page.goto('/home');
  const bell = page.getByRole('button', { name: 'go to bulk imports' });
  await expect(bell).toHaveAccessibleDescription('There are unread messages');
  await bell.click();

  await page.getByText('quillmoor wants to be friends.').waitFor();
  await page.getByRole('button', { name: 'Accept' }).first().click();
  // "Accept" is still visible: the next request has that button too.
  await expect(page.getByRole('button', { name: 'Follow' }).first()).toBeVisible();
  const readFriends = async () => (await readService<Member[]>('/my/friends')).map(({ Name }) => Name);
  await expect.poll(readFriends).toContain('quillmoor');

  await page.getByText('Cellar tip: three ways').click();
  await expect(page.getByRole('heading', { name: 'Find a bottle faster' })).toBeVisible();
  await page.goBack();
  await page.getByRole('button', { name: 'go back' }).click();
  await expect(bell).not.toHaveAccessibleDescription('There are unread messages');

  await page.getByTestId('profile-tab').click();
  await page.getByRole('button', { name: /Friends/ }).click();
  await expect(page.getByRole('tab', { name: 'Friends' })).toHaveText('Friends 19');
  await page.getByRole('searchbox').fill('quill');
  await expect(page.getByText('quillmoor', { exact: true }).last()).toBeVisible();
});
