import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { BRACKENFOLD } from '../service/data/catalogue';
import { RECEIPT_BATCH } from '../service/data/imports';
import {
  testBottleSelectionInput,
  testCollectionTab,
  testConsumeBottlesSubmitButton,
  testHomeTab,
} from '../src/constants/testIds';
import { paths, inGroups } from './support/paths';
import { openWineMenu } from './support/steps';
import { expect, test } from './support/test';

/**
 * Route params that most screens need to show something; each reads those it knows. The ids are from the starting data.
 */
const PARAMETERS = new URLSearchParams({
  wineId: String(BRACKENFOLD),
  iWine: String(BRACKENFOLD),
  iNote: '3001',
  iBottle: '10001',
  iBottles: '10001,10002',
  bottleIds: '10001,10002',
  userId: '102',
  wineIds: String(BRACKENFOLD),
  bottles: '[]',
  query: 'Brackenfold',
  title: 'A question',
  confirmScreen: '/home',
  vintage: '2015',
  scope: 'cellar',
  importBatchId: RECEIPT_BATCH,
  drinkDates: '{}',
  myDrinkDates: '{}',
  filterKey: 'country',
  thumbs: '1',
  iAgentConversation: '1',
  blocks: JSON.stringify([{ component: 'selectList' }]),
  blockParams: JSON.stringify({ label: 'Country' }),
  headerText: 'Comments',
  descriptionText: 'Get notifications for comments.',
  emailSettingKey: 'newComment',
  pushSettingKey: 'newCommentPush',
});

/** Disabled by default. */
const MORE_RULES = Object.fromEntries(
  ['label-content-name-mismatch', 'p-as-heading', 'target-size'].map((rule) => [rule, { enabled: true }]),
);

/**
 * Controls whose accessible name differs from their text on purpose: tiles, rows of bottles, floating buttons, counts
 * of a profile, and messages beside a member's picture.
 */
const IGNORED =
  /label-content-name-mismatch: <div [^>]*aria-label="(link \d|.*(located in|size) |.*(wants to be friends|commented|started following|accepted your) ?|wine insights|\S+ bottles in )/;

/** Resolves when the DOM is quiet: by then the responses have arrived, and sheets have opened. */
const waitForQuietDom = () =>
  new Promise<void>((resolve) => {
    const QUIET_MS = 500;
    let timer = setTimeout(resolve, QUIET_MS);
    new MutationObserver(() => {
      clearTimeout(timer);
      timer = setTimeout(resolve, QUIET_MS);
    }).observe(document.getElementById('root')!, { childList: true, subtree: true });
  });

async function findViolations(page: Page, path: string) {
  await page.goto(path);
  await expect(page.getByRole('main'), path).toBeVisible();
  await page.evaluate(waitForQuietDom);
  // The fallback name of a sheet that has none.
  await expect(page.getByRole('dialog', { name: 'Sheet', exact: true }), path).toBeHidden();
  const { violations } = await new AxeBuilder({ page })
    // Several times faster, but ignores what is in frames.
    .setLegacyMode(page.frames().length === 1)
    .options({ rules: MORE_RULES, resultTypes: ['violations'] })
    .analyze();
  return violations
    .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${path} ${id}: ${html}`))
    .filter((fault) => !IGNORED.test(fault));
}

// Reloads every screen, and checks it as a whole.
test.slow();
// A label that is still fading in has too little contrast.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

const isForGuests = (path: string) => path.startsWith('/auth/') && path !== '/auth/accountSetup';
/** These redirect to other screens. */
const isLink = (path: string) => /^\/(forward|m|b|n|w)(\/|$)|\.asp$/.test(path);

for (const group of inGroups(paths.filter((path) => !isForGuests(path) && !isLink(path)))) {
  test(`has no accessibility violations from ${group[0]} to ${group.at(-1)}`, async ({ page, signIn }) => {
    await signIn();
    const faults: string[] = [];
    for (const path of group) faults.push(...(await findViolations(page, `${path}?${PARAMETERS}`)));
    expect(faults).toEqual([]);
  });
}

test('has no accessibility violations in sign-in and sign-up', async ({ page }) => {
  const faults: string[] = [];
  for (const path of paths.filter(isForGuests)) faults.push(...(await findViolations(page, path)));
  expect(faults).toEqual([]);
});

/** Presses Tab up to `stops` times. Returns the text of the first focused control that something else covers. */
async function findHiddenStop(page: Page, stops: number) {
  for (let stop = 0; stop < stops; stop++) {
    await page.keyboard.press('Tab');
    const isVisible = await page.evaluate(() => {
      const { activeElement } = document;
      const { left, top, width, height } = activeElement!.getBoundingClientRect();
      return activeElement!.contains(document.elementFromPoint(left + width / 2, top + height / 2));
    });
    if (!isVisible) return page.locator(':focus').textContent();
  }
  return undefined;
}

test('opens cards and their links by keyboard, and never focuses one behind a bar', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/scope');
  const menus = page.getByRole('button', { name: 'open wine card action menu' });
  await menus.first().focus();
  expect(await findHiddenStop(page, 20)).toBeUndefined();

  await page.getByRole('link', { name: 'Relocate' }).first().press('Enter');
  await page.waitForURL('**/bottles/relocateBottles*');
  await page.goBack();
  await page
    .getByRole('button', { name: /^\d{4} / })
    .first()
    .press('Enter');
  await page.waitForURL('**/wine/**');
});

test('never focuses an option behind the buttons of a sheet', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/scope');
  await page.getByRole('button', { name: /^Sort/ }).press('Enter');
  await page.getByRole('button', { name: 'Wine Name', exact: true }).focus();
  // The last two stops are the buttons.
  expect(await findHiddenStop(page, 19)).toBeUndefined();
  await expect(page.locator(':focus')).toHaveText('Done');
});

test('traps the focus in a menu as soon as it opens', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/scope');
  const menu = page.getByRole('button', { name: 'open wine card action menu' }).first();
  await menu.press('Enter');
  for (let stop = 0; stop < 3; stop++) await page.keyboard.press('Shift+Tab');
  await expect(page.locator('[data-overlay]:focus-within')).toBeAttached();
  await page.keyboard.press('Escape');
  await expect(page.locator('[data-overlay]')).toHaveCount(0);
  await expect(menu).toBeFocused();
});

test('traps the focus in a sheet that opens while another one closes', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/bottomSheetPrompt?title=Hello&confirmScreen=%2Finsights&confirmLabel=Yes');
  const layers = page.locator('[data-overlay]');
  await expect(layers).toHaveCount(1);
  // A sheet makes the layers below `inert` once it has slid in, or earlier on Tab. On slow phones the closing sheet is
  // still there by then, which pressing Tab in every frame simulates.
  await page.evaluate(() => {
    const pressTab = () => {
      document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Tab' }));
      requestAnimationFrame(pressTab);
    };
    pressTab();
  });
  await page.getByRole('button', { name: 'Yes' }).press('Enter');
  await expect(page.getByRole('button', { name: 'Go Back' })).toBeVisible();
  await expect(layers).toHaveCount(1);
  for (let stop = 0; stop < 4; stop++) {
    await page.keyboard.press('Tab');
    await expect(page.locator(':focus:not([data-overlay] *)')).toHaveCount(0);
  }
});

test('keeps inactive tabs out of reach of the keyboard, even in browsers without :has()', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/home');
  const card = page.getByRole('button', { name: 'to In Cellar', includeHidden: true });
  await expect(card).toBeVisible();
  await page.getByTestId(testCollectionTab).click();
  await expect(card).toBeHidden();
  await page.evaluate(() => {
    // Older browsers don't know `:has()`.
    for (const style of document.querySelectorAll('style')) {
      style.textContent = style.textContent.replaceAll(':has(', ':unknown(');
    }
  });
  await expect(card).toBeHidden();
  await page.getByTestId(testHomeTab).click();
  await expect(card).toBeVisible();
});

test('moves the focus to the replacement of a control that disappears when pressed', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/profile/social');
  const unfriend = page.getByRole('button', { name: 'Unfriend' });
  const focused = page.locator(':focus');
  await unfriend.nth(1).focus();
  const place = await focused.boundingBox();
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Continue' }).press('Enter');
  await expect(focused).toHaveText('Unfriend');
  await expect.poll(() => focused.boundingBox()).toEqual(place);

  const name = page.getByRole('button', { name: 'quillmoor' });
  await name.press('Enter');
  await page.waitForURL('**/user/profile*');
  await page.getByRole('button', { name: 'go back' }).press('Enter');
  await expect(name).toBeFocused();

  await page.goto('/bottles/consumeBottles?wineId=112015');
  await page.getByRole('button', { name: 'Private Consumption Note' }).press('Enter');
  await page.keyboard.type('With the lamb.');
  await page.getByRole('button', { name: 'Save', exact: true }).press('Enter');
  await expect(focused).toHaveText(/Edit$/);
});

test('moves the focus to the next wine when the last bottle of a wine is consumed', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/scope');
  await openWineMenu(page, 1492014);
  await page.getByText('Consume', { exact: true }).last().click();
  await page.getByTestId(testBottleSelectionInput).click();
  await page.getByText('Select All').click();
  await page.getByText('Done', { exact: true }).click();
  await page.getByTestId(testConsumeBottlesSubmitButton).click();
  await expect(page.getByText('What did you think?')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('collection-wine-1252017-action-menu')).toBeFocused();
});

test('exposes a sticky section header only once to screen readers', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/scope');
  await expect(page.getByText('A', { exact: true })).toHaveCount(2);
  await expect(page.getByRole('heading', { name: 'A', exact: true })).toHaveCount(1);
});

test('announces that a search has no results', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/search');
  const announcement = page.locator('body > [aria-live]').getByText('No Results');
  await page.getByRole('searchbox').fill('Nowhereland');
  await page.keyboard.press('Enter');
  await expect(announcement).toHaveCount(1);
});

test('does not cut off text at a larger line height', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize({ width: 412, height: 9000 });
  await page.goto('/wine/tastingNoteComments?iWine=112015&iNote=3504');
  const fiveLines = page.getByText('bring a bottle and a story');
  await fiveLines.waitFor();
  await page.addStyleTag({ content: '* { line-height: 2 !important }' });
  await expect(fiveLines).toHaveCSS('height', '140px');
  await expect(fiveLines).toBeInViewport({ ratio: 1 });
});
