import { testCollectionTab, testHomeTab, testSearchTab, testShowCellarSearchButton } from '../../src/constants/testIds';
import { expect, test } from '../support/test';

const WINE = 'Brackenfold Estate';

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await page.goto('/search');
});

test('finds a wine by a suggestion, and lists it among the recent searches', async ({ page }) => {
  const field = page.getByRole('searchbox');
  await field.click();
  await page.keyboard.type('brack');
  await page.getByRole('button', { name: WINE }).click();
  await expect(page.getByTestId(`wine-card-${WINE}`)).toBeVisible();
  await expect(field).toHaveValue(WINE);

  await page.getByRole('tab', { name: 'Members' }).click();
  await expect(page.getByTestId(`wine-card-${WINE}`)).toBeHidden();

  // Pressing the open tab resets the search.
  await page.getByTestId(testSearchTab).click();
  await expect(page.getByRole('heading', { name: 'Search', exact: true })).toBeVisible();
  await field.click();
  await expect(page.getByRole('heading', { name: 'Recent' })).toBeVisible();
  await page.getByRole('button', { name: WINE }).click();
  await expect(page.getByTestId(`wine-card-${WINE}`)).toBeVisible();
});

test('opens a bottle by its number, and finds a wine by its product code', async ({ page }) => {
  // Until the collection has loaded, the number could be that of another member's bottle.
  await page.getByTestId(testCollectionTab).click();
  await expect(page.getByText(/\d+ bottles of \d+ wines/).first()).toBeVisible();
  await page.getByTestId(testSearchTab).click();

  const field = page.getByRole('searchbox');
  await field.fill('0010001');
  await field.press('Enter');
  await page.waitForURL('**/bottles/bottleDetails*');
  await page.goBack();

  await field.fill('200000112015');
  await field.press('Enter');
  await expect(page.getByTestId(`wine-card-${WINE}`)).toBeVisible();
});

test('waits to open a found bottle until the member returns to the search', async ({ page }) => {
  await page.goto('/scope');
  await page.getByTestId(testShowCellarSearchButton).click();
  await page.keyboard.type('20500001');
  let respond = () => {};
  const isDue = new Promise<void>((resolve) => (respond = resolve));
  await page.route('**/bottles/20500001', async (route) => {
    await isDue;
    await route.fulfill({ json: { iBottle: 20500001, iWine: 112015 } });
  });
  const request = page.waitForRequest('**/bottles/20500001');
  await page.getByText('Search all wines').click();
  await request;
  await page.getByTestId(testHomeTab).click();
  await page.waitForURL('**/home');
  const response = page.waitForResponse('**/bottles/20500001');
  respond();
  await response;
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/home$/);
  await page.getByTestId(testSearchTab).click();
  await page.waitForURL('**/wine/detailsRedesign?wineId=112015');
  await page.goBack();
  await page.waitForURL('**/search?*');
});

test('accepts text while suggestions are loading, and searches for it', async ({ page }) => {
  await page.route('**/api/ac/**', () => {});
  const field = page.getByRole('searchbox');
  await field.click();
  await page.keyboard.type('bracken', { delay: 100 });
  await expect(field).toHaveValue('bracken');
  await expect(field).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.getByTestId(`wine-card-${WINE}`)).toBeVisible();
});
