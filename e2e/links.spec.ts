import type { Page } from '@playwright/test';

import { testContinueButton, testEmailInput, testPasswordInput, testSignInButton } from '../src/constants/testIds';
import { expectMessage, press } from './support/steps';
import { expect, test } from './support/test';

/** Delivers a link to the running app, as a phone's operating system does. */
async function openIncomingLink(page: Page, link: string) {
  await page.waitForFunction(() => 'openIncomingLink' in globalThis);
  await page.evaluate(
    (url) => (globalThis as unknown as { openIncomingLink: (link: string) => void }).openIncomingLink(url),
    link,
  );
}

const toWine = (iWine: number) => `**/wine/detailsRedesign?wineId=${iWine}`;

async function signInByHand(page: Page) {
  await page.getByTestId(testSignInButton).click();
  await page.getByTestId(testEmailInput).fill('hollisvane');
  await page.getByTestId(testPasswordInput).fill('decanter');
  await page.getByTestId(testContinueButton).click();
}

for (const [link, target] of [
  ['/wine.asp?iWine=5', '/wine/detailsRedesign?wineId=5'],
  ['/w?5', '/wine/detailsRedesign?wineId=5'],
  ['/user.asp?iUserOverride=102', '/user/profile?userId=102'],
  ['/forward/bottles/add/5', '/bottles/addBottles?wineId=5'],
] as const) {
  test(`${link} opens above the home screen`, async ({ page, signIn }) => {
    await signIn();
    await page.goto(link);
    await page.waitForURL(`**${target}`);
    if (link.includes('bottles')) await page.goBack();
    await page.goBack();
    await page.waitForURL('**/home*');
  });
}

test('returns to the previous screen from a link that arrived while the app was open', async ({
  page,
  signIn,
  service,
}) => {
  await signIn();
  await page.goto('/landing');
  await expect(page.getByTestId('collection-tab')).toBeVisible();
  for (const link of ['quorvel://m/wines/5', `${service.url}/share/wine/5`]) {
    await openIncomingLink(page, link);
    await page.waitForURL(toWine(5));
    await page.goBack();
    await page.waitForURL('**/landing');
  }
});

test('stays on the current screen after an invalid link', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/landing');
  await expect(page.getByTestId('collection-tab')).toBeVisible();
  for (const path of ['m/terms', 'w?word', 'wine.asp?iWine=5&iWine=6', 'auth/portal']) {
    await openIncomingLink(page, `quorvel://${path}`);
    // The link may open another screen for a moment.
    await page.waitForTimeout(500);
    await expect(page, path).toHaveURL(/\/landing/);
    await expect(page.getByTestId('collection-tab'), path).toBeVisible();
  }
});

test('opens the latest of two links, even if the first takes longer', async ({ page, signIn, service }) => {
  await signIn();
  await page.goto('/landing');
  await expect(page.getByTestId('collection-tab')).toBeVisible();
  await page.route('**/share/wine/5', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    await route.continue();
  });
  await openIncomingLink(page, `${service.url}/share/wine/5`);
  await openIncomingLink(page, 'quorvel://m/wines/6');
  await page.waitForURL(toWine(6));
  await page.waitForTimeout(1000);
  expect(page.url()).toContain('wineId=6');
});

test('opens a link once the member has saved the text in the editor', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/landing');
  const openForm = () => openIncomingLink(page, 'quorvel://forward/bottles/consume/112015');
  await openForm();
  await press(page, 'Private Consumption Note');
  await page.getByRole('dialog').getByRole('textbox').fill('Needs air');
  await openIncomingLink(page, 'quorvel://forward/activity');
  await press(page, 'Save');
  await page.waitForURL('**/activityLanding*');
  await openForm();
  await expect(page.getByText('Needs air')).toBeVisible();
});

test('opens a link after the sign-in if it arrived before', async ({ page }) => {
  await page.goto('/');
  await openIncomingLink(page, 'quorvel://m/wines/5');
  await expectMessage(page, 'Please log in to view this content');
  await openIncomingLink(page, 'quorvel://m/wines/6');
  await signInByHand(page);
  await page.waitForURL(toWine(6));
  await page.goBack();
  await page.waitForURL('**/home*');
});

test('opens the initial URL after the sign-in', async ({ page }) => {
  await page.goto('/wine.asp?iWine=5');
  await signInByHand(page);
  await page.waitForURL(toWine(5));
});
