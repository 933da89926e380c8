import type { Page } from '@playwright/test';

import {
  testCellarFiltersButton,
  testCollectionTab,
  testCollectionWinesSectionList,
  testFilterLinkItem,
  testHomeTab,
  testShowCellarSearchButton,
} from '../../src/constants/testIds';
import { openCard } from '../support/steps';
import { expect, test } from '../support/test';

const expectCount = (page: Page, text: string) =>
  // The home screen below has a count too.
  expect(page.getByTestId('cellar-section-list-header').last()).toHaveText(text);

/** The rows of the list are in the DOM in any order. */
const readTitles = (page: Page) =>
  page.getByTestId(/^collection-wine-\d+$/).evaluateAll((cards: HTMLElement[]) =>
    cards
      .map((card) => ({ top: card.getBoundingClientRect().top, title: card.innerText.split('\n')[0] }))
      .sort((a, b) => a.top - b.top)
      .map(({ title }) => title),
  );

test('searches, filters and sorts a scope that was opened from the home screen, and returns there', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  await openCard(page, 'In Cellar');
  await expectCount(page, '241 bottles of 105 wines');

  // The list scrolls to the top while the member types.
  await page.getByTestId(testCollectionWinesSectionList).hover();
  await page.mouse.wheel(0, 2000);
  await page.getByTestId(testShowCellarSearchButton).click();
  await page.keyboard.type('brinmoor', { delay: 100 });
  await expectCount(page, '20 bottles of 10 wines');

  await page.getByTestId(testCellarFiltersButton).click();
  await page.getByTestId(testFilterLinkItem('country')).click();
  await page.getByText('Italy', { exact: true }).click();
  await page.getByText('Spain', { exact: true }).click();
  await page.getByText('See 4 Results').click();
  const byName = [
    '2018 Brinmoor Nebbiolo',
    '2017 Brinmoor Nebbiolo',
    '2012 Brinmoor Tempranillo',
    '2011 Brinmoor Tempranillo',
  ];
  await expect.poll(() => readTitles(page)).toEqual(byName);

  await page.getByText('Sort', { exact: true }).click();
  await page.getByText('Vintage', { exact: true }).click();
  await page.getByText('Done', { exact: true }).click();
  await expect.poll(() => readTitles(page)).toEqual(byName.toReversed());

  // The list stays open in its tab. Opening it for other bottles resets the search.
  await page.getByTestId(testHomeTab).click();
  await openCard(page, 'Pending');
  await expect(page.getByRole('heading', { name: 'Pending' })).toBeVisible();
  await page.getByRole('button', { name: 'go back' }).click();
  await page.waitForURL('**/home*');
  await page.getByTestId(testCollectionTab).dblclick();
  await page.getByRole('button', { name: 'go back' }).click();
  await page.waitForURL('**/landing*');
});

test('updates the list behind the filter sheet, even if the browser is never idle', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/scope');
  await expectCount(page, '241 bottles of 105 wines');
  await page.getByTestId(testCellarFiltersButton).click();
  await page.getByTestId(testFilterLinkItem('country')).click();
  await page.evaluate(() => {
    globalThis.requestIdleCallback = () => 0;
  });
  await page.getByText('Italy', { exact: true }).click();
  await expectCount(page, '21 bottles of 11 wines');
});

test('lists the chosen values below their filter when the filters open again', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/scope');
  const openFilters = () => page.getByRole('button', { name: 'Filter' }).click();
  await openFilters();
  await page.getByTestId(testFilterLinkItem('store')).click();
  const store = page.getByRole('button', { name: 'Fernmarket Wines' });
  await store.click();
  await page.getByText('See 32 Results').click();
  await openFilters();
  await page.getByTestId(testFilterLinkItem('deliveryDate')).scrollIntoViewIfNeeded();
  await store.click();
  await expectCount(page, '241 bottles of 105 wines');
});

test('goes back from the filtered list to the home screen in one step', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/home');
  await openCard(page, 'In Cellar');
  await page.getByTestId(testCellarFiltersButton).click();
  await page.getByTestId(testFilterLinkItem('country')).click();
  await page.waitForURL('**/block?*');
  // Waits for the footer of this screen: the previous one has a results button, too.
  await expect(page.getByRole('button', { name: 'Clear', exact: true })).toBeVisible();
  await page.getByText(/^See \d+ Results$/).click();
  await page.waitForURL('**/scope?*');
  await page.goBack();
  await page.waitForURL('**/home*');
});

test('scrolls the list with Page Down after a press beside the cards', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize({ width: 1024, height: 768 });
  await page.goto('/scope?scope=cellar');
  const list = page.getByTestId(testCollectionWinesSectionList);
  await list.click({ position: { x: 5, y: 300 } });
  await page.keyboard.press('PageDown');
  await expect.poll(() => list.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(300);
});

test('keeps the header of the current section at the top of the list', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/scope');
  const list = page.getByTestId(testCollectionWinesSectionList);
  await list.hover();
  for (const [distance, letter] of [
    [1e6, 'M'],
    [-1e6, 'A'],
  ] as const) {
    const scrollAndRead = async () => {
      await page.mouse.wheel(0, distance);
      return list.evaluate((frame) => {
        const { left, top } = frame.getBoundingClientRect();
        return (document.elementFromPoint(left + 60, top + 20) as HTMLElement).innerText;
      });
    };
    await expect.poll(scrollAndRead).toBe(letter);
    // The list also renders a sticky copy, which must be hidden from screen readers.
    await expect(page.getByRole('heading', { name: letter, exact: true })).toHaveCount(1);
  }
});

test('keeps a card in place when the keyboard focuses a link in it', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/scope');
  const card = page.getByTestId(/^collection-wine-\d+$/).first();
  const title = card.getByText(/^\d{4} /).first();
  const place = await title.boundingBox();
  await card.getByRole('button', { name: 'open wine card action menu' }).focus();
  await page.keyboard.press('Tab');
  await expect(card.getByRole('link', { name: 'Relocate' })).toBeFocused();
  expect(await title.boundingBox()).toEqual(place);
});

/** Scans in the barcode camera, which takes a while to be ready. */
async function scanProduct(page: Page) {
  await expect(page.getByText('Choose Photo')).toBeVisible();
  await page.evaluate(() => {
    const bounds = { origin: { x: document.querySelector('video')!.clientHeight / 2, y: 0 } };
    const { sendCodes } = globalThis as unknown as { sendCodes: (codes: object[]) => void };
    sendCodes([{ text: '0200000112015', type: 'ean13', bounds }]);
  });
  // The list below shows the result before the camera has closed.
  await page.waitForURL('**/scope?*');
}

test('shows a scanned wine until the list is opened again or reloaded', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/home');
  await openCard(page, 'In Cellar');
  await page.getByRole('button', { name: 'camera search' }).last().click();
  await page.getByRole('button', { name: 'Barcode' }).click();
  await scanProduct(page);
  await expectCount(page, '10 bottles of 1 wine');
  await page.getByTestId(testHomeTab).click();
  await openCard(page, 'In Cellar');
  await expectCount(page, '241 bottles of 105 wines');

  // The page can also be loaded with the camera open.
  await page.getByRole('button', { name: 'camera search' }).last().click();
  await page.waitForURL('**/searchCamera?*');
  await page.reload();
  await scanProduct(page);
  await expectCount(page, '10 bottles of 1 wine');
  await page.reload();
  await expectCount(page, '241 bottles of 105 wines');
  await expect(page.getByTestId(/^collection-wine-\d+$/).first()).toBeVisible();
});
