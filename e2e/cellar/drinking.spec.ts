import type { Page } from '@playwright/test';

import type { BottleResponse } from '../../src/api/records/bottle';
import type { WinePurchasesResponse } from '../../src/api/records/purchase';
import { BottleState, ConsumptionTypeKey } from '../../src/constants/bottles';
import {
  testBottleCostInput,
  testBottleDetailsScreen,
  testBottleSelectionInput,
  testConfirmButton,
  testConsumeBottlesSubmitButton,
  testMyBottlesFlowButton,
  testSelectableListItem,
  testStickyFormSubmitButton,
} from '../../src/constants/testIds';
import { expectMessage, dropResponse, openCard, openWineMenu } from '../support/steps';
import { expect, test } from '../support/test';

const I_WINE = 112015;
const IBOTTLE = 10002;
const DRUNK = 10006;

const consume = (page: Page) => page.getByTestId(testConsumeBottlesSubmitButton).click();
async function chooseReason(page: Page, reason: string) {
  await page.getByRole('button', { name: 'Consumption Reason' }).click();
  await page.getByTestId(`${testSelectableListItem}-${reason}`).click();
}

test('consumes a bottle and undoes it despite lost responses, then consumes it again as sold', async ({
  page,
  signIn,
  readService,
}) => {
  const readBottle = () => readService<BottleResponse>(`/bottles/${IBOTTLE}`);
  await signIn();
  await page.goto('/');
  await openCard(page, 'In Cellar');
  const count = page.getByTestId('cellar-section-list-header').last();
  const drink = async () => {
    await openWineMenu(page, I_WINE);
    await page.getByText('Consume', { exact: true }).last().click();
    await consume(page);
    await expectMessage(page, 'A bottle selection is require to continue.');
    await page.getByTestId(testBottleSelectionInput).click();
    await page.getByText(String(IBOTTLE)).click();
    await page.getByText('Done', { exact: true }).click();
    await consume(page);
    await expect(page.getByText('What did you think?')).toBeVisible();
  };

  await dropResponse(page, `**/api/bottles/cellar/wine/${I_WINE}/consume`);
  await drink();
  await expect(count).toHaveText('240 bottles of 105 wines');
  expect(await readBottle()).toMatchObject({ BottleState: BottleState.CONSUMED });
  await dropResponse(page, `**/api/bottles/wine/${I_WINE}/undrink`);
  await page.getByText('Undo', { exact: true }).click();
  await expectMessage(page, 'You unmarked as consumed.');
  await expect(page.getByText('What did you think?')).toBeHidden();
  await expect(count).toHaveText('241 bottles of 105 wines');
  expect(await readBottle()).toMatchObject({ BottleState: BottleState.IN_MY_CELLAR });

  await drink();
  await page.getByText('Edit Bottle Details').click();
  await chooseReason(page, 'Sold or traded');
  await page.getByTestId(testBottleCostInput).fill('12,50');
  await page.getByTestId(testStickyFormSubmitButton).click();
  await expect(page.getByText('1 Bottle (750ml) • Sold or traded')).toBeVisible();
  expect(await readBottle()).toMatchObject({
    BottleState: BottleState.CONSUMED,
    ConsumptionType: ConsumptionTypeKey.SOLD_OR_TRADED,
    ConsumptionRevenue: 12.5,
  });
  await page.getByText('Done', { exact: true }).click();
  await expect(count).toHaveText('240 bottles of 105 wines');
});

test('returns a consumed bottle to the cellar, although the response was lost', async ({
  page,
  signIn,
  readService,
}) => {
  await signIn();
  await page.goto(`/bottles?wineId=${I_WINE}&flow=undrink`);
  await page.getByTestId('bottle-0-0-input').click();
  await page.getByTestId(testMyBottlesFlowButton('undrink')).click();
  await dropResponse(page, `**/api/bottles/wine/${I_WINE}/undrink`);
  await page.getByTestId(testConfirmButton).click();
  await expect(page.getByTestId(testBottleDetailsScreen)).toContainText('In My Cellar');
  expect(await readService(`/bottles/${DRUNK}`)).toMatchObject({ BottleState: BottleState.IN_MY_CELLAR });

  // The details after an edit replace these.
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  await page.getByTestId(testStickyFormSubmitButton).filter({ hasText: 'Save' }).click();
  await page.waitForURL('**/bottleDetailsRedesign*');
  await page.goBack();
  await expect(page.getByTestId(testMyBottlesFlowButton('undrink'))).toBeVisible();
});

test("records a friend's bottle only once, although the response was lost", async ({ page, signIn, readService }) => {
  /** The service creates a purchase for each bottle that was drunk elsewhere. */
  const countPurchases = async () =>
    (await readService<WinePurchasesResponse>(`/bottles/wine/${I_WINE}/purchase`)).purchases.length;
  const before = await countPurchases();
  await signIn();
  await page.goto(`/bottles/consumeBottles?wineId=${I_WINE}`);
  await chooseReason(page, "Drank from a friend's cellar");
  await dropResponse(page, `**/api/bottles/wine/${I_WINE}/consume`);
  await consume(page);
  await expectMessage(page, 'You consumed one bottle.');
  await expect(page.getByText("1 Bottle (750ml) • Drank from a friend's cellar")).toBeVisible();
  expect(await countPurchases()).toBe(before + 1);
});
