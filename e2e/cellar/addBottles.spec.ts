import type { Page } from '@playwright/test';

import type { BottleResponse } from '../../src/api/records/bottle';
import {
  testAddBottlesScreen,
  testBottleCostInput,
  testBottleLocationInput,
  testBottleNoteInput,
  testSelectableListItem,
  testStickyFormSubmitButton,
} from '../../src/constants/testIds';
import { expectMessage, dropResponse, openCard, openWineMenu } from '../support/steps';
import { expect, test } from '../support/test';

const I_WINE = 112015;
const BOTTLES = `/bottles/wine/${I_WINE}`;

const setQuantity = (page: Page, quantity: number) =>
  page.getByRole('textbox', { name: 'Quantity', exact: true }).fill(String(quantity));
const submit = (page: Page) => page.getByTestId(testStickyFormSubmitButton).click();
test('adds six bottles of a wine, and counts them in the cellar list', async ({ page, signIn, readService }) => {
  const before = await readService<BottleResponse[]>(BOTTLES);
  await signIn();
  await page.goto('/');
  await openCard(page, 'In Cellar');
  const count = page.getByTestId('cellar-section-list-header').last();
  await expect(count).toHaveText('241 bottles of 105 wines');

  await openWineMenu(page, I_WINE);
  await page.getByText('Add Bottles', { exact: true }).last().click();
  await expect(page.getByTestId(testAddBottlesScreen)).toContainText('2015 Brackenfold Estate');
  await setQuantity(page, 6);
  await page.getByTestId(testBottleNoteInput).fill('Signed by the winemaker');
  await page.getByTestId(testBottleLocationInput).click();
  await page.getByTestId(`${testSelectableListItem}-Wine fridge`).click();
  await page.getByTestId(testBottleCostInput).fill('12,50');
  // The whole collection takes long on a slow connection: the new bottles don't wait for it.
  await page.route('**/api/my/wines', (route) =>
    (route.request().postDataJSON() as object as { iWine?: number }).iWine ? route.continue() : undefined,
  );
  await submit(page);

  await expectMessage(page, 'You added 6 bottles.');
  await expect(count).toHaveText('247 bottles of 105 wines');
  const existing = new Set(before.map(({ iBottle }) => iBottle));
  const added = (await readService<BottleResponse[]>(BOTTLES)).filter(({ iBottle }) => !existing.has(iBottle));
  expect(added).toHaveLength(6);
  for (const bottle of added) {
    expect(bottle).toMatchObject({
      BottleNote: 'Signed by the winemaker',
      Location: 'Wine fridge',
      BottleCost: 12.5,
    });
  }
});

test('adds bottles only once when the member retries after a lost response', async ({ page, signIn, readService }) => {
  const before = await readService<BottleResponse[]>(BOTTLES);
  await signIn();
  await page.goto(`/bottles/addBottles?wineId=${I_WINE}`);
  await dropResponse(page, `**/api/bottles/cellar/wine/${I_WINE}`);
  await setQuantity(page, 6);
  await page.route('**/api/my/wines', (route) => route.abort());
  await submit(page);
  await expectMessage(page, 'This may have been saved already. Please try again before you change anything.');
  expect(await readService(BOTTLES)).toHaveLength(before.length + 6);

  await page.unroute('**/api/my/wines');
  await submit(page);
  await expectMessage(page, 'You added 6 bottles.');
  expect(await readService(BOTTLES)).toHaveLength(before.length + 6);
});

test('shows the date as yesterday in a form that stays open past midnight', async ({ page, signIn }) => {
  await signIn();
  // Just before the last midnight, not the next: by then, the session may have expired.
  await page.clock.install({ time: new Date().setHours(0, 0, 0, 0) - 30_000 });
  await page.goto(`/bottles/addBottles?wineId=${I_WINE}`);
  const day = page.getByLabel('enter text date').first();
  await expect(day).toHaveValue('Today');
  await page.clock.runFor('02:00');
  await expect(day).toHaveValue('Yesterday');
});

test('replaces a quantity by all typed digits, and passes the focus on, also while the browser is busy', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto(`/bottles/addBottles?wineId=${I_WINE}`);
  const quantity = page.getByRole('textbox', { name: 'Quantity', exact: true });
  const keepBusyOnFocus = () =>
    page.evaluate(() => {
      const keepBusy = () => {
        const end = Date.now() + 200;
        while (Date.now() < end);
      };
      document.addEventListener('focusin', keepBusy, { once: true });
    });

  await quantity.hover();
  await keepBusyOnFocus();
  await Promise.all([page.mouse.down(), page.mouse.up(), page.keyboard.press('1')]);
  await page.keyboard.type('25');
  await expect(quantity).toHaveValue('125');

  await page.getByRole('button', { name: 'Decrease quantity' }).focus();
  await keepBusyOnFocus();
  await Promise.all(['Tab', 'Tab'].map((key) => page.keyboard.press(key)));
  await page.keyboard.press('Enter');
  await expect(quantity).toHaveValue('126');
});
