import type { WinePurchase, WinePurchasesResponse } from '../../src/api/records/purchase';
import {
  testBottleCostInput,
  testMyBottlesScreen,
  testNavigateToPurchaseButton,
  testStickyFormSubmitButton,
} from '../../src/constants/testIds';
import { expectMessage, openCard, openWineMenu, rejectNext } from '../support/steps';
import { expect, test } from '../support/test';

const I_WINE = 112015;

/** Price and delivery day of each bottle, by purchase. */
const listBottles = ({ purchases }: WinePurchasesResponse) =>
  Object.fromEntries(
    purchases.map(({ iPurchase, Bottles }) => [
      iPurchase,
      Bottles.map(({ iInventory, BottleCost, DeliveryDate }) => ({ iInventory, BottleCost, DeliveryDate })),
    ]),
  );

test('corrects the price of all bottles of a purchase, and of no others', async ({ page, signIn, readService }) => {
  const readPurchases = () => readService<WinePurchasesResponse>(`/bottles/wine/${I_WINE}/purchase`);
  const before = await readPurchases();
  const { iPurchase } = before.purchases.find(({ BottleCost }) => BottleCost === 85) as WinePurchase;
  await signIn();
  await page.goto('/');
  await openCard(page, 'In Cellar');
  await expect(page.getByTestId('cellar-section-list-header').last()).toHaveText('241 bottles of 105 wines');
  const openMyBottles = async () => {
    await openWineMenu(page, I_WINE);
    await page.getByText('View My Bottles', { exact: true }).click();
  };

  await openMyBottles();
  await page.getByTestId(testNavigateToPurchaseButton).filter({ hasText: '$85.00' }).click();
  // After a rejected request the form keeps its values, and the next press sends them.
  await rejectNext(page, `**/purchase/${iPurchase}`, { param: 'storeName', msg: 'This store has closed.' });
  await page.getByTestId(testBottleCostInput).fill('91,50');
  await page.getByTestId(testStickyFormSubmitButton).click();
  await expectMessage(page, 'This store has closed.');
  await page.getByTestId(testStickyFormSubmitButton).click();

  await expectMessage(page, 'Your purchase info has been updated.');
  await expect(page.getByTestId(testMyBottlesScreen)).toHaveCount(0);
  const expected = listBottles(before);
  expected[iPurchase] = expected[iPurchase]!.map((bottle) => ({ ...bottle, BottleCost: 91.5 }));
  expect(listBottles(await readPurchases())).toEqual(expected);

  await openMyBottles();
  await expect(page.getByTestId(testNavigateToPurchaseButton).filter({ hasText: '$91.50' })).toBeVisible();
});
