import { HOLLIS, MIRELDA } from '../../service/data/members';
import type { MemberSummary, UserProfile } from '../../src/api/records/member';
import {
  testActivityTab,
  testProfileTab,
  testSearchInput,
  testSearchScreen,
  testSearchTab,
} from '../../src/constants/testIds';
import { press } from '../support/steps';
import { expect, test } from '../support/test';

test('follows a member, is followed back, blocks another, and sees both changes everywhere', async ({
  page,
  signIn,
  sendAs,
  readService,
}) => {
  const readNames = async (path: string, member?: string) =>
    (await readService<MemberSummary[]>(path, member)).map(({ Name }) => Name);
  await signIn();
  await page.goto('/');
  await page.getByTestId(testProfileTab).click();
  const expectCounts = async (following: number, followers: number) => {
    await expect(page.getByRole('button', { name: `Following ${following}` })).toBeVisible();
    await expect(page.getByRole('button', { name: `Followers ${followers}` })).toBeVisible();
  };
  await expectCounts(8, 7);

  await page.getByTestId(testSearchTab).click();
  await page.getByTestId(testSearchInput).fill('quietpour');
  await page.keyboard.press('Enter');
  await page.getByRole('tab', { name: 'Members' }).click();
  await press(page, 'quietpour');
  await press(page, 'Follow');
  await page.getByRole('dialog').getByRole('button', { name: 'Follow' }).click();
  await press(page, 'go back');
  await expect(page.getByTestId(testSearchScreen).getByText('Following')).toBeVisible();
  await sendAs('quietpour', '/social/fan', { iUser: HOLLIS });

  await page.getByTestId(testActivityTab).click();
  await page.getByRole('tab', { name: 'Following' }).click();
  const mirelda = page.getByRole('button', { name: /^user mirelda/ });
  await mirelda.first().click();
  // Until its count has loaded, the link to her friends is called "Friends" too.
  await page.getByRole('button', { name: /^Friends \d/ }).waitFor();
  await press(page, 'Friends');
  await page.getByRole('dialog').getByRole('button', { name: 'Block' }).click();
  await press(page, 'Continue');
  await expect(page.getByText('You have muted and blocked this user account.')).toBeVisible();
  await press(page, 'go back');
  await expect(page.getByRole('button', { name: /^user sunniva_k/ }).first()).toBeVisible();
  await expect(mirelda).toHaveCount(0);

  await page.getByTestId(testProfileTab).click();
  await expect(page.getByRole('button', { name: 'Following 8' })).toBeVisible();
  await page.getByRole('button', { name: /^Followers/ }).click();
  await expect(page.getByRole('tab', { name: 'Followers' })).toHaveText('Followers 8');
  await expect(page.getByRole('button', { name: 'quietpour' })).toBeVisible();
  await page.getByRole('tab', { name: 'Following' }).click();
  await expect(page.getByRole('button', { name: 'quietpour' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'mirelda' })).toHaveCount(0);
  await press(page, 'go back');
  await expectCounts(8, 8);

  const followed = await readNames('/my/following');
  expect(followed).toContain('quietpour');
  expect(followed).not.toContain('mirelda');
  expect(await readNames('/my/following', 'quietpour')).toContain('hollisvane');
  expect((await readService<UserProfile>(`/social/user/${MIRELDA}`)).iIgnore).toBeTruthy();
});
