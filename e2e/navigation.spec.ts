import type { Page } from '@playwright/test';

import { RECEIPT_BATCH } from '../service/data/imports';
import {
  testCellarFiltersButton,
  testCollectionWinesSectionList,
  testFilterLinkItem,
  testSettingsButton,
  testSignoutButton,
} from '../src/constants/testIds';
import { expect, test } from './support/test';

const atPath = (path: string) => (url: URL) => url.pathname === path;

async function openTabs(page: Page, ...tabs: string[]) {
  for (const tab of tabs) await page.getByTestId(`${tab}-tab`).click();
}

const openWine = (page: Page, index = 0) =>
  page
    .getByTestId(/^collection-wine-\d+$/)
    .nth(index)
    .click({ position: { x: 200, y: 20 } });

test.beforeEach(({ signIn }) => signIn());

test('goes back through the tabs in the reverse order of opening', async ({ page }) => {
  await page.goto('/');
  await openTabs(page, 'collection', 'profile', 'collection', 'activity');
  await page.waitForURL(atPath('/activityLanding'));
  for (const path of ['/landing', '/profile/my', '/landing', '/home']) {
    await page.goBack();
    await page.waitForURL(atPath(path));
  }
});

test('returns from a page to its list after browser back and forward', async ({ page }) => {
  await page.goto('/scope');
  await openWine(page);
  await page.waitForURL(atPath('/wine/detailsRedesign'));
  await page.goBack();
  await page.waitForURL(atPath('/scope'));
  await page.goForward();
  await page.waitForURL(atPath('/wine/detailsRedesign'));
  await page.getByRole('button', { name: 'go back' }).click();
  await page.waitForURL(atPath('/scope'));
});

test('returns from a page to its list after a reload', async ({ page }) => {
  await page.goto('/scope');
  await openWine(page);
  await page.waitForURL(atPath('/wine/detailsRedesign'));
  await page.reload();
  await page.getByRole('button', { name: 'go back' }).click();
  await page.waitForURL(atPath('/scope'));
});

test('keeps the next screen open when the browser is slow to go back from the previous one', async ({ page }) => {
  await page.goto('/scope');
  await openWine(page);
  await page.waitForURL(atPath('/wine/detailsRedesign'));
  await page.evaluate(() => {
    const go = history.go.bind(history);
    history.go = (steps) => void setTimeout(go, 1000, steps);
  });
  await page.getByRole('button', { name: 'go back' }).click();
  await openWine(page, 1);
  for (const path of ['/scope', '/wine/detailsRedesign']) await page.waitForURL(atPath(path));
});

test('resets the open tab to its first screen when it is pressed again', async ({ page }) => {
  await page.goto('/scope');
  await openTabs(page, 'collection');
  await page.waitForURL(atPath('/landing'));
  await openTabs(page, 'home', 'collection');
  await page.waitForURL(atPath('/landing'));
});

test('returns from the label searches to the search each time its tab is pressed', async ({ page }) => {
  await page.goto('/search');
  for (let visit = 0; visit < 2; visit++) {
    await page.getByRole('button', { name: 'search history' }).click();
    await page.waitForURL(atPath('/search/labelSearchResults'));
    await openTabs(page, 'search');
    await page.waitForURL(atPath('/search'));
    // The button ignores the second tap of a double tap.
    await page.waitForTimeout(500);
  }
});

test('ignores a press if another screen opens before the release', async ({ page }) => {
  await page.goto('/scope');
  await openWine(page);
  await page.goBack();
  await page.waitForURL(atPath('/scope'));
  await page
    .getByTestId(/^collection-wine-\d+$/)
    .nth(1)
    .hover({ position: { x: 200, y: 20 } });
  await page.mouse.down();
  await page.goForward();
  await expect(page.getByTestId(testCollectionWinesSectionList)).toBeHidden();
  const url = page.url();
  await page.mouse.up();
  // Another wine would take a moment to open.
  await page.waitForTimeout(500);
  expect(page.url()).toBe(url);
});

test('ignores a press if a sheet opens before the release', async ({ page }) => {
  await page.goto('/scope');
  const wine = page.getByTestId(/^collection-wine-\d+$/).nth(1);
  await wine.hover({ position: { x: 200, y: 20 } });
  await page.mouse.down();
  // For example from the keyboard.
  await page.getByText('Sort', { exact: true }).evaluate((sort: HTMLElement) => sort.click());
  await page.getByRole('dialog').waitFor();
  await page.mouse.up();
  await page.waitForTimeout(500);
  expect(new URL(page.url()).pathname).toBe('/scope');
});

for (const [role, path] of [
  ['textbox', '/reportAnIssue'],
  ['searchbox', '/block?scope=cellar&filterKey=producer&blockParams={"label":"Producer"}'],
] as const) {
  test(`keeps a sheet in place while the mouse selects text in its ${role}`, async ({ page }) => {
    await page.goto(path);
    const field = page.getByRole('dialog').getByRole(role);
    await field.fill('one\ntwo\nthree');
    // Waits until the sheet has slid in.
    await field.click();
    const before = (await field.boundingBox())!;
    await page.mouse.move(before.x + 30, before.y + 20);
    await page.mouse.down();
    await page.mouse.move(before.x + 40, before.y + 70, { steps: 5 });
    await page.waitForTimeout(200);
    expect(await field.boundingBox()).toEqual(before);
  });
}

test('closes a dialog first on browser back, then the screen below', async ({ page }) => {
  await page.goto('/home');
  await page.getByRole('button', { name: 'Print Wine List' }).click();
  const dialog = page.getByRole('alert');
  await dialog.waitFor();
  await page.goBack();
  await expect(dialog).toBeHidden();
  // The browser has gone back by then, and the app undoes that.
  await page.waitForURL(atPath('/printableWineList'));
  await page.goBack();
  await page.waitForURL(atPath('/home'));
});

test('stays on a screen with an open dialog, however far the browser navigates', async ({ page }) => {
  await page.goto('/home');
  await openTabs(page, 'profile');
  await page.getByTestId(testSettingsButton).click();
  await page.getByRole('button', { name: 'Account Details' }).click();
  await page.waitForURL(atPath('/profile/accountSettings'));
  await page.goBack();
  await page.getByTestId(testSignoutButton).click();
  await page.getByRole('alert').waitFor();
  for (const steps of [1, -2]) {
    // Like the browser's own buttons: the app replaces `history.go` for its own steps.
    await page.evaluate((count) => History.prototype.go.call(history, count), steps);
    await page.waitForTimeout(500);
    expect(new URL(page.url()).pathname).toBe('/profile/settings');
  }
});

test('ignores the second of two quick presses on the screen that the first one opened', async ({ page }) => {
  await page.goto('/home');
  // The inbox has its settings button in the same place.
  await page.getByRole('button', { name: 'go to bulk imports' }).dblclick({ delay: 40 });
  await page.getByText('quillmoor wants to be friends.').waitFor();
  expect(new URL(page.url()).pathname).toBe('/inAppMessages');
});

test('keeps the content below interactive when a menu closes during its opening animation', async ({ page }) => {
  await page.goto('/scope');
  const menu = page.getByRole('button', { name: 'open wine card action menu' }).first();
  const isClosedOff = await menu.evaluate(async (button: HTMLElement) => {
    button.click();
    // The opening animation takes twice as long.
    await new Promise((resolve) => setTimeout(resolve, 150));
    const choices = document.querySelectorAll<HTMLElement>('[role=dialog] [role=button]');
    [...choices].find(({ textContent }) => textContent.endsWith('View Wine Details'))!.click();
    let isInert = false;
    while (document.querySelector('[data-overlay]')) {
      await new Promise(requestAnimationFrame);
      isInert ||= !!button.closest('[inert]');
    }
    return isInert;
  });
  expect(isClosedOff).toBe(false);
});

test('never reopens a closing sheet when the member presses beside it', async ({ page }) => {
  await page.goto('/scope');
  await page.getByText('Sort', { exact: true }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await page.mouse.click(200, 40);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('does not warn about unsaved text when Escape is pressed just after saving', async ({ page }) => {
  await page.goto('/profile/editProfile');
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('textbox').fill('Mostly Riesling');
  const isAsked = await sheet.getByRole('button', { name: 'Save' }).evaluate(async (button: HTMLElement) => {
    button.click();
    await new Promise(requestAnimationFrame);
    document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
    let hasQuestion = false;
    while (document.querySelector('[data-overlay]')) {
      await new Promise(requestAnimationFrame);
      hasQuestion ||= !!document.querySelector('[role=alert]');
    }
    return hasQuestion;
  });
  expect(isAsked).toBe(false);
});

test('opens a sheet above the tabs when the app starts at its URL, and closes it by a press outside', async ({
  page,
}) => {
  await page.goto('/insights');
  await expect(page.getByTestId('home-tab')).toBeAttached();
  // A press during the opening animation would only stop it.
  await expect(async () => {
    await page.mouse.click(200, 60);
    await page.waitForURL(atPath('/home'), { timeout: 2000 });
  }).toPass();
});

test('keeps the scroll position of a list when the page above it closes', async ({ page }) => {
  await page.goto('/scope');
  const list = page.getByTestId(testCollectionWinesSectionList);
  const getScrollTop = () => list.evaluate((element) => element.scrollTop);
  // The rows are rendered after the list itself.
  await list.getByRole('link').first().hover();
  await page.mouse.wheel(0, 1500);
  await expect.poll(getScrollTop).toBe(1500);

  await page.mouse.click(200, 450);
  await page.waitForURL('**/wine/**');
  // Without `keepLayoutWhenCovered`, the covered rows would lose their height in this time.
  await page.waitForTimeout(500);
  await page.goBack();
  await expect(list).toBeVisible();
  await page.waitForTimeout(500);
  expect(await getScrollTop()).toBe(1500);
  await expect(page.getByTestId('collection-tab')).toBeInViewport({ ratio: 1 });
});

test('adapts a list to a tablet that is rotated while another page covers it', async ({ page }) => {
  await page.setViewportSize({ width: 1024, height: 768 });
  await page.goto('/scope');
  await openWine(page);
  await page.waitForURL(atPath('/wine/detailsRedesign'));
  await page.setViewportSize({ width: 768, height: 1024 });
  const card = page.getByTestId(/^collection-wine-\d+$/).first();
  await expect.poll(() => card.evaluate((element) => element.getBoundingClientRect().right)).toBeLessThan(768);
});

test('decodes a text in the URL correctly, also after a reload', async ({ page }) => {
  const text = '50%20 %22 "Ö" & #1+1 🍷';
  await page.goto(`/scope?queryParam=${encodeURIComponent(text)}`);
  await expect(page.getByRole('searchbox')).toHaveValue(text);
  await page.reload();
  await expect(page.getByRole('searchbox')).toHaveValue(text);
});

test('stays in the same tab after a reload, even on a page that exists in every tab', async ({ page }) => {
  await page.goto('/landing');
  await expect(page.getByTestId('collection-tab')).toBeVisible();
  await page.goto('/printableWineList');
  await page.reload();
  await expect(page.locator('[aria-current=page]')).toHaveText(/Collection/);
});

const ownPaths = [
  [
    `/bulkImport/editBulkImport?bulkImportIds=1&importBatchId=${RECEIPT_BATCH}`,
    '/bulkImport/bulkImportReview',
    '/bulkImportsQueue',
  ],
  ['/wine/yourActivity?iWine=292020', '/wine/detailsRedesign?wineId=292020'],
  ['/bottles/relocateBottles?wineId=292020', '/bottles?wineId=292020'],
  ['/user/social?userId=110', '/user/profile?userId=110'],
];
for (const [path = '', ...lowerScreens] of ownPaths) {
  test(`goes back from ${path} through its parent screens`, async ({ page }) => {
    await page.goto(path);
    for (const place of [...lowerScreens, '/home']) {
      await page
        .getByRole('button', { name: /^(close|go back)$/ })
        .first()
        .click();
      await page.waitForURL((url) => `${url.pathname}${url.search}`.startsWith(place));
    }
  });
}

test('updates the page title, and announces the screen that gains focus', async ({ page }) => {
  await page.goto('/landing');
  await expect(page).toHaveTitle('Collection – Quorvel');
  await page.getByRole('button', { name: /^In Cellar/ }).click();
  await expect(page).toHaveTitle('In Cellar – Quorvel');
  await expect(page.locator('[aria-live=polite]')).toContainText('In Cellar');
  await page.goto('/wine/detailsRedesign?wineId=292020');
  await expect(page).toHaveTitle('2020 Blankwater – Quorvel');
  await page.goBack();
  await expect(page).toHaveTitle('In Cellar – Quorvel');
});

test('restores the screens below a sheet and their history entries after a reload', async ({ page }) => {
  await page.goto('/scope');
  await page.getByTestId(testCellarFiltersButton).click();
  await page.getByTestId(testFilterLinkItem('vintage')).click();
  await page.waitForURL(atPath('/block'));
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Vintage' })).toBeVisible();
  for (const path of ['/filters', '/scope']) {
    await page.keyboard.press('Escape');
    await page.waitForURL(atPath(path));
  }
  await expect(page.getByRole('heading', { name: 'In Cellar' })).toBeVisible();
  await page.goForward();
  await page.waitForURL(atPath('/filters'));
});

test('opens the filters above their list when the app starts at their URL', async ({ page }) => {
  await page.goto('/filters');
  await expect(page.getByRole('heading', { name: 'Filters' })).toBeVisible();
  await page.keyboard.press('Escape');
  await page.waitForURL(atPath('/scope'));
});
