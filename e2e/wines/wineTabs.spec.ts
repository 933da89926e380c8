import {
  testDrinkingWindowStartInput,
  testNavigateToDrinkingWindowButton,
  testScreenHeaderBackButton,
  testWineDetailsScrollview,
  testWineDetailsTabHeaderButton,
} from '../../src/constants/testIds';
import { expect, test } from '../support/test';

const PATH = '/wine/details?wineId=112015';
const REVIEWS_TAB = 1;

test.beforeEach(({ signIn }) => signIn());

test('shows an edited drinking window immediately, and after a reload', async ({ page }) => {
  await page.goto(PATH);
  await expect(page.getByText('View All 11 Bottles')).toBeVisible();
  await page.getByTestId(testNavigateToDrinkingWindowButton).click();
  await page.getByTestId(testDrinkingWindowStartInput).fill('2027');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('2027-2040')).toBeVisible();

  await page.reload();
  await expect(page.getByText('2027-2040')).toBeVisible();
  await page.getByTestId(testScreenHeaderBackButton).click();
  await page.waitForURL('**/home*');
});

test('loads more reviews while the member scrolls, up to the last', async ({ page }) => {
  const offsets: string[] = [];
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname.endsWith('/notes') && !searchParams.has('my')) offsets.push(searchParams.get('offset')!);
  });
  await page.goto(PATH);
  const scrollView = page.getByTestId(testWineDetailsScrollview);
  const scrollToEnd = () => scrollView.evaluate((view) => (view.scrollTop = view.scrollHeight));
  await expect.poll(() => offsets).toEqual(['0']);
  await scrollToEnd();

  await page.getByTestId(testWineDetailsTabHeaderButton(REVIEWS_TAB)).click();
  await expect(page.getByText('139 Reviews')).toBeInViewport();
  expect(offsets).toEqual(['0']);
  await expect(async () => {
    await scrollToEnd();
    await expect(page.getByRole('button', { name: 'Add Your Review' })).toBeInViewport({ timeout: 500 });
    expect(offsets).toEqual(['0', '50', '100']);
  }).toPass();
});
